import { Component, DestroyRef, type OnInit, ViewChild, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { whenTold } from '@core/events/when-told';
import { type Id, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { KnowsSubject } from '@core/navigation/page-on-screen';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { coverLatestTap } from '@core/overlays/second-tap';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import arrowDown from '@icons/arrow-down.svg';
import { Platform } from '@ionic/angular/platform';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  CircleType,
  type Conversation,
  type ConversationEntry,
  Mark,
  entryId,
} from '@shared/conversation/conversation';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { firstValueFrom } from 'rxjs';
import { CircleIdentity } from '../../../communities/community';
import { GuestServer } from '../../../guests/guest.server';
import { termsToAsk } from '../../../questions/question-offer';
import { AutoAnswerComponent } from '../../components/auto-answer/auto-answer.component';
import { PatientTypeComponent } from '../../components/patient-type/patient-type.component';
import { QuestionAnswerButtonsComponent } from '../../components/question-answer-buttons/question-answer-buttons.component';
import { QuestionDetailItemComponent } from '../../components/question-detail-item/question-detail-item.component';
import { QuestionInquiryComponent } from '../../components/question-inquiry/question-inquiry.component';
import { TransferDoctorComponent } from '../../components/transfer-doctor/transfer-doctor.component';
import { arrivalOf } from '../../arrival';
import { ConversationServer } from '../../conversation.server';
import { entryMenu } from './entry-menu';

/** Whose conversation it is: by its own id, or by the community and the patient. */
interface Thread {
  circleId?: Id;
  conversationId?: Id;
  currentUserId?: Id;
}

export interface QuestionDetailParams {
  /** As the opener knows the viewer; "anonymous" unless it says so. */
  viewerRole?: string;
  expertCircleId?: Id;
  conversationId?: Id;
  /** The patient. */
  currentUserId?: Id;
}

/**
 * A patient's questions in one community with the doctors' answers, for the patient, the doctors and everybody else. What
 * one can do follows from the role that the server gives the viewer.
 */
@Component({
  selector: 'question-detail-page',
  imports: [
    AppSharedModule,
    NewestAtBottomDirective,
    PatientTypeComponent,
    QuestionAnswerButtonsComponent,
    QuestionDetailItemComponent,
    QuestionInquiryComponent,
  ],
  templateUrl: './question-detail.page.html',
  styleUrl: './question-detail.page.css',
})
export class QuestionDetailPage implements OnInit, KnowsSubject {
  readonly appNavCtrl = inject(AppNavController);
  readonly events = inject(AppEvents);
  readonly conversationServer = inject(ConversationServer);
  readonly guestServer = inject(GuestServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly platform = inject(Platform);
  private readonly destroyRef = inject(DestroyRef);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();
  private readonly openEntryMenu = entryMenu();

  readonly clientOrgShow = clientOrgShow();
  readonly arrowDown = arrowDown;
  readonly Mark = Mark;

  /** As the opener knows the viewer; `questionDetail.roleType` is what the server says. */
  viewerRole = 'anonymous';
  expertCircleId?: Id;
  conversationId?: Id;
  currentUserId?: Id;

  questionDetail?: Conversation;
  /** The newest question. Missing where the newest entries are all answers. */
  lastQuestionId?: Id;
  nextConversationId?: Id;
  nextCurrentUserId?: Id;
  /** Replies to the newest question, for the doctor to choose from. */
  suggested?: ConversationEntry;
  keyboardHeight = 0;

  readonly entries = pagedList((page, thread: Thread) => this.getQuestionDetail(page, thread), {
    query: {},
    newestAtBottom: true,
    idOf: entryId,
  });

  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;
  @ViewChild(QuestionAnswerButtonsComponent) private readonly answerBar?: QuestionAnswerButtonsComponent;
  /** The latest first page asked for: a record that comes for an earlier one is late. */
  private latest?: symbol;

  constructor() {
    whenTold('conversation:update', () => this.load());
    whenPublished('payment:news', () => this.load());
  }

  ngOnInit(): void {
    const { viewerRole, ...ids } = this.appNavCtrl.getParams<'group/question-detail'>() ?? {};
    this.viewerRole = viewerRole || 'anonymous';
    this.expertCircleId = ids.expertCircleId;
    this.conversationId = ids.conversationId;
    this.currentUserId = ids.currentUserId;

    this.platform.keyboardDidShow.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(({ keyboardHeight }) => {
      this.keyboardHeight = keyboardHeight;
      this.showNewest();
    });
    this.platform.keyboardDidHide.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => {
      this.keyboardHeight = 0;
      this.showNewest();
    });
  }

  ionViewWillEnter(): void {
    void this.questionDetailInit();
  }

  /** A conversation is one patient's in one community, and is opened also without its id. */
  isAbout(told: QuestionDetailParams & { questionId?: Id }): boolean {
    if (this.viewerRole === 'anonymous') return false;
    if (this.conversationId) return String(this.conversationId) === String(told.conversationId);
    if (this.isPatient) return String(this.expertCircleId) === String(told.expertCircleId);
    // From the members of a community, whose conversations a doctor has side by side.
    return this.entries.rows.some(({ questionId }) => questionId && String(questionId) === String(told.questionId));
  }

  get isDoctor(): boolean {
    return this.questionDetail?.roleType === 'doctor';
  }

  get isPatient(): boolean {
    return this.questionDetail?.roleType === 'patient';
  }

  /** Of the patient and the community, also where the record has no block about them. */
  private get inquiry() {
    return this.questionDetail!.inquiry ?? this.questionDetail!;
  }

  /** Shows the newest entries, as they are by now. */
  async questionDetailInit(): Promise<void> {
    this.showNewest();
    await this.load();
  }

  /** Those on the screen stay until the others have come, and so does the place of whoever reads further up. */
  private load(): Promise<unknown> {
    if (this.questionDetail) return this.entries.refresh();
    const { expertCircleId: circleId, conversationId, currentUserId } = this;
    return this.entries.search({ circleId, conversationId, currentUserId });
  }

  private async getQuestionDetail(page: PageRequest, thread: Thread): Promise<ConversationEntry[]> {
    const turn = page.pageNum === 1 ? (this.latest = Symbol()) : undefined;
    const { data } = await firstValueFrom(
      this.viewerRole === 'anonymous'
        ? this.conversationServer.getQuestionDetailByPreview({ conversationId: thread.conversationId!, ...page })
        : this.conversationServer.getQuestionDetailByState({ ...thread, ...page }),
    );
    // Nothing is no list: what the page shows stays, and with it the answer that a doctor is writing.
    if (turn && this.entries.rows.length) required(data?.conversationList);
    const newestFirst = [...(data?.conversationList ?? [])];
    // The pieces of the page read it in the order on the screen.
    data?.conversationList?.reverse();
    if (data && turn && turn === this.latest) this.handleData(data, newestFirst);
    return newestFirst;
  }

  private handleData(detail: Conversation, newestFirst: ConversationEntry[]): void {
    const question = newestFirst.find(({ type }) => type === 'question');
    this.questionDetail = detail;
    this.expertCircleId = detail.expertCircleId;
    this.lastQuestionId = question?.questionId;
    if (question) detail.questionFreeType = question.questionFreeType;
    void this.findNext(detail);
    const waiting = this.isDoctor && newestFirst[0] === question ? question : undefined;
    // Those for the same question stay under the doctor's thumb until new ones have come.
    if (this.suggested?.questionId !== waiting?.questionId) this.suggested = undefined;
    if (waiting) void this.suggestReplies(detail, waiting);
  }

  private async findNext(detail: Conversation): Promise<void> {
    const { conversationId } = this;
    const { expertCircleId, patientUserId } = detail;
    const reply = await this.untilClosed(this.conversationServer.nextConversation({ conversationId, expertCircleId }));
    const next = reply?.data;
    if (!next || detail !== this.questionDetail || String(next.currentUserId) === String(patientUserId)) return;
    this.nextConversationId = next.conversationId;
    this.nextCurrentUserId = next.currentUserId;
  }

  /** Below a question that waits for its answer, if the doctor wants suggestions. */
  private async suggestReplies(detail: Conversation, { questionId, content }: ConversationEntry): Promise<void> {
    const wanted = await this.untilClosed(this.conversationServer.getAutoAnswerInfo());
    const isWanted = !!wanted?.data?.autoAnswerFlag && !!content;
    const query = { pageNum: 1, pageSize: 10, question: content ?? '' };
    const found = isWanted ? await this.untilClosed(this.conversationServer.autoAnswerList(query)) : undefined;
    if (detail !== this.questionDetail) return;
    const answerList = found?.data?.answerList;
    this.suggested = answerList?.length ? { type: 'bot', id: 'bot', questionId, answerList } : undefined;
  }

  showNewest(): void {
    this.thread?.showNewest();
  }

  /** The doctor has changed something, or has answered. */
  async updated(answer?: ConversationEntry | void): Promise<void> {
    const { rows } = this.entries;
    await this.questionDetailInit();
    // Sent it is, also where the list could not be loaded again.
    if (answer && rows === this.entries.rows) this.entries.rows = [...rows, answer];
  }

  async next(): Promise<void> {
    // On a fast line, a second tap would pass over the patient whom the first one brings.
    coverLatestTap();
    if (this.answerBar && !(await this.answerBar.mayLeave())) return;
    this.questionDetail = this.suggested = undefined;
    this.conversationId = this.nextConversationId;
    this.currentUserId = this.nextCurrentUserId;
    this.nextConversationId = this.nextCurrentUserId = undefined;
    void this.questionDetailInit();
  }

  async setQuestion(): Promise<void> {
    const detail = this.questionDetail!;
    const privately = Number(detail.privately) === Mark.Off ? Mark.On : Mark.Off;
    const marks = { questionId: detail.questionId, privately };
    const texts = { success: '设置成功', failure: '服务器出错', onlySets: true };
    // By then the page may have taken a record that was asked for before.
    if (await this.underLoading(() => this.conversationServer.setConversation(marks), texts))
      this.questionDetail!.privately = privately;
  }

  async routerSubmit(): Promise<void> {
    const detail = this.questionDetail!;
    if (Number(detail.circleType) === CircleType.InquiryRoom) {
      const { expertCircleId: circleId } = detail;
      await this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-create', { circleId });
    } else if (detail.memberExpiredFlag) {
      await this.presentWarning(detail);
    } else {
      await this.appNavCtrl.push('group/submit-question', termsToAsk(detail));
    }
  }

  private async presentWarning({ expertCircleId, inquiry }: Conversation): Promise<void> {
    const message = `尊敬的用户，您的[${inquiry?.expertCircleName ?? ''}]智慧社区业务已到期，相关业务目前处于冻结状态。欢迎您尽快续费，重新加入并享受智慧社区的相关服务，谢谢。`;
    if (await this.alertUtils.confirm({ header: '提示', message, okText: '去续费' }))
      void this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/patient`);
  }

  /** Lets the doctor choose who answers a question: the newest, unless another one is named. */
  async transferDoctor(questionId?: Id): Promise<void> {
    const question = questionId ?? this.newestQuestionId;
    const doctor = await this.modalUtils.openDialog<string>(TransferDoctorComponent, {
      circleId: this.inquiry.expertCircleId,
    });
    if (doctor) await this.updateAssignedDoctor(question, doctor);
  }

  /** Gives a guest's question back to the owner of the community. */
  async transferLeader(questionId?: Id): Promise<void> {
    const question = questionId ?? this.questionDetail!.questionId;
    const circleId = this.inquiry.expertCircleId;
    if (!(await this.alertUtils.confirm({ message: '确定' }))) return;
    const texts = { failure: '服务器出错啦~~' };
    const owners = { circleId, identity: CircleIdentity.Owner, pageNum: 1, pageSize: 10 };
    const reply = await this.underLoading(() => this.guestServer.getAssistantList(owners), {
      ...texts,
      onlyReads: true,
    });
    const owner = reply?.data?.list?.[0];
    if (owner) await this.updateAssignedDoctor(question, owner.doctorUserId);
    else if (reply) void this.toastUtils.showToast(texts.failure);
  }

  private async updateAssignedDoctor(questionId: Id, toDoctorUserId: Id): Promise<void> {
    const isGuest = Number(this.questionDetail?.identity) === CircleIdentity.Guest;
    const texts = { success: isGuest ? '已转交' : '已分配', failure: '服务器出错啦~', onlySets: true };
    const assignment = { questionId, toDoctorUserId };
    if (!(await this.underLoading(() => this.conversationServer.updateAssignedDoctor(assignment), texts))) return;
    if (isGuest) this.appNavCtrl.pop();
    else await this.questionDetailInit();
  }

  private get newestQuestionId(): Id {
    return this.lastQuestionId ?? this.questionDetail!.questionId;
  }

  /** Sends a suggested reply, once the doctor has gone over it. */
  async transferInput(suggested: string): Promise<void> {
    const questionId = this.newestQuestionId;
    const reply = await this.modalUtils.openDialog<{ content: string }>(
      AutoAnswerComponent,
      { content: suggested },
      { backdropDismiss: false },
    );
    if (!reply) return;
    const { answerBar } = this;
    const answer = { questionId, answerContent: reply.content };
    const arrival = arrivalOf(answer, this.entries);
    const send = () => this.conversationServer.answerQuestion(answer);
    if (!(await this.underLoading(send, { failure: '服务器出错', look: arrival.look }))) {
      // What the doctor has made of it waits with the draft when it could not be sent.
      if (!arrival.hasCome) answerBar?.updateAnswerContent(reply.content);
      return;
    }
    this.events.publish('groupList:update');
    await this.questionDetailInit();
  }

  async msgPressEvent(entry: ConversationEntry): Promise<void> {
    if (!(await this.openEntryMenu(entry, this.isDoctor))) return;
    this.entries.remove((other) => entryId(other) === entryId(entry));
  }

  async questionnaireFabs(): Promise<void> {
    const { questionId: ecQuestionId } = this.questionDetail!;
    const { result } = await this.appNavCtrl.push('group/question-b-send');
    const templateId = (await result)?.id;
    if (!templateId) return;
    const send = () => this.conversationServer.sendQuestionnaire({ ecQuestionId, templateId });
    const look = () => this.entries.refresh();
    if (await this.underLoading(send, { failure: '服务器出错', look })) await this.questionDetailInit();
  }
}
