/*
 * Plays the payment app in a browser: the settings either fix the outcome or leave it to the
 * payment service. Outcomes other than offline pass through inOtherApp, so the app sees a pause
 * and a resume as on a phone. Failures reject with a plain result object, not an Error, so callers
 * read resultStatus there too.
 */
import type { AlipayResult, AlipaySdkPlugin } from '../phone-bridge';
import { inOtherApp } from './life-cycle';
import { pay } from './payment-service';
import type { PhoneStandInSettings } from './steering';

const failures = { refuse: '4000', leave: '6001', offline: '6002' };

export function alipay(settings: PhoneStandInSettings): AlipaySdkPlugin {
  return {
    async payment(orderString) {
      const steered = settings.alipayPayment;
      if (steered === 'pending') return inOtherApp(async () => ({ resultStatus: '8000', result: '' }));
      // Thrown before inOtherApp, so neither pause nor resume is raised.
      if (steered === 'offline') throw failure(steered);
      // The order text is a query text; only the payment service reads it.
      const order = Object.fromEntries(new URLSearchParams(orderString));
      const isLate = steered === 'late';
      const { decision, tradeNo } = await inOtherApp(() => pay('支付宝', order, isLate ? 'accept' : steered));
      // Waits after the resume, so the app is in front for three seconds before it learns of the
      // payment.
      if (isLate) await new Promise((resolve) => setTimeout(resolve, 3000));
      if (decision !== 'accept') throw failure(decision);
      const response = { code: '10000', msg: 'Success', trade_no: tradeNo, total_amount: order['amount'] };
      return { resultStatus: '9000', result: JSON.stringify({ alipay_trade_app_pay_response: response }) };
    },
  };
}

const failure = (reason: keyof typeof failures): AlipayResult => ({ resultStatus: failures[reason], result: '' });
