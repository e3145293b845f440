/*
 * Shows the topics of the group that was handed over on navigation, and passes the build target on
 * to the list. Missing parameters lead to defaults instead of an error.
 */
import { Component, inject } from '@angular/core';
import { BuildPlatform } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { HelpCenterListComponent } from '../../components/help-center-list.component';
import type { HelpTopicGroup } from '../../help-topic';

export interface HelpListParams {
  item?: Partial<HelpTopicGroup>;
  platformBuildTarget?: BuildPlatform;
}

/** The topics of a group: one of the help centre’s, or one that another page has put together. */
@Component({
  selector: 'help-list-page',
  imports: [AppSharedModule, HelpCenterListComponent],
  template: `
    <ion-header [heading]="title" />
    <ion-content>
      <help-center-list-component [list]="showList" [platformBuildTarget]="platformBuildTarget" />
    </ion-content>
  `,
})
export class HelpListPage {
  private readonly params = inject(AppNavController).getParams<'help-center/help-list'>();
  /**
   * An item without a `list` is ignored as a whole, so its title is not used either.
   */
  private readonly group = this.params?.item?.list ? this.params.item : undefined;

  /**
   * `||` also replaces an empty title, which `??` would keep.
   */
  readonly title = this.group?.title || '帮助列表';
  readonly showList = this.group?.list ?? [];
  /**
   * With no target given, the topics open the phone shell's texts.
   */
  readonly platformBuildTarget = this.params?.platformBuildTarget ?? BuildPlatform.NativeShell;
}
