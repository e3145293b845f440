import { Component, EventEmitter, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';

/**
 * The whole content of a page that says that something has been sent, and what follows:
 *
 *     <submitted-notice (done)="appNavCtrl.backPages(2)">1~2个工作日审核通过</submitted-notice>
 */
@Component({
  selector: 'submitted-notice',
  imports: [IonButton],
  template: `
    <section>
      <img src="assets/icon/suc.png" alt="" />
      <h2>提交成功</h2>
      <p class="muted"><ng-content /></p>
    </section>
    <ion-button expand="block" class="main-button" (click)="done.emit()">确定</ion-button>
  `,
  styleUrl: './submitted-notice.component.css',
})
export class SubmittedNoticeComponent {
  @Output() readonly done = new EventEmitter<void>();
}
