/*
 * Binds a text field to `reason` and closes the surrounding card with it. Cancelling closes the
 * same card without a value, so the opener has to expect both results.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Asks why somebody wants to join. A dialog that closes with `{ reason }`, or with nothing. */
@Component({
  selector: 'exam-reason-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card #card header="请输入您的申请信息">
      <ion-textarea
        [(ngModel)]="reason"
        rows="5"
        aria-label="申请信息"
        placeholder="您可以这样输入：**医生，我是在几月几日看过您门诊的病人***"
      />
      <ion-button fill="outline" (click)="card.close()">取消</ion-button>
      <ion-button (click)="submit(card)">提交申请</ion-button>
    </dialog-card>
  `,
})
export class ExamReasonComponent {
  private readonly toastUtils = inject(ToastUtils);

  reason = '';

  /**
   * The card comes from the template, as the dialog itself does the closing. Without a reason it
   * stays open and a toast asks for one.
   */
  submit(card: DialogCardComponent) {
    if (this.reason) card.close({ reason: this.reason });
    else void this.toastUtils.showToast('请输入申请原因');
  }
}
