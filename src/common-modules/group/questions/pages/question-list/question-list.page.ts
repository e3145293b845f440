/*
 * Lists the questions of a community page by page. The viewer's role, taken from the parameters,
 * settles the title and which request is made: a preview for the anonymous, otherwise the
 * questions in the chosen state. The list loads again on each entry and on `payment:news`, and
 * another state starts a new search.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { QuestionListItemComponent } from '../../components/question-list-item/question-list-item.component';
import type { QuestionSummary, ViewerRole } from '../../question';
import { QuestionServer } from '../../question.server';

const titles: Partial<Record<ViewerRole, string>> = { doctor: '我的答复', patient: '我的问答', anonymous: '问答' };

/** The questions of a community as everybody sees them, or those that concern the viewer. */
@Component({
  selector: 'question-list-page',
  imports: [AppSharedModule, QuestionListItemComponent],
  templateUrl: './question-list.page.html',
})
export class QuestionListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(QuestionServer);

  private readonly params = this.appNavCtrl.getParams<'group/question-list'>();
  readonly expertCircleId = this.params?.expertCircleId;
  /**
   * Without parameters the page falls back to the anonymous preview.
   */
  readonly viewerRole = this.params?.viewerRole || 'anonymous';
  readonly title = titles[this.viewerRole] ?? '';

  @ViewChild(IonContent) private readonly content?: IonContent;

  /** "0" waits for an answer, "1" has one. */
  listState = '0';
  /**
   * Reads `listState` for its first query, so that field has to be initialised before this one.
   * Rows are identified by their conversation.
   */
  readonly questions = pagedList(
    (page, state: string) => {
      // Renamed to what the requests expect; the role itself goes out as `pageType`. The preview
      // takes no state, so `listState` has no effect on it.
      const { expertCircleId: circleId, viewerRole: pageType } = this;
      const reply =
        pageType === 'anonymous'
          ? this.server.getQuestionListByPreview({ circleId, ...page })
          : this.server.getQuestionListByState({ circleId, pageType, ...page, state });
      return reply.pipe(map(({ data }) => data?.QAList));
    },
    { query: this.listState, idOf: ({ conversationId }: QuestionSummary) => conversationId },
  );

  constructor() {
    // Leaves the scroll position alone, unlike the reload on entry.
    whenPublished('payment:news', () => this.questions.refresh());
  }

  /** Also on the way back, since a conversation may have changed what stands here. */
  async ionViewWillEnter() {
    // Scrolls only after a refresh with a truthy result; otherwise the viewer stays in place.
    if (await this.questions.refresh()) await this.content?.scrollToTop();
  }

  async stateChanged() {
    // The state is the query of the list, so it goes through `search`; `refresh` is given none.
    // Scrolling waits until the search has ended.
    await this.questions.search(this.listState);
    await this.content?.scrollToTop();
  }
}
