/*
 * Shows one of two messages, chosen by `params.pageType`: the decision for a patient, or a new
 * application for a doctor. A patient's message is the given one or else a sentence made from the
 * state. Either way the dialog ends through its own modal, with 1 for the details or with nothing.
 * A different page type leaves only the button.
 */
import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { ApplyState, type CircleApplication } from '../../membership';

/**
 * Tells how an application to join was decided, or that there is one. A dialog that closes with 1 to show more. Nothing
 * opens it yet.
 */
@Component({
  selector: 'modal-group-check-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  template: `
    <notice-dialog (closed)="close()">
      @switch (params.pageType) {
        @case ('patient') {
          <img [src]="params.circleLogoUrl" fallback="assets/imgs/default-diagram.png" alt="" />
          <h2>{{ params.message || showMsg }}</h2>
        }
        @case ('doctor') {
          <h2>
            {{ params.patientName }} 患者申请加入<strong>{{ params.circleName }}社区</strong>
          </h2>
        }
      }
      <ion-button expand="block" (click)="goInfo()">查看详情</ion-button>
    </notice-dialog>
  `,
  styles: `
    img {
      width: 88px;
      aspect-ratio: 1;
      margin-bottom: var(--gap);
      border-radius: var(--radius);
      object-fit: cover;
    }
  `,
})
export class ModalGroupCheckComponent {
  private readonly dialog = inject(IonModalToken);

  @Input() params: Partial<CircleApplication> & {
    pageType?: string;
    doctorName?: string;
    circleLogoUrl?: string;
    message?: string;
  } = {};

  get showMsg(): string {
    // Names that are undefined become empty text, so the word "undefined" never shows up in the
    // sentence.
    const { doctorName = '', circleName = '', state } = this.params;
    // Number lets a state sent as text match. Agreed for "肾友之家" without a doctor's name gives
    // "医生审核同意您加入肾友之家社区，请您去支付费用"; a state outside the three cases gives an empty heading.
    switch (Number(state)) {
      case ApplyState.Agreed:
        return `${doctorName}医生审核同意您加入${circleName}社区，请您去支付费用`;
      case ApplyState.Passed:
        return `${doctorName}医生审核同意您加入${circleName}社区，快去查看吧`;
      case ApplyState.Refused:
        return `很抱歉${doctorName}医生拒绝您加入${circleName}社区`;
      default:
        return '';
    }
  }

  goInfo() {
    // The opener tells the two ways out apart by this value, so it has to stay in step with what
    // the opener checks.
    void this.dialog.dismiss(1);
  }

  close() {
    void this.dialog.dismiss();
  }
}
