import { Injectable } from '@angular/core';
import { type AlipayResult, phoneBridge } from '@phone-bridge/phone-bridge';
import { Observable } from 'rxjs';

/** The service's own response is the one field that callers read. */
export interface AlipayPayment {
  alipay_trade_app_pay_response: { trade_no: string };
}

const paid = 9000;

/** Pays through Alipay, with an order text that a server has prepared. */
@Injectable({ providedIn: 'root' })
export class AlipayPlugin {
  /** What the user reads of a failure. */
  readonly status: Record<number, string> = {
    4000: '支付失败',
    6001: '已取消',
    6002: '网络连接出错',
  };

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
            subscriber.next(JSON.parse(result));
            subscriber.complete();
          },
          (failure: AlipayResult) => {
            console.log('alipay error:', failure);
            subscriber.error(this.status[Number(failure.resultStatus)]);
          },
        )
        .catch((error) => {
          console.error('AlipayPlugin.payment: unreadable result', error);
          subscriber.error();
        });
    });
  }
}
