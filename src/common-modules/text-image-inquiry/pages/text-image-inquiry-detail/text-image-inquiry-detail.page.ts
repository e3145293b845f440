/*
 * Shows one inquiry as a conversation, newest entries at the bottom, and handles what its entries
 * offer: questionnaires, articles, purchases and the diagnosis. Each page of entries arrives
 * inside the whole conversation, so loading also refreshes `listItem`, from which the view role,
 * the free-question check and the follow-up route are taken. Child items don't navigate
 * themselves; they send events that `childEvents` turns into calls on this page.
 */
import { Component, inject } from '@angular/core';
import { type Id, required } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { toCents } from '@core/payment/money';
import { StateService } from '@core/state/state.service';
import arrowDown from '@icons/arrow-down.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type Conversation, type ConversationEntry, Mark, entryId } from '@shared/conversation/conversation';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';
import {
  type ChildEvent,
  PatientConversationItemComponent,
} from '../../components/patient-conversation-item/patient-conversation-item.component';
import { ConsultationServer } from '../../consultation.server';
import { InquiryPageType } from '../../inquiry';

export interface InquiryParams {
  conversationId: Id;
  /** Offers the way to the doctor search in the place of the way back. */
  hideBackBtn?: boolean;
}

/** An inquiry with its answers: all of it for the patient who has asked, and what everybody may see for others. */
@Component({
  selector: 'text-image-inquiry-detail-page',
  imports: [AppSharedModule, NewestAtBottomDirective, PatientConversationItemComponent],
  templateUrl: './text-image-inquiry-detail.page.html',
  styleUrl: './text-image-inquiry-detail.page.css',
})
export class TextImageInquiryDetailPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  private readonly stateService = inject(StateService);

  readonly params = this.appNavCtrl.getParams<`text-image-inquiry/text-image-inquiry-detail/${string}`>()!;
  readonly arrowDown = arrowDown;
  readonly Mark = Mark;
  readonly InquiryPageType = InquiryPageType;

  /** As the latest page has brought it. */
  listItem?: Conversation;
  /**
   * Undefined until the first page has arrived, so `showContent` is false until then.
   */
  pageType?: InquiryPageType;
  /**
   * `entryId` tells the list which entries are the same when pages are loaded again.
   */
  readonly entries = pagedList((page) => this.loadPage(page), { newestAtBottom: true, idOf: entryId });

  ionViewWillEnter(): void {
    void this.entries.refresh();
  }

  /**
   * Returns only the entries, and keeps the conversation around them in `listItem` as a side
   * effect.
   */
  private loadPage(page: PageRequest): Observable<ConversationEntry[]> {
    const { conversationId } = this.params;
    return this.server.qaDetailFromList({ conversationId, ...page }).pipe(
      map((conversation) => {
        // Nothing is no list: what the page shows stays.
        if (this.listItem) required(conversation);
        // Reached only while no conversation has been loaded yet; an empty first reply therefore
        // shows an empty list.
        if (!conversation) return [];
        // Decided on the first page only; loading older entries doesn't change the reader's role.
        if (page.pageNum === 1) this.pageType = this.pageTypeOf(conversation);
        this.listItem = conversation;
        return conversation.conversationList ?? [];
      }),
    );
  }

  /**
   * Compared as strings, so 7 and '7' are the same user. Without a known `userId` the reader
   * counts as somebody else, which also keeps two missing ids from matching.
   */
  private pageTypeOf({ patientUserId }: Conversation): InquiryPageType {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    return userId && String(userId) === String(patientUserId) ? InquiryPageType.Edit : InquiryPageType.Review;
  }

  showContent(): boolean {
    return this.pageType === InquiryPageType.Edit;
  }

  /** Whether the next question is free. */
  enableInquiry(): boolean {
    // With a fee of 30, `freeNewQuestions` of '2' makes the next question free and '0' doesn't;
    // `Number` is needed because the string '0' is truthy. With a fee of 0 it is free whatever the
    // count. Before anything is loaded the answer is no.
    const { extraFeePerQuestion, freeNewQuestions } = this.listItem ?? {};
    return !!this.listItem && (!toCents(extraFeePerQuestion) || !!Number(freeNewQuestions));
  }

  /**
   * Needs a loaded `listItem`, whose `expertCircleId` names the room to ask in.
   */
  routerInquiryCreate(): void {
    const circleId = this.listItem!.expertCircleId;
    void this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-create', { circleId });
  }

  backToHome(): void {
    this.appNavCtrl.back('text-image-inquiry/text-image-inquiry-home');
  }

  /**
   * The event carries the name of the method to run, so renaming a handler here also means
   * changing the names that `ChildEvent` allows.
   */
  childEvents({ handleName, params }: ChildEvent): void {
    void this[handleName](params);
  }

  purchase(item: ConversationEntry): void {
    void this.appNavCtrl.startModule('drugstore', { item });
  }

  /** Opens the smart diagnosis that the entry belongs to. */
  routerInquiry(entry?: ConversationEntry): void {
    const mainItem = this.listItem!;
    // Written into `listItem` itself, so the message id stays there until the next loaded page
    // replaces the object.
    if (entry) mainItem.messageId = entry.messageReminderId;
    void this.appNavCtrl.push('group/patient-inquiry', { mainItem });
  }

  /**
   * Waits twice: for the questionnaire page to open, then for the result it closes with.
   */
  async transferQuestionnaire(entry: ConversationEntry): Promise<void> {
    const { result } = await this.appNavCtrl.push('group/questionnaire-detail', {
      questionnaireHistoryId: entry.questionnaireHistoryId,
      templateName: entry.questionnaireTemplateName,
      templateId: entry.questionnaireTemplateId,
    });
    // Marks the entry at once, without reloading the conversation; closing without a result leaves
    // it as it was.
    if (await result) entry.questionnaireState = 1;
  }

  transferArticle({ ecArticleId: articleId }: ConversationEntry): void {
    void this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit: true });
  }
}
