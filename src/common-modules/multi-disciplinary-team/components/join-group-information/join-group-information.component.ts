/*
 * Puts a team invitation to the doctor and sends the answer to the server. The dialog's result
 * tells the opener what happened: `true` after an accepted answer of either kind, `ShowTeam` when
 * the doctor wants to look at the team first, and nothing on a plain close.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { MdtAnswer, type MdtInvitationNotice, MdtModalResult } from '../../mdt-notice';
import { MdtServerApis } from '../../mdt.server';

/** Invites a doctor into a consultation team, as a member or as its secretary. */
@Component({
  selector: 'join-group-information-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './join-group-information.component.html',
})
export class JoinGroupInformationComponent implements OnInit {
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly dialog = inject(IonModalToken);
  private readonly underLoading = underLoading();

  @Input() params?: MdtInvitationNotice;

  ngOnInit(): void {
    // Without an invitation there is nothing to answer. `answer` relies on this when it reads
    // `params!`.
    if (!this.params) this.close();
  }

  /**
   * As text, so that a code compares the same whether it came as a number or a string.
   */
  get inviteType(): string {
    return String(this.params?.inviteType);
  }

  close(result?: MdtModalResult | true): void {
    void this.dialog.dismiss(result);
  }

  showTeam(): void {
    this.close(MdtModalResult.ShowTeam);
  }

  join(): Promise<void> {
    return this.answer(MdtAnswer.Agree, '加入成功', '加入失败');
  }

  refuse(): Promise<void> {
    return this.answer(MdtAnswer.Refuse, '已拒绝', '操作失败');
  }

  private async answer(type: MdtAnswer, success: string, refused: string): Promise<void> {
    const { mdtGroupId } = this.params!;
    const call = () => this.mdtServerApis.joinGroupOrNot({ mdtGroupId, type });
    const options = { success, refused, failure: '服务器出错啦~~~', onlySets: true };
    // If the call does not succeed the dialog stays open, and the doctor can answer again.
    if (await this.underLoading(call, options)) this.close(true);
  }
}
