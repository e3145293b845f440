import { Injectable, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { type PaymentRequest, PaymentResult } from './payment';
import { PaymentSelectPage } from './payment-select.page';

/** The one way to have an order paid. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly modalUtils = inject(ModalUtils);

  /** Lets the user pay; everything but a paid order is a `Failure`, and the call itself never fails. */
  async openPaymentSelectPage({ orderId, orderNo, orderType, orderSum }: PaymentRequest): Promise<PaymentResult> {
    const order = { orderId, orderNo, orderType, orderSum: String(orderSum) };
    try {
      const closing = await this.modalUtils.openDialog<{ paymentResult: PaymentResult }>(PaymentSelectPage, order);
      return closing?.paymentResult === PaymentResult.Success ? PaymentResult.Success : PaymentResult.Failure;
    } catch (error) {
      console.error('PaymentService.openPaymentSelectPage', error);
      return PaymentResult.Failure;
    }
  }
}
