/*
 * Loads one consultation each time the page is entered and offers the step that roomFooter()
 * derives from it and the phone's clock. An answer or approval goes to the server once, and the
 * consultation is then loaded again, so that the footer follows the server's state and not a local
 * guess. When a consultation falls due, the page polls a few times until it has left the waiting
 * state. The other methods open further pages with the loaded record.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import flagOutline from '@icons/flag-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import {
  HealthRecordAccessPermission,
  type HealthRecordPageState,
} from '@shared/health-record/health-record-page-state';
import { loaded } from '@shared/loading/loaded';
import { timer } from 'rxjs';
import { ConsultationStateComponent } from '../../components/consultation-state/consultation-state.component';
import { CountDownBarComponent } from '../../components/count-down-bar/count-down-bar.component';
import { MdtTextComponent } from '../../components/mdt-text/mdt-text.component';
import { MdtDoctorState, MdtPatientInfoState, MdtRoleType, consultationState, consultationTime } from '../../mdt-codes';
import type { MdtConsultationAnswer, MdtPatientDoctor, MdtPatientInfo } from '../../mdt-consultation';
import { MdtAnswer } from '../../mdt-notice';
import { MdtServerApis } from '../../mdt.server';
import { type RoomFooter, roomFooter } from './room-footer';

const { Invited, Joined, Refused } = MdtDoctorState;

/** One consultation, for a doctor who is asked to it: the case, who takes part, and the doctor's own next step. */
@Component({
  selector: 'mdt-room-task-detail.page',
  imports: [
    AppSharedModule,
    ConsultationStateComponent,
    CountDownBarComponent,
    MdtTextComponent,
    PictureViewerComponent,
  ],
  templateUrl: './mdt-room-task-detail.page.html',
  styleUrl: './mdt-room-task-detail.page.css',
})
export class MdtRoomTaskDetailPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();

  readonly consultationState = consultationState;
  readonly consultationTime = consultationTime;
  readonly flagOutline = flagOutline;
  /**
   * Must be set before anything loads, and requires that the page was opened with parameters.
   */
  readonly patientInfoId = this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-room-task-detail'>()!.patientInfoId;
  readonly room = loaded(() => this.mdtServerApis.findPatientInfoDetail(this.patientInfoId), {
    failure: '服务器出错啦~~',
  });

  /** The platform refuses a second answer: where no word of the first has come back, the page shows whether it counts. */
  private readonly sentOnce = { onlySets: true, look: () => this.room.refresh() };

  /**
   * Ionic also calls this on returning from a page pushed on top, so doctors invited on the member
   * list show up here.
   */
  ionViewWillEnter(): void {
    void this.room.refresh();
  }

  /**
   * The clock is read at each call, so the same record can give another footer once its time has
   * come.
   */
  footerOf(room: MdtPatientInfo): RoomFooter {
    return roomFooter(room, Date.now());
  }

  /** Those who were asked to this consultation. */
  invitedDoctors({ patientDoctorList }: MdtPatientInfo): MdtPatientDoctor[] {
    // Leaves out doctors of the team who were not invited. A missing list counts as empty.
    return (patientDoctorList ?? []).filter(({ state }) => isCode(state, Invited, Joined, Refused));
  }

  /**
   * The consultation begins by itself on the server once its time has come. By the server's clock that may be a little
   * later than by the phone's, so the page asks more than once.
   */
  async reloadWhenDue({ consultationDate }: MdtPatientInfo): Promise<void> {
    // Too early by the phone's clock, so nothing is asked. A missing date does not stop here, as
    // the comparison is then false.
    if (Date.now() < consultationDate!) return;
    // Each wait starts after the previous reload has ended, so the requests go out after roughly
    // 0, 5, 20 and 60 seconds, plus loading times. After the fourth the page stops asking.
    for (const wait of [0, 5_000, 15_000, 40_000]) {
      // The timer emits 0, so the result must be compared with undefined: a test for truth would
      // take a page that is still open for a closed one.
      const isStillShown = (await this.untilClosed(timer(wait))) !== undefined;
      if (!isStillShown) return;
      await this.room.refresh();
      // Any state other than waiting ends the polling, not only a running consultation.
      if (!isCode(this.room.value?.patientInfoState, MdtPatientInfoState.Waiting)) return;
    }
  }

  async showDoctors(roomInfo: MdtPatientInfo): Promise<void> {
    const memberList = roomInfo.patientDoctorList;
    // Because roomInfo is given, the member list fetches the doctors itself and does not use
    // memberList. The role 0 is not the leader's, so the editing of a team stays off there.
    await this.appNavCtrl.push('multi-disciplinary-team/mdt-member-list', {
      memberList,
      userLoginRoleType: 0,
      roomInfo,
    });
  }

  async showHealthRecord({ patientId, doctorRoleType }: MdtPatientInfo): Promise<void> {
    const { Write, Read } = HealthRecordAccessPermission;
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: patientId,
      viewerRoleType: UserRoleType.Doctor,
      permissionReportIndex: isCode(doctorRoleType, MdtRoleType.Secretary, MdtRoleType.Leader) ? Write : Read,
    };
    await this.appNavCtrl.startModule('health-record/health-record-overview-mdt', { healthRecordPageState });
  }

  async showOpinions(roomInfo: MdtPatientInfo): Promise<void> {
    await this.appNavCtrl.push('multi-disciplinary-team/inquiry-detail', { roomInfo });
  }

  agree(): Promise<void> {
    return this.answer({ type: MdtAnswer.Agree });
  }

  async refuse(): Promise<void> {
    // Returning false keeps the alert open, so the user can still type a reason. With one, the
    // answer is sent without being awaited and the alert closes at once. Only an empty text is
    // rejected, so a blank counts as a reason.
    const confirm = ({ refuseReason }: { refuseReason: string }) => {
      if (refuseReason) void this.answer({ type: MdtAnswer.Refuse, refuseReason });
      else void this.toastUtils.showToast('请填写拒绝理由');
      return !!refuseReason;
    };
    await this.alertUtils.showAlert({
      header: '通知',
      message: '请在下方输入框内填写您的拒绝理由',
      inputs: [{ name: 'refuseReason', placeholder: '拒绝理由' }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确定', handler: confirm },
      ],
    });
  }

  /** The leader decides on a consultation that a member has launched. */
  async approve(agrees: boolean): Promise<void> {
    const type = agrees ? MdtAnswer.Agree : MdtAnswer.Refuse;
    // A plain refusal by the server shows the text for the chosen decision and leaves the page as
    // it is. When no reply arrives, the look in sentOnce reloads the consultation instead.
    const decided = await this.underLoading(() => this.mdtServerApis.agreePatientInfoOrNot(this.patientInfoId, type), {
      ...this.sentOnce,
      overlay: false,
      success: agrees ? '已同意' : '已拒绝',
      refused: agrees ? '同意失败' : '拒绝失败',
    });
    if (decided) await this.room.renew();
  }

  private async answer(answer: Omit<MdtConsultationAnswer, 'patientInfoId'>): Promise<void> {
    const { patientInfoId } = this;
    // Adds the consultation's id, which the callers leave out, so they pass only the type and, for
    // a refusal, the reason.
    const send = () => this.mdtServerApis.joinPatientGroupOrNot({ patientInfoId, ...answer });
    if (await this.underLoading(send, { ...this.sentOnce, failure: '服务器出错啦~~' })) await this.room.renew();
  }
}
