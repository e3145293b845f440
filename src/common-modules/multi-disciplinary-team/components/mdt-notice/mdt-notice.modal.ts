/*
 * Shows a notice about a consultation and closes, either with nothing or with `ShowConsultation`.
 * It calls no server itself: acting on the result is left to whoever opened the dialog.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { type MdtInvitationNotice, MdtModalResult } from '../../mdt-notice';

/** News of a consultation that the doctor takes part in. */
@Component({
  selector: 'mdt-notice-modal',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './mdt-notice.modal.html',
})
export class MdtNoticeModal implements OnInit {
  private readonly dialog = inject(IonModalToken);

  @Input() params?: MdtInvitationNotice;

  ngOnInit(): void {
    // A notice without its data closes itself at once.
    if (!this.params) this.close();
  }

  close(): void {
    void this.dialog.dismiss();
  }

  showConsultation(): void {
    void this.dialog.dismiss(MdtModalResult.ShowConsultation);
  }
}
