/*
 * Hands a fixed order string to the Alipay plugin and leaves it to the caller to subscribe.
 */
import { Injectable, inject } from '@angular/core';
import { AlipayPlugin } from '@core/payment/alipay-plugin';

/** Pays a cent through Alipay. */
@Injectable({ providedIn: 'root' })
export class AlipayFormService {
  private readonly alipayPlugin = inject(AlipayPlugin);

  paymentForm() {
    return this.alipayPlugin.payment('subject=支付测试&amount=0.01');
  }
}
