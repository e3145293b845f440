import { ask, type Asker } from './dialog';
import type { Decision } from './steering';
import { tellPlatform } from './tell-platform';

/** What the payment services read of an order: the platform's server writes it into the payment parameters. */
interface PaymentOrder {
  subject?: unknown;
  /** Yuan. */
  amount?: unknown;
  /** Where the payment service reports a payment. */
  notifyUrl?: unknown;
}

/**
 * The user stands before the payment. Paying reports it to the platform's server, as the real service does, and gives
 * the number of the trade.
 */
export async function pay(
  from: Asker,
  order: PaymentOrder,
  steered?: Decision,
): Promise<{ decision: Decision; tradeNo: string }> {
  const decision =
    steered ??
    (await ask<Decision>({
      from,
      title: `${from}支付`,
      amount: order.amount === undefined ? undefined : String(order.amount),
      text: '演示环境，不会真正扣款',
      details: order.subject ? [['商品', String(order.subject)]] : [],
      choices: [
        { label: '确认支付', value: 'accept' },
        { label: '拒绝支付', value: 'refuse' },
        { label: '返回应用', value: 'leave' },
      ],
    }));
  const tradeNo = `${Date.now()}${Math.floor(Math.random() * 1e6)}`;
  if (decision === 'accept' && order.notifyUrl) await tellPlatform(String(order.notifyUrl), { ...order, tradeNo });
  return { decision, tradeNo };
}
