/*
 * Shows the user's messages page by page and decides what a tap on one does. A tap marks the
 * message as read without waiting for the answer, then opens a page, asks about a team invitation
 * in a dialog, or looks up an application first. Marking changes the loaded rows in place, so the
 * list needs no reload for it. `isCovered` links leaving and entering: it keeps the list as it was
 * when the user comes back from a message.
 */
import { Component, inject } from '@angular/core';
import { MembershipServer } from '@common-modules/group/communities/membership.server';
import { JoinGroupInformationComponent } from '@common-modules/multi-disciplinary-team/components/join-group-information/join-group-information.component';
import { MdtModalResult } from '@common-modules/multi-disciplinary-team/mdt-notice';
import { MdtServerApis } from '@common-modules/multi-disciplinary-team/mdt.server';
import { AppEvents } from '@core/events/app-events';
import { isCode } from '@core/http/codes';
import { required } from '@core/http/server-reply';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import { MessageListComponent } from '../../components/message-list/message-list.component';
import { type MessageReminder, ReadState, isUnread } from '../../message';
import { APPLICATION, TEAM_INVITATION, pageOfMessage } from '../../message-kinds';
import { MessageReminderServer } from '../../message-reminder.server';
import { noticePages } from '../../notice-pages';

/** Everything that the platform has told the user. A tap leads to what a message is about. */
@Component({
  selector: 'message-home-page',
  imports: [AppSharedModule, MessageListComponent],
  templateUrl: './message-home.page.html',
})
export class MessageHomePage implements ViewWillEnter, ViewWillLeave {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly events = inject(AppEvents);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly server = inject(MessageReminderServer);
  private readonly membershipServer = inject(MembershipServer);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();

  private readonly user = inject(StateService).getState(userDetailInfoState.stateName);
  /**
   * Read once, when the page is created; `appNavCtrl` has to be initialised above it.
   */
  private readonly roleType = this.appNavCtrl.getParams<'message/message-home'>()?.roleType;

  private isCovered = false;
  /**
   * The id tells the entries apart across pages. A reply without data or without `resultList`
   * reaches the list as undefined or null.
   */
  readonly messages = pagedList(
    (page) => this.server.getMessageReminder({ ...page, pageType: 1 }).pipe(map((data) => data?.resultList)),
    { end: 'empty page', idOf: ({ messageReminderId }: MessageReminder) => messageReminderId },
  );

  /** Loads also for a notification that leads here once more, but not on the way back from a message. */
  ionViewWillEnter(): void {
    // The flag is false on the first entry, and also when the page is entered again without having
    // been left, so both load. After a leave it is true: that one entry skips the load and resets
    // the flag.
    if (!this.isCovered) void this.messages.refresh();
    this.isCovered = false;
  }

  ionViewWillLeave(): void {
    this.isCovered = true;
  }

  allRead(): void {
    // Asked for by the user, so a failure is told here, unlike the marking that goes along with a
    // tap on a message.
    void this.untilClosed(this.markRead(), { failure: '操作失败' });
  }

  async updateMessageRead(message: MessageReminder): Promise<void> {
    // Not awaited: a slow or failing request must not hold up the page that the message leads to.
    // A message already read sends nothing.
    if (isUnread(message)) {
      void this.untilClosed(this.markRead(message));
    }
    // These two kinds have to be caught before `pageOfMessage`, which returns undefined for them,
    // so that the tap would do nothing.
    if (isCode(message.questionType, TEAM_INVITATION)) return this.answerTeamInvitation(message);
    if (isCode(message.questionType, APPLICATION)) return this.applyCircleDetail(message);
    const page = pageOfMessage(message, this.viewerRole);
    if (page) await this.appNavCtrl.push(...page);
  }

  /** In which role the user takes part in a conversation; what there is to do in it, the server says. */
  private get viewerRole(): string {
    const { Doctor, Assistant } = UserRoleType;
    // The role that the page was opened with wins over the user's own. Without one, a doctor or an
    // assistant views as "doctor" and everybody else, also a user whose role is not known, as
    // "patient".
    return this.roleType ?? ([Doctor, Assistant].includes(this.user.roleType!) ? 'doctor' : 'patient');
  }

  /** One message, or all. The count of what is unread follows, also when the user has left by then. */
  private markRead(message?: MessageReminder) {
    // Nothing is sent until the result is subscribed to, so callers have to pass it on, as both do
    // to `untilClosed`.
    return this.server.updateMessageRead(message?.messageReminderId).pipe(
      tap(() => {
        // Runs only after the server has accepted, so a failure leaves the dots in place. Without
        // a message it covers the rows loaded by the time of the answer; later pages bring their
        // state from the server.
        for (const read of message ? [message] : this.messages.rows) read.read = ReadState.Read;
        this.events.publish('my-info-home:update');
      }),
    );
  }

  private async answerTeamInvitation({ groupid: mdtGroupId = '', inviteType }: MessageReminder): Promise<void> {
    const load = () =>
      this.mdtServerApis.getMdtGroupInfoByNotLogin(mdtGroupId).pipe(map((data) => required(data?.groupContentInfo)));
    // Nothing comes back when loading has failed, and the dialog is then not opened.
    const team = await this.underLoading(load, { failure: '服务器出错啦~~', onlyReads: true });
    if (!team) return;
    const params = { mdtGroupId, mdtGroupName: team.name, doctorName: team.leaderName, inviteType };
    const result = await this.modalUtils.openDialog<MdtModalResult | true>(
      JoinGroupInformationComponent,
      { params },
      { backdropDismiss: false },
    );
    // Only this result opens the team; any other answer stays on the list, and an empty one, as
    // from a dialog closed without an answer, changes nothing.
    if (result === MdtModalResult.ShowTeam) await this.appNavCtrl.push(...noticePages.team({ mdtGroupId }));
    // Needed even after the team's page was opened, because coming back from there does not load
    // the list.
    if (result) await this.messages.refresh();
  }

  private async applyCircleDetail({ applyCircleId = '' }: MessageReminder): Promise<void> {
    const load = () => this.membershipServer.applyCircleDetail(applyCircleId);
    const reply = await this.underLoading(load, { failure: '获取详情失败', onlyReads: true });
    if (!reply) return;
    // A reply can succeed and still hold no application, which is told here since `underLoading`
    // reports only failures. With one, `doctorId` "7" and user id 7 count as equal and lead to the
    // check list; anyone else gets the community.
    if (reply.data) await this.appNavCtrl.push(...noticePages.application(reply.data, this.user.userId));
    else await this.toastUtils.showToast('获取详情失败');
  }
}
