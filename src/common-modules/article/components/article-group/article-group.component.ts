/*
 * Draws a checkbox for each community, bound to `checked` of the very record that came in. There
 * is no output: the page reads the same objects when it submits, so a copy made on the way here
 * would lose the ticks.
 */
import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';

export interface ArticleGroup {
  expertCircleId: Id;
  name: string;
  checked: boolean;
}

/** Communities to tick. The ticks go into the page's own records. */
@Component({
  selector: 'article-group-component',
  imports: [AppSharedModule],
  template: `
    @if (articleGroups.length) {
      <ion-list class="card">
        @for (group of articleGroups; track group.expertCircleId) {
          <ion-item>
            <ion-checkbox justify="space-between" [(ngModel)]="group.checked">{{ group.name }}</ion-checkbox>
          </ion-item>
        }
      </ion-list>
    } @else {
      <empty-state text="您还没有智慧社区" />
    }
  `,
})
export class ArticleGroupComponent {
  @Input() articleGroups: ArticleGroup[] = [];
}
