/*
 * Joins the phone to the discussion group of a consultation and shows its messages with the names
 * and roles of the members. Entering the page starts the join; the session then passes on
 * messages, the history included, to show(), which adds them to the list. The user's own messages
 * skip that way: they are shown at once and marked later if sending fails. When the user logs out
 * or the page is destroyed, the session ends and the list is emptied. Other buttons lead to the
 * health record, the advice, the summary and the export.
 */
import { Component, NgZone, type OnDestroy, ViewChild, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { userLeaves } from '@core/login/session';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import imageOutline from '@icons/image-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import type { HealthRecordPageState } from '@shared/health-record/health-record-page-state';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { ImagePickerDirective, type UploadedPictures } from '@shared/pictures/image-picker.directive';
import { MdtRoleType, roleLabel } from '../../mdt-codes';
import type { MdtChatMember, MdtPatientInfo } from '../../mdt-consultation';
import { MSG_STATUS_SENDING, MSG_STATUS_SEND_FAILED, type SeminarMessage } from '../../seminar/seminar-message';
import { SeminarProvider } from '../../seminar/seminar-provider';
import type { SeminarSession } from '../../seminar/seminar-session';

export interface SeminarRoomParams {
  patienInfo: { userId?: Id; patientName?: string };
  groupMemberList?: MdtChatMember[] | null;
  jMessageGroupId: Id;
  roomInfo: MdtPatientInfo;
}

/** The discussion group of a consultation, for its doctors while it runs. */
@Component({
  selector: 'seminar-room-page',
  imports: [AppSharedModule, ImagePickerDirective, NewestAtBottomDirective, PictureViewerComponent],
  templateUrl: './seminar-room.page.html',
  styleUrl: './seminar-room.page.css',
})
export class SeminarRoomPage implements OnDestroy {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly seminarProvider = inject(SeminarProvider);
  private readonly zone = inject(NgZone);
  private readonly underLoading = underLoading();

  readonly imageOutline = imageOutline;
  readonly canDiscuss = this.seminarProvider.isAvailable;
  readonly showsExport = !inject(ENVIRONMENT).production;
  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/seminar-room'>()!;
  /**
   * Messages carry only a user name, so the members are looked up by it. Without a member list the
   * map is empty, and senderOf() falls back on the user name.
   */
  private readonly members = new Map(this.params.groupMemberList?.map((member) => [member.jMessageUserName, member]));
  /**
   * Must be set here, after params: findOwnName() reads them, and it calls inject(), which Angular
   * allows only while the page is being created.
   */
  private readonly ownName = this.findOwnName();

  /** Missing until the user has joined. */
  seminarInstance?: SeminarSession;
  private hasTried = false;
  messages: SeminarMessage[] = [];
  text = '';
  /**
   * Set only when the page is destroyed. After a mere logout it stays false, as the page may join
   * again.
   */
  private isClosed = false;

  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;

  constructor() {
    userLeaves().subscribe(() => this.leaveGroup());
    // The text is read at the moment of leaving, so only something typed and not yet sent counts.
    askBeforeLeaving(() => this.text);
  }

  ionViewWillEnter(): void {
    // Coming back from a page opened on top finds the session still there. Joining again would add
    // the history to the list a second time.
    if (this.canDiscuss && !this.seminarInstance) void this.initJMessageConversation();
  }

  ngOnDestroy(): void {
    // A join still under way has no session to destroy yet. It finds this flag when it gets one,
    // and destroys it itself.
    this.isClosed = true;
    this.leaveGroup();
  }

  /** The phone is logged out with the user. Who comes back joins again, and is given what was said. */
  private leaveGroup(): void {
    this.seminarInstance?.destroy();
    this.seminarInstance = undefined;
    this.hasTried = false;
    this.messages = [];
  }

  async initJMessageConversation(): Promise<void> {
    // Takes away the offer of another try while this one runs.
    this.hasTried = false;
    await this.underLoading(() => this.join(), { message: '加入房间中', failure: '连接错误', onlyReads: true });
    this.hasTried = true;
  }

  /** Only then there is another try to offer; while the page joins, it looks as it will. */
  get isCutOff(): boolean {
    return this.hasTried && !this.seminarInstance;
  }

  private async join(): Promise<void> {
    const { jMessageGroupId } = this.params;
    // During this wait the page may have been destroyed, or another join may have finished. The
    // session that comes late is then destroyed, and the first one stays.
    const session = await this.seminarProvider.initJMessage(jMessageGroupId);
    // Left on the way and entered again, the page joins twice.
    if (this.isClosed || this.seminarInstance) return session.destroy();
    // Set before the history is loaded, so the user can write meanwhile, and a history that fails
    // does not count as being cut off.
    this.seminarInstance = session;
    // The phone's plugin calls from outside, and the screen would not follow.
    session.getEventDispatcher().subscribe((message) => this.zone.run(() => this.show(message)));
    const history = await this.seminarProvider.loadHistory(jMessageGroupId);
    // Old messages take the same way as new ones, through the listener to the subscription above,
    // which therefore has to come first.
    history.forEach(session.listener);
  }

  /** The leader and the secretaries sum up. */
  get sumsUp(): boolean {
    return isCode(this.params.roomInfo.doctorRoleType, MdtRoleType.Secretary, MdtRoleType.Leader);
  }

  /**
   * A sender outside the member list, such as 'b', appears under the user name, without a face or
   * a role. An empty userName falls back in the same way.
   */
  senderOf({ from }: SeminarMessage): { name?: string; face?: string; role: string } {
    const member = this.members.get(from?.username ?? '');
    return {
      name: member?.userName || from?.username,
      face: member?.userFaceUrl,
      role: roleLabel(member?.userRoleType),
    };
  }

  async sendTextMsg(): Promise<void> {
    const { text } = this;
    if (!text || !this.seminarInstance) return;
    // Emptied before the wait, so a second tap does not send the text twice and the next message
    // can be typed at once.
    this.text = '';
    await this.send({ type: 'text', text }, this.seminarInstance.sendTextMsg(text));
  }

  async sendImageMsg([imgUrl]: UploadedPictures): Promise<void> {
    if (this.seminarInstance) await this.send({ type: 'image', imgUrl }, this.seminarInstance.sendImageMsg(imgUrl));
  }

  private async send(body: SeminarMessage, sent: Promise<unknown>): Promise<void> {
    const from = { username: this.ownName };
    // The list holds this very object, so the status set on it later shows up in the message
    // already on the screen.
    const own: SeminarMessage = { ...body, isSend: true, from, status: MSG_STATUS_SENDING, createTime: Date.now() };
    this.show(own);
    // Both outcomes become a status, so a failed sending does not throw: it gives the failed mark,
    // a success the empty one.
    const status = await sent.then(
      () => '' as const,
      () => MSG_STATUS_SEND_FAILED,
    );
    // The answer may come from outside Angular, as with received messages. If '您好' fails and the
    // field is empty, it returns there; if something else has been typed, that stays. A picture
    // has no text to give back.
    this.zone.run(() => {
      own.status = status;
      // To be sent again, unless the next one is being typed.
      if (status) this.text ||= body.text ?? '';
    });
  }

  private show(message: SeminarMessage): void {
    this.messages.push(message);
    this.thread?.showNewest();
  }

  async showHealthRecord(): Promise<void> {
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: this.params.patienInfo.userId,
      viewerRoleType: UserRoleType.Doctor,
    };
    await this.appNavCtrl.push('health-record/health-record-overview', { healthRecordPageState });
  }

  async write(): Promise<void> {
    await this.appNavCtrl.push('multi-disciplinary-team/input-advice', { roomInfo: this.params.roomInfo });
  }

  /** The discussion ends with it. */
  async sumUp(): Promise<void> {
    const params = { roomInfo: this.params.roomInfo, final: true };
    // The page is left only when the other one reports a result. Whoever comes back without
    // summing up stays in the discussion.
    const { result } = await this.appNavCtrl.push('multi-disciplinary-team/input-advice', params);
    if (await result) this.appNavCtrl.pop();
  }

  async exportMessages(): Promise<void> {
    const { jMessageGroupId: jMsgGroupId, groupMemberList, roomInfo } = this.params;
    const params = { jMsgGroupId, msgList: this.messages, groupMemberList, roomInfo, final: this.sumsUp };
    await this.appNavCtrl.push('multi-disciplinary-team/message-list-export', params);
  }

  /**
   * Ids come as numbers or as text, so both are compared as text: 1 fits '1'. Without a match the
   * user's own messages carry no name.
   */
  private findOwnName(): string | undefined {
    const { userId } = inject(StateService).getState(userDetailInfoState.stateName);
    return this.params.groupMemberList?.find((member) => String(member.userId) === String(userId))?.jMessageUserName;
  }
}
