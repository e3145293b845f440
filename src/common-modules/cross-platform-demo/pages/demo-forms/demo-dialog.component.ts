/*
 * Asks for a reason and closes with it: the confirming button passes the typed text to the card,
 * the cancelling one passes nothing. DemoFormsPage opens it and receives that text.
 */
import { Component } from '@angular/core';

import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

@Component({
  selector: 'demo-dialog',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card #card header="拒绝原因">
      <p>请告诉患者，为什么您暂时不能参加这次会诊。</p>
      <ion-textarea placeholder="请输入原因" [(ngModel)]="reason" />
      <ion-button fill="outline" (click)="card.close()">取消</ion-button>
      <ion-button (click)="card.close(reason)">确定</ion-button>
    </dialog-card>
  `,
})
export class DemoDialogComponent {
  reason = '';
}
