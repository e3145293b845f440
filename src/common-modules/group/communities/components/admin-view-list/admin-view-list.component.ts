/*
 * Takes the overview records of a community and turns taps on them into page changes. The helpers
 * tell whether a record has a question or an article at all and whether the question still waits.
 * The navigation methods don't wait for the push to finish and keep no state here.
 */
import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { TypedToHtmlPipe } from '@shared/text/typed-to-html.pipe';
import type { CircleOverview } from '../../community';

type Question = NonNullable<CircleOverview['question']>;

/** The latest question and article of a community, each with the way to all of them. */
@Component({
  selector: 'admin-view-list-component',
  imports: [AppSharedModule, TypedToHtmlPipe],
  templateUrl: './admin-view-list.component.html',
  styleUrl: './admin-view-list.component.css',
})
export class AdminViewListComponent {
  readonly appNavCtrl = inject(AppNavController);

  @Input() data?: CircleOverview[];
  @Input() expertCircleId?: Id;

  /** Where there is nothing of a kind, its part is missing or an empty record. */
  has(part: object | null | undefined): boolean {
    // A plain truth test is not enough, since an empty object is truthy: `{}` has 0 keys and gives
    // false, while `{ articleId: 7 }` gives true.
    return !!part && Object.keys(part).length > 0;
  }

  isWaiting({ questionState }: Question): boolean {
    // Number lets 0 and "0" count alike. A missing state becomes NaN, which equals nothing, so
    // such a question doesn't count as waiting.
    return Number(questionState) === 0;
  }

  navToQuestionList(): void {
    // Question pages are told that the viewer is a doctor; the article pages below get no role.
    const { expertCircleId } = this;
    void this.appNavCtrl.push('group/question-list', { expertCircleId, viewerRole: 'doctor' });
  }

  navToQuestion({ conversationId }: Question): void {
    void this.appNavCtrl.push('group/question-detail', { conversationId, viewerRole: 'doctor' });
  }

  article(): void {
    void this.appNavCtrl.push('article/article-home', { expertCircleId: this.expertCircleId });
  }

  itemSelected({ articleId }: NonNullable<CircleOverview['article']>): void {
    void this.appNavCtrl.push('article/article-info', { articleId });
  }
}
