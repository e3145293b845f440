/*
 * Tries out payment in two ways that share nothing: through the payment selection page with a
 * fixed order, whose result ends in a toast, and directly through AlipayFormService, where only an
 * error is reported.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrderType, PaymentResult, outcomes } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { AlipayFormService } from './alipay-form.service';

@Component({
  selector: 'demo-alipay',
  imports: [AppSharedModule],
  templateUrl: './demo-alipay.page.html',
})
export class DemoAlipayPage {
  private readonly paymentService = inject(PaymentService);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alipayFormService = inject(AlipayFormService);

  async openPaymentSelection() {
    const result = await this.paymentService.openPaymentSelectPage({
      orderId: 1,
      orderNo: '233233233233',
      orderType: OrderType.JoinCommunity,
      orderSum: '688',
    });
    // Success gets a text of its own; any other result is looked up in outcomes.
    void this.toastUtils.showToast(result === PaymentResult.Success ? '支付ok' : outcomes[result]);
  }

  pay() {
    // Values that arrive are ignored, and an error goes to the console alone.
    this.alipayFormService.paymentForm().subscribe({ error: (reason) => console.log('alipay:', reason) });
  }
}
