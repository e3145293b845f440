/*
 * Collects a doctor's answer from text, pictures and voice and sends it, and offers further
 * actions on the conversation. The draft lives in `answerContent`, `answerImages` and `voice`;
 * `submitAnswer` makes a request and an entry for the page from it, and clears it once the answer
 * has reached the server. Requests go through `underLoading`, and an empty result ends the action
 * without its follow-up steps. After a success that changes the conversation, `update` informs the
 * parent, with the new entry if an answer was sent.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType, type Conversation, type ConversationEntry, Mark } from '@shared/conversation/conversation';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { tap } from 'rxjs';
import { ModalTimeComponent } from '../../../members/components/modal-time/modal-time.component';
import { type ConversationEntries, arrivalOf } from '../../arrival';
import type { Answer } from '../../conversation';
import { ConversationServer } from '../../conversation.server';
import { AudioPlayerButtonComponent } from '../audio-player-button/audio-player-button.component';
import { CommonLanguageComponent, type ShownPhrase, shownPhrases } from '../common-language/common-language.component';
import { icons } from './icons';
import { voiceAnswer } from './voice-answer';

/** Remembers that the doctor knows for whom the smart diagnosis is made. */
const knowsInquiry = 'inquiryAlert';
const failed = { failure: '服务器出错' };

/** Where a doctor answers, and what else a doctor can do with a conversation. */
@Component({
  selector: 'question-answer-buttons-component',
  imports: [
    AppSharedModule,
    AudioPlayerButtonComponent,
    CommonLanguageComponent,
    ImagePickerDirective,
    PicturesToSendComponent,
  ],
  templateUrl: './question-answer-buttons.component.html',
  styleUrl: './question-answer-buttons.component.css',
})
export class QuestionAnswerButtonsComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly events = inject(AppEvents);
  private readonly server = inject(ConversationServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly stateService = inject(StateService);
  private readonly localStorage = inject(LocalStorageBase);
  private readonly environment = inject(ENVIRONMENT);
  private readonly underLoading = underLoading();

  /**
   * The parent may fill in a text, but the field then belongs to the draft: typing, phrases and
   * sending change it here.
   */
  @Input() answerContent = '';
  @Input({ required: true }) questionDetail!: Conversation;
  @Input({ required: true }) entries!: ConversationEntries;
  @Input() questionId?: Id;
  @Input() conversationId?: Id;
  @Input() expertCircleId?: Id;
  @Input() patientId?: Id;
  @Input() currentUserId?: Id;
  @Input() transferState = false;
  /** Tells the answer where one was sent. */
  @Output() readonly update = new EventEmitter<ConversationEntry | void>();
  @Output() readonly changed = new EventEmitter<void>();
  @Output() readonly focused = new EventEmitter<void>();
  @Output() readonly transferChildEvent = new EventEmitter<void>();
  @Output() readonly fabSelected = new EventEmitter<{ handleName: string }>();

  readonly icons = icons;
  readonly Mark = Mark;
  readonly production = this.environment.production;
  /**
   * Recording is offered in the native app alone.
   */
  readonly canRecord = this.environment.platform.buildTarget === BuildPlatform.NativeShell;
  readonly clientOrgShow = clientOrgShow();
  readonly voice = voiceAnswer();

  answerImages: string[] = [];
  commonLanguageList: ShownPhrase[] = [];
  showCommonLanguage = false;
  showTools = false;
  /** What is typed meanwhile would go with the draft. */
  isSending = false;

  /** Whoever turns to another conversation is asked as well. Of what is spoken, a second counts as a character. */
  readonly mayLeave = askBeforeLeaving(() => {
    const { audioFileUrl, recordTimes } = this.voice;
    // Whatever would be lost on leaving has to be in this list, so a new kind of draft content
    // must be added here too.
    return [this.answerContent, this.answerImages, audioFileUrl, '.'.repeat(recordTimes)];
  });

  get isInquiryRoom(): boolean {
    return Number(this.questionDetail.circleType) === CircleType.InquiryRoom;
  }

  /** Text, pictures and voice go together. */
  async submitAnswer(): Promise<void> {
    // The draft is read once at the start, so the check and the request work with the same values.
    const { answerContent, answerImages, isSending } = this;
    const { audioFileUrl } = this.voice;
    // A second tap while the first answer is on its way must not send it twice.
    if (isSending) return;
    // Blanks alone don't count as text, yet they may go along with a picture or a recording.
    if (!answerContent.trim() && !audioFileUrl && !answerImages.length) {
      void this.toastUtils.showToast('请输入内容');
      return;
    }
    // An empty text or address is sent as null. Pictures are joined into one text, so 'a' and 'b'
    // become 'a,b'; without pictures the spread of 0 adds no `imageList` at all.
    const answer: Answer = {
      questionId: this.questionDetail.questionId || this.questionId!,
      answerContent: answerContent || null,
      audioFileUrl: audioFileUrl || null,
      ...(answerImages.length && { imageList: answerImages.join(',') }),
    };
    // Has to be made before the request, because it reads `answerImages`, which `clear` replaces.
    const entry = this.entryOf(answer);
    this.isSending = true;
    // The doctor may have left the page by then: what is sent must not wait there as a draft.
    const clear = () => {
      this.answerContent = '';
      // A new array and not an emptied one: the entry holds the old array and would lose its
      // pictures.
      this.answerImages = [];
      this.voice.resetRecord();
      this.events.publish('groupList:update');
    };
    const arrival = arrivalOf(answer, this.entries);
    const texts = { ...failed, look: arrival.look };
    // Clearing hangs on the request itself and not on the result of the wait, so it happens as
    // soon as the server has answered. A request that fails doesn't get there and leaves the draft
    // for another try.
    const sent = await this.underLoading(() => this.server.answerQuestion(answer).pipe(tap(clear)), texts);
    // The reply can get lost although the answer was stored. If it was then found in the
    // conversation, the draft is cleared here, as it would otherwise be sent a second time.
    if (arrival.hasCome) clear();
    this.isSending = false;
    if (sent) this.update.emit(entry);
  }

  /**
   * Builds the entry that the page can show before it has the server's own record. The id is
   * provisional, 'sending' followed by the current milliseconds, and the name and face are those
   * of the logged-in user. Null becomes undefined, as the fields of an entry are optional.
   */
  private entryOf({ questionId, answerContent, audioFileUrl }: Answer): ConversationEntry {
    const { name, faceUrl } = this.stateService.getState(userDetailInfoState.stateName);
    const content = answerContent ?? undefined;
    const texts = { content, imageList: this.answerImages, audioFileUrl: audioFileUrl ?? undefined };
    return { type: 'answer', id: `sending${Date.now()}`, questionId, createTime: Date.now(), name, faceUrl, ...texts };
  }

  /**
   * Takes the first address of an upload; an empty list changes nothing.
   */
  onUploadFinished([address]: string[]): void {
    if (address) this.changeImages([...this.answerImages, address]);
  }

  changeImages(addresses: string[]): void {
    this.answerImages = addresses;
    this.changed.emit();
  }

  toggleRecordBox(): void {
    // The phrases make way for the recorder.
    this.showCommonLanguage = false;
    this.voice.toggleRecordBox();
    this.changed.emit();
  }

  /** Each tap does what its label says. */
  async setQuestion(field: 'top' | 'privately'): Promise<void> {
    const { questionDetail } = this;
    // The first value of each pair is the one that a tap turns round; anything else becomes that
    // first value. So an undefined `top` is set to On, but an undefined `privately` to Off.
    const [from, to] = field === 'top' ? [Mark.On, Mark.Off] : [Mark.Off, Mark.On];
    const value = Number(questionDetail[field]) === from ? to : from;
    const marks = { questionId: questionDetail.questionId, [field]: value };
    const texts = { success: '设置成功', onlySets: true, ...failed };
    // The mark changes after the server has accepted it, so a failure needs no undoing.
    if (!(await this.underLoading(() => this.server.setConversation(marks), texts))) return;
    // By then the page may have taken a record that was asked for before.
    this.questionDetail[field] = value;
    this.update.emit();
  }

  async rejectAnswer(): Promise<void> {
    const { questionId } = this.questionDetail;
    const texts = { success: '操作成功', onlySets: true, ...failed };
    // The page closes on success alone; after a failure the doctor can try again from here.
    if (await this.underLoading(() => this.server.rejectAnswer(questionId), texts)) this.appNavCtrl.pop();
  }

  addAskAgainNumberAlert(): void {
    void this.alertUtils.showAlert({
      header: '赠送患者追问次数',
      subHeader: '您可以赠送给患者免费追问次数, 本追问次数在原追问有效时间基础上再加48小时内有效',
      inputs: [{ name: 'number', type: 'number', placeholder: '请输入赠送次数' }],
      buttons: [
        '取消',
        {
          text: '赠送',
          handler: ({ number }: { number: string }) => {
            // Accepts whole numbers from 1 without leading zeros: '3' and '10' pass, while '0',
            // '03', '1.5' and an empty field don't. The count stays text and is sent as such.
            const isCount = /^[1-9]\d*$/.test(number);
            if (isCount) void this.addAskAgainNumber(number);
            else void this.toastUtils.showToast('请输入有效次数');
            // Otherwise the alert stays open.
            return isCount;
          },
        },
      ],
    });
  }

  private async addAskAgainNumber(number: string): Promise<void> {
    const { conversationId } = this;
    // The current user's id goes first and the patient's id is the fallback. At least one of them
    // must have been passed in.
    const patientUserId = this.currentUserId || this.patientId!;
    const gift = { conversationId, patientUserId, circleId: this.expertCircleId!, number };
    const texts = { success: '赠送成功', ...failed };
    // Emitted without an entry, since a gift adds no answer to show.
    if (await this.underLoading(() => this.server.addAskAgainNumber(gift), texts)) this.update.emit();
  }

  async getCommonLanguageList(): Promise<void> {
    const reply = await this.underLoading(() => this.server.commonLanguageList(), { ...failed, onlyReads: true });
    // After a failure the panel stays as it was. An empty list still opens it, and the panel then
    // says that there are no phrases yet.
    if (!reply) return;
    this.commonLanguageList = shownPhrases(reply.data?.list);
    this.showCommonLanguage = true;
  }

  closeCommonLanguage(): void {
    this.showCommonLanguage = false;
    this.changed.emit();
  }

  updateAnswerContent(phrase: string): void {
    // The phrase goes to the end of the draft with nothing in between: 'ab' and 'cd' give 'abcd'.
    // What was typed before is kept.
    this.answerContent = `${this.answerContent ?? ''}${phrase}`;
    this.showCommonLanguage = false;
  }

  presentTime(): void {
    const { expertCircleId, patientId: patientUserId } = this;
    void this.modalUtils.openDialog(ModalTimeComponent, { expertCircleId, patientUserId });
  }

  routerBot(): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-bot-home');
  }

  routerReplyButton(): void {
    void this.appNavCtrl.push('group/reply-button');
  }

  remind(): void {
    void this.appNavCtrl.push('group/tovr/new-reminder', {
      circleId: this.expertCircleId,
      consigneeUserId: this.patientId,
      ecQuestionId: this.questionId,
    });
  }

  /** Tells once for whom the smart diagnosis is made. */
  routerInquiry(): void {
    // The note is skipped once the stored mark is there.
    if (this.localStorage.getItem(knowsInquiry)) {
      void this.handleRouterInquiry();
      return;
    }
    // The mark is set by the button alone. If the alert is closed in another way, the diagnosis
    // doesn't open and the note appears again next time.
    const understood = () => {
      this.localStorage.setItem(knowsInquiry, true);
      void this.handleRouterInquiry();
    };
    void this.alertUtils.showAlert({
      header: '提示',
      message: '此功能目前只针对移植领域，其他领域正在完善，敬请期待',
      buttons: [{ text: '知道了', handler: understood }],
    });
  }

  private async handleRouterInquiry(): Promise<void> {
    const mainItem = this.questionDetail;
    // A `messageId` means that there is a diagnosis to go on with, so the doctor has to choose.
    // Without one the page opens directly.
    if (mainItem.messageId) {
      const choices = [
        { text: '继续当前的智慧诊疗', value: 'same' },
        { text: '开启全新的智慧诊疗', value: 'new' },
      ];
      const choice = await this.actionSheetUtils.choose('请选择智慧诊疗的类型', choices, '取消');
      // Cancelling changes nothing and opens nothing.
      if (!choice) return;
      // Without its `messageId` the item starts a new diagnosis. This changes the conversation
      // object that the parent passed in, so the parent sees the null as well, and the next tap
      // doesn't ask until an id is set again.
      if (choice === 'new') mainItem.messageId = null;
    }
    void this.appNavCtrl.push('group/inquiry', { mainItem });
  }
}
