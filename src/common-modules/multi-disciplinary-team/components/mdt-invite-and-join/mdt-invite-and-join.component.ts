/*
 * Asks a doctor to join a team and a consultation together, and sends one answer for both.
 * Agreeing and refusing meet in `answer`, which closes the dialog before the server has replied.
 * The opener therefore gets no result from it, and the outcome is told by a toast alone.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { whileLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { MdtAnswer, type MdtInvitationNotice } from '../../mdt-notice';
import { MdtServerApis } from '../../mdt.server';

/** Invites a doctor into a team and to one of its consultations in one step. */
@Component({
  selector: 'mdt-invite-and-join-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './mdt-invite-and-join.component.html',
})
export class MdtInviteAndJoinComponent implements OnInit {
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly dialog = inject(IonModalToken);
  private readonly whileLoading = whileLoading();
  private readonly tellFailure = tellFailure();

  @Input() params?: MdtInvitationNotice;

  refuseReason = '';
  /**
   * Set with the first answer and not reset, so this dialog sends one answer at most, even if that
   * fails.
   */
  private answered = false;

  ngOnInit(): void {
    if (!this.params) this.close();
  }

  close(): void {
    void this.dialog.dismiss();
  }

  agree(): Promise<void> {
    return this.answer({ type: MdtAnswer.Agree }, '加入成功');
  }

  async refuse(): Promise<void> {
    const { refuseReason } = this;
    // Comes before `answer`, so a missing reason neither uses up the one answer nor closes the
    // dialog.
    if (!refuseReason) return this.toastUtils.showToast('请填写拒绝理由');
    await this.answer({ type: MdtAnswer.Refuse, refuseReason }, '操作成功');
  }

  /** The dialog goes as soon as the answer is on its way; a toast over the page below tells how it ended. */
  private async answer(answer: { type: MdtAnswer; refuseReason?: string }, success: string): Promise<void> {
    if (this.answered) return;
    // Set before the dialog starts to close, since a second tap could still land on it until it
    // has gone.
    this.answered = true;
    this.close();
    // The component keeps its `params` after the dismissal has been asked for, so they can still
    // be read here.
    const { patientInfoId } = this.params!;
    try {
      await this.whileLoading(this.mdtServerApis.joinPatientGroupOrNot({ patientInfoId, ...answer }));
      void this.toastUtils.showToast(success);
    } catch (error) {
      this.tellFailure(error, { refused: '操作失败', failure: '服务器出错啦~~' });
    }
  }
}
