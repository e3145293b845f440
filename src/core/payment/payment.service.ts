import { Injectable, inject } from '@angular/core';
import { userChanges } from '@core/login/session';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { lastValueFrom, map, take } from 'rxjs';
import { type PaymentRequest, PaymentResult } from './payment';
import { PaymentSelectPage } from './payment-select.page';
import { PaymentServerApis, resultOf } from './payment.server';

const outcomes: Record<PaymentResult, string> = {
  [PaymentResult.Failure]: '支付失败',
  [PaymentResult.Success]: '支付成功',
  [PaymentResult.Unclear]: '支付结果还未确认，请稍后先查看，以免重复支付',
};

/** The one way to have an order paid. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly server = inject(PaymentServerApis);
  /** How the payments that are open will end, by order. */
  private readonly payments = new Map<string, Promise<PaymentResult>>();

  constructor() {
    // The dialogs of the one who has left never tell how they ended.
    userChanges().subscribe(() => this.payments.clear());
  }

  /**
   * Lets the user pay. The call itself never fails: an order that is not paid is a `Failure`. A second tap gets the
   * result of the payment that the first one opened, or it would report a failure while the user is still paying.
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
    void this.toastUtils.showToast(outcomes[result]);
    return result;
  }

  private async pay({ orderId, orderNo, orderType, orderSum }: PaymentRequest): Promise<PaymentResult> {
    const order = { orderId, orderNo, orderType, orderSum: String(orderSum) };
    try {
      const closing = await this.modalUtils.openDialog<{ paymentResult: PaymentResult }>(PaymentSelectPage, order);
      return closing?.paymentResult ?? (await this.lookAt(order));
    } catch (error) {
      console.error('PaymentService.openPaymentSelectPage', error);
      return PaymentResult.Failure;
    }
  }

  /** A dialog that goes with its page says nothing, as when a notification leads back from WeChat. */
  private lookAt({ orderId, orderType }: Pick<PaymentRequest, 'orderId' | 'orderType'>): Promise<PaymentResult> {
    return lastValueFrom(this.server.observeOrderState(orderId, orderType).pipe(take(3), map(resultOf)));
  }
}
