/*
 * Shows an invitation that closes its own modal. The closed event of the notice dismisses it
 * without a value, the button with 查看详情, which openNotice in DemoFormsPage then shows.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';

@Component({
  selector: 'demo-notice',
  imports: [AppSharedModule, NoticeDialogComponent],
  template: `
    <notice-dialog (closed)="dialog.dismiss()">
      <h2>周明医生邀请您参加<strong>艾力江·买买提吐尔逊</strong>患者的多学科会诊</h2>
      <ion-button expand="block" (click)="dialog.dismiss('查看详情')">查看详情</ion-button>
    </notice-dialog>
  `,
})
export class DemoNoticeComponent {
  /**
   * Cannot be private, because the template calls dismiss on it.
   */
  readonly dialog = inject(IonModalToken);
}
