import { Injectable } from '@angular/core';
import { readJson } from '@core/http/read-json';
import { type AlipayResult, phoneBridge } from '@phone-bridge/phone-bridge';
import { Observable } from 'rxjs';

/** The service's own response is the one field that callers read. It may be missing, though the money is gone. */
interface AlipayPayment {
  alipay_trade_app_pay_response?: { trade_no?: string };
}

const paid = 9000;

/** What the user reads of a failure. */
const status: Record<number, string> = {
  4000: '支付失败',
  6001: '已取消',
  6002: '网络连接出错',
};

/** After any other failure of a payment, the money may be gone all the same. */
export const isSurelyUnpaid = (failure: unknown): boolean => failure === status[4000] || failure === status[6001];

/** Pays through Alipay, with an order text that a server has prepared. */
@Injectable({ providedIn: 'root' })
export class AlipayPlugin {
  readonly status = status;

  /**
   * Emits the payment and completes, or fails with the text for the user. Stays silent while Alipay itself does not
   * know the outcome yet.
   */
  payment(orderString: string): Observable<AlipayPayment> {
    return new Observable((subscriber) => {
      phoneBridge()
        .alipay.payment(orderString)
        .then(
          ({ resultStatus, result }) => {
            if (Number(resultStatus) !== paid) return;
            subscriber.next(readPayment(result));
            subscriber.complete();
          },
          (failure?: AlipayResult) => {
            console.log('alipay error:', failure);
            subscriber.error(this.status[Number(failure?.resultStatus)]);
          },
        );
    });
  }
}

function readPayment(result: string): AlipayPayment {
  try {
    return readJson<AlipayPayment | null>(result) ?? {};
  } catch (error) {
    console.error('AlipayPlugin.payment: unreadable result', error);
    return {};
  }
}
