import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** What the user wants to do next. */
export enum VtqVoucherChoice {
  Cancel = 0,
  BuyVoucher = 1,
  BecomeVip = 2,
  TakeNumber = 3,
}

const { BuyVoucher, BecomeVip, TakeNumber } = VtqVoucherChoice;

/**
 * The question before somebody joins queue B, which takes a voucher: that of the day, which only a membership brings, or
 * one that was bought. Without either, it offers what there is to buy. Closes with a `VtqVoucherChoice`.
 */
@Component({
  selector: 'modal-examination-b-confirm-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-examination-b-confirm.component.html',
  styleUrls: ['../queue-dialog.css', './modal-examination-b-confirm.component.css'],
})
export class ModalExaminationBConfirmComponent {
  readonly answers = VtqVoucherChoice;

  @Input() isVipUser?: boolean | null;
  /** Vouchers of the day. */
  @Input() freeVoucherNumber?: number | null;
  /** Vouchers that were bought. */
  @Input() noFreeVoucherNumber?: number | null;
  @Input() waitingNumber?: number | null;
  @Input() userName?: string | null;
  @Input() mallName = '';

  /** The voucher that the service takes. */
  get voucher(): string | undefined {
    if (this.isVipUser && isSome(this.freeVoucherNumber)) return '每日会员券';
    return isSome(this.noFreeVoucherNumber) ? '骨密度体验券' : undefined;
  }

  /** What the button at the end does. */
  get next(): { text: string; choice: VtqVoucherChoice } {
    if (this.voucher) return { text: '确认取号', choice: TakeNumber };
    return this.isVipUser ? { text: '去购买', choice: BuyVoucher } : { text: '去开通', choice: BecomeVip };
  }
}

const isSome = (count: number | null | undefined): boolean => Number(count) > 0;
