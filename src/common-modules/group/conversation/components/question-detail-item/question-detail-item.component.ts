/*
 * Prepares one question or answer of a conversation for display and opens the pages that belong to
 * it. Whenever an input changes, ngOnChanges works out name, face, side and kind of content from
 * the entry, the viewer's role and the conversation around it, and keeps them in fields. The
 * getters are worked out at each read instead, since they depend on the conversation's present
 * state and list. Some handlers write to the entry or conversation they were given, so whoever
 * shares those objects sees the change.
 */
import { Component, EventEmitter, Input, type OnChanges, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import clipboard from '@icons/clipboard-outline.svg';
import reader from '@icons/reader-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { AudioPlayerComponent } from '@shared/components/audio-player/audio-player.component';
import { AttachmentCardComponent } from '@shared/conversation/attachment-card.component';
import { AnswerType, CircleType, type Conversation, type ConversationEntry } from '@shared/conversation/conversation';
import { ConversationContentComponent } from '@shared/conversation/conversation-content.component';
import { ConversationDiagnosisComponent } from '@shared/conversation/conversation-diagnosis.component';
import { InquiryQuestionComponent } from '@shared/conversation/inquiry-question.component';
import { questionnaireTexts } from '@shared/conversation/questionnaire-texts';
import { LongPressDirective } from '@shared/gestures/long-press.directive';
import { CircleIdentity } from '../../../communities/community';

/** An entry of a conversation. */
@Component({
  selector: 'question-detail-item-component',
  imports: [
    AppSharedModule,
    AttachmentCardComponent,
    AudioPlayerComponent,
    ConversationContentComponent,
    ConversationDiagnosisComponent,
    InquiryQuestionComponent,
    LongPressDirective,
  ],
  templateUrl: './question-detail-item.component.html',
  styleUrls: ['../../../../../shared/conversation/entry-parts.css', './question-detail-item.component.css'],
})
export class QuestionDetailItemComponent implements OnChanges {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);

  @Input() detailItem?: ConversationEntry;
  /**
   * Compared with 'patient', 'doctor' and 'all'; under 'all' the patient stays anonymous.
   */
  @Input() viewerRole = 'all';
  @Input() mainItem?: Conversation;
  @Output() readonly msgPress = new EventEmitter<{ ev: Event; detailItem: ConversationEntry }>();
  @Output() readonly transferMember = new EventEmitter<Id>();
  @Output() readonly transferLeader = new EventEmitter<Id>();
  @Output() readonly transferInput = new EventEmitter<string>();

  readonly icons = { clipboard, reader };
  readonly AnswerType = AnswerType;

  /** What is found out once, since a long conversation asks for it at every change. */
  name = '';
  faceUrl?: string;
  isMine = false;
  /**
   * A copy of the entry whose content is left out where it is an inquiry, a questionnaire or an
   * article.
   */
  plain?: ConversationEntry;
  isInquiry = false;
  questionnaire?: ReturnType<typeof questionnaireTexts>;

  /**
   * Without an entry the earlier values stay. isInquiry has to be set before hasText, which reads
   * it.
   */
  ngOnChanges(): void {
    const { detailItem: entry, viewerRole, mainItem } = this;
    if (!entry) return;
    const isQuestion = entry.type === 'question';
    // A question without content does not count as an inquiry, even in an inquiry room.
    this.isInquiry = isQuestion && Number(mainItem?.circleType) === CircleType.InquiryRoom && !!entry.content;
    const hasText = !this.isInquiry && !this.is(AnswerType.Questionnaire) && !this.is(AnswerType.Article);

    // Questions belong to the patient and answers to the doctor, so for 'all' nothing is the
    // viewer's own.
    this.isMine = viewerRole === (isQuestion ? 'patient' : 'doctor');
    this.name = this.nameOf(entry);
    // The face would give away the patient whose name nameOf hides from the same viewers.
    this.faceUrl = isQuestion && viewerRole === 'all' ? undefined : entry.faceUrl;
    this.plain = { ...entry, content: hasText ? entry.content : undefined };
    this.questionnaire = this.is(AnswerType.Questionnaire)
      ? questionnaireTexts(entry, viewerRole === 'patient')
      : undefined;
  }

  /**
   * Converts first, so a type that arrives as the text of a number matches as well; a missing one
   * becomes NaN and matches nothing.
   */
  is(type: AnswerType): boolean {
    return Number(this.detailItem?.answerType) === type;
  }

  /** For the owner: who is to answer the question. */
  get assignedTo(): string | undefined {
    const isOwner = Number(this.mainItem?.identity) === CircleIdentity.Owner;
    return isOwner && this.detailItem?.type === 'question' ? this.detailItem.currentDoctorName : undefined;
  }

  /** A guest doctor can give the latest question back as long as the conversation is open. */
  get canHandBack(): boolean {
    const { detailItem: entry, mainItem, viewerRole } = this;
    const isGuest = viewerRole === 'doctor' && Number(mainItem?.identity) === CircleIdentity.Guest;
    if (!isGuest || entry?.type !== 'question') return false;
    const isOpen = Number(mainItem?.state) === 0;
    // Ids are compared as text, so 12 and '12' are the same question.
    return isOpen && String(entry.questionId) === String(this.getLastQuestionId(mainItem?.conversationList));
  }

  getLastQuestionId(list?: readonly ConversationEntry[] | null): Id | undefined {
    // Goes by the order of the list, not by a date: for question 1, answer, question 2, answer it
    // gives 2. An empty or missing list gives undefined.
    return list?.filter(({ type }) => type === 'question').at(-1)?.questionId;
  }

  /** Opens the smart diagnosis that the entry belongs to. */
  routerInquiry(entry?: ConversationEntry): void {
    // Set before the push, because the page receives this same conversation object. Without an
    // entry the messageId stays as it was.
    if (entry && this.mainItem) this.mainItem.messageId = entry.messageReminderId;
    void this.appNavCtrl.push('group/patient-inquiry', { mainItem: this.mainItem });
  }

  purchase(item: ConversationEntry): void {
    void this.appNavCtrl.startModule('drugstore', { item });
  }

  async transferQuestionnaire(entry: ConversationEntry): Promise<void> {
    const isPatient = this.viewerRole === 'patient';
    // State 0 stops a doctor with a notice that the patient has not filled it in yet; the patient
    // goes on, to a page that is not read-only.
    if (Number(entry.questionnaireState) === 0 && !isPatient) {
      void this.toastUtils.showToast('当前患者还未填写');
      return;
    }
    const { result } = await this.appNavCtrl.push('group/questionnaire-detail', {
      questionnaireHistoryId: entry.questionnaireHistoryId,
      templateName: entry.questionnaireTemplateName,
      templateId: entry.questionnaireTemplateId,
      readOnly: !isPatient,
    });
    // The push is awaited first, then the result that the page hands back. Only a truthy one marks
    // the entry, so leaving without a result keeps its state.
    if (await result) entry.questionnaireState = 1;
  }

  transferArticle(articleId?: Id): void {
    void this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit: true });
  }

  transferReplyBtn(): void {
    void this.appNavCtrl.push('group/reply-button');
  }

  private nameOf({ type, name = '' }: ConversationEntry): string {
    if (type === 'answer') return this.viewerRole === 'patient' ? `${name}医生` : name;
    if (this.viewerRole === 'all') return '匿名患者';
    // The patient reads "me" here; a doctor sees the memo name, and the entry's own name where the
    // memo is empty or missing.
    return this.viewerRole === 'patient' ? '我' : this.mainItem?.inquiry?.memoName || name;
  }
}
