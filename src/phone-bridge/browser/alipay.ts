import type { AlipayResult, AlipaySdkPlugin } from '../phone-bridge';
import { inOtherApp } from './life-cycle';
import { pay } from './payment-service';
import type { PhoneStandInSettings } from './steering';

export function alipay(settings: PhoneStandInSettings): AlipaySdkPlugin {
  return {
    async payment(orderString) {
      // The order text is a query text; only the payment service reads it.
      const order = Object.fromEntries(new URLSearchParams(orderString));
      const { decision, tradeNo } = await inOtherApp(() => pay('支付宝', order, settings.alipayPayment));
      if (decision === 'accept') {
        const response = { code: '10000', msg: 'Success', trade_no: tradeNo, total_amount: order['amount'] };
        return { resultStatus: '9000', result: JSON.stringify({ alipay_trade_app_pay_response: response }) };
      }
      const failure: AlipayResult = { resultStatus: decision === 'leave' ? '6001' : '4000', result: '' };
      throw failure;
    },
  };
}
