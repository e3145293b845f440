/*
 * Shows how many coupons are left and hands the answer back through the card: confirming closes it
 * with true, cancelling with no value, so the opener can test the result for truth.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Asks whether a reading coupon is to be used. Closes with true when it is. */
@Component({
  selector: 'use-coupon-dialog',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card #card header="阅读更多" [closable]="false">
      <p>
        剩余<strong class="left">{{ usageCount }}</strong
        >张阅读券，使用<strong class="price">1</strong>张
      </p>
      <ion-button fill="outline" (click)="card.close()">取消</ion-button>
      <ion-button (click)="card.close(true)">确定</ion-button>
    </dialog-card>
  `,
  styles: `
    p {
      text-align: center;
    }
    .left {
      color: var(--hue-blue);
    }
  `,
})
export class UseCouponDialogComponent {
  /**
   * Set by the opener and only displayed: nothing is deducted here.
   */
  @Input() usageCount = 0;
}
