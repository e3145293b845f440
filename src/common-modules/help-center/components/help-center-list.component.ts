/*
 * Lists help entries and takes the reader one level deeper when one is clicked. A group leads to
 * the list page, which uses this same component for its topics; a topic leads to the page that
 * shows its text. The build target travels along to the list page, so that the second level still
 * picks the right text page.
 */
import { Component, Input, inject } from '@angular/core';
import { BuildPlatform } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HelpTopic, HelpTopicGroup } from '../help-topic';

/** Groups, each of which opens its topics, or topics, each of which opens its text. */
@Component({
  selector: 'help-center-list-component',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (entry of list; track $index) {
        <ion-item button (click)="open(entry)">
          <ion-label>{{ entry.title }}</ion-label>
        </ion-item>
      }
    </ion-list>
  `,
})
export class HelpCenterListComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() list?: readonly (HelpTopicGroup | HelpTopic)[] | null;
  /** The build whose texts the topics open. */
  @Input({ required: true }) platformBuildTarget!: BuildPlatform;

  open(entry: HelpTopicGroup | HelpTopic): void {
    // The presence of `list` decides, not its length, so a group with an empty list still opens
    // the list page.
    if ('list' in entry) this.navToHelpList(entry);
    else this.routeHelpItem(entry);
  }

  private navToHelpList(item: HelpTopicGroup): void {
    const { platformBuildTarget } = this;
    void this.appNavCtrl.push('help-center/help-list', { item, platformBuildTarget });
  }

  private routeHelpItem({ title, type }: HelpTopic): void {
    // Each build has its own text page with its own catalogue. The page gets title and type, and
    // finds the text by the type.
    const isShell = this.platformBuildTarget === BuildPlatform.NativeShell;
    const page = isShell ? 'app-help-introduction' : 'wechat-help-introduction';
    void this.appNavCtrl.push(`help-center/${page}`, { title, type });
  }
}
