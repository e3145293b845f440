import { Injectable, inject } from '@angular/core';
import { userChanges } from '@core/login/session';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type PaymentRequest, PaymentResult } from './payment';
import { PaymentSelectPage } from './payment-select.page';

/** The one way to have an order paid. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  /** How the payments that are open will end, by order. */
  private readonly payments = new Map<string, Promise<PaymentResult>>();

  constructor() {
    // The dialogs of the one who has left never tell how they ended.
    userChanges().subscribe(() => this.payments.clear());
  }

  /**
   * Lets the user pay; everything but a paid order is a `Failure`, and the call itself never fails. A second tap gets
   * the result of the payment that the first one opened, or it would report a failure while the user is still paying.
   */
  openPaymentSelectPage(request: PaymentRequest): Promise<PaymentResult> {
    const order = `${request.orderType}-${request.orderId}`;
    const payment = this.payments.get(order) ?? this.pay(request).finally(() => this.payments.delete(order));
    this.payments.set(order, payment);
    return payment;
  }

  /** The same for an order that stands in a list, with a word on how it ended. A new order takes `orderAndPay`. */
  async payAndTell(request: PaymentRequest): Promise<PaymentResult> {
    const result = await this.openPaymentSelectPage(request);
    void this.toastUtils.showToast(result === PaymentResult.Success ? '支付成功' : '支付失败');
    return result;
  }

  private async pay({ orderId, orderNo, orderType, orderSum }: PaymentRequest): Promise<PaymentResult> {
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
