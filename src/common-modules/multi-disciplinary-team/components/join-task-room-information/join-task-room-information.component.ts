/*
 * Asks a doctor to join a patient's consultation, or to refuse with a reason. Both ways go through
 * `answer`, which sends the request and says whether it succeeded; only then does the dialog
 * close. The opener gets `JoinedConsultation` after an agreement, while a refusal closes with
 * nothing, just like a dismissal.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { MdtAnswer, type MdtInvitationNotice, MdtModalResult } from '../../mdt-notice';
import { MdtServerApis } from '../../mdt.server';

/** Invites a doctor of the team to a patient's consultation. */
@Component({
  selector: 'join-task-room-information-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './join-task-room-information.component.html',
})
export class JoinTaskRoomInformationComponent implements OnInit {
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly dialog = inject(IonModalToken);
  private readonly underLoading = underLoading();

  @Input() params?: MdtInvitationNotice;

  refuseReason = '';

  ngOnInit(): void {
    // `answer` reads `params!`, and so needs a dialog that does not stay open without them.
    if (!this.params) this.close();
  }

  close(result?: MdtModalResult): void {
    void this.dialog.dismiss(result);
  }

  async agree(): Promise<void> {
    if (await this.answer({ type: MdtAnswer.Agree }, '加入成功')) this.close(MdtModalResult.JoinedConsultation);
  }

  async refuse(): Promise<void> {
    const { refuseReason } = this;
    // An empty reason is stopped before any request, and the dialog stays open so that one can be
    // typed.
    if (!refuseReason) return this.toastUtils.showToast('请填写拒绝理由');
    if (await this.answer({ type: MdtAnswer.Refuse, refuseReason }, '操作成功')) this.close();
  }

  /** Tells whether the server took the answer; a refused one can be given again. */
  private async answer(answer: { type: MdtAnswer; refuseReason?: string }, success: string): Promise<boolean> {
    const { patientInfoId } = this.params!;
    // The spread adds the reason only to a refusal: an agreement sends just `patientInfoId` and
    // `type`.
    const call = () => this.mdtServerApis.joinPatientGroupOrNot({ patientInfoId, ...answer });
    const options = { success, refused: '操作失败', failure: '服务器出错啦~~', onlySets: true };
    return !!(await this.underLoading(call, options));
  }
}
