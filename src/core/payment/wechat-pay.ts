import { Injectable, inject } from '@angular/core';
import { BuildPlatform, isInShell } from '@core/environment/environment';
import { ServerApis } from '@core/http/server-apis';
import { type Id, required } from '@core/http/server-reply';
import { Platform } from '@ionic/angular/platform';
import { type WechatPaymentParams, phoneBridge } from '@phone-bridge/phone-bridge';
import { type Observable, catchError, defer, firstValueFrom, map, switchMap, throwError } from 'rxjs';
import type { OrderType } from './payment';

interface PrePaymentRequest {
  orderId: Id;
  /** The kind of build that pays: WeChat wants other parameters from a web page than from an app. */
  platform: BuildPlatform;
  orderType: OrderType;
  /** Yuan; what the choice of the payment method has left to pay. */
  money: string;
}

/** What a payment tells whoever has begun it. */
export interface WechatSheet {
  /** WeChat is about to ask for the money. False: the buyer has left meanwhile, and it stays closed. */
  opens(): boolean;
  /**
   * Whether WeChat has the money. It says so a moment after the user is back in the app, or never, as when that was through
   * the task switcher.
   */
  answers(isCharged: boolean): void;
}

/** Pays through WeChat. The base can only prepare a payment; the phone shell carries it out. */
@Injectable({ providedIn: 'root', useFactory: () => (isInShell() ? new WechatPayNative() : new WechatPay()) })
export class WechatPay extends ServerApis {
  /** Whether this build can. */
  readonly enabled: boolean = false;

  getPrePaymentParams(request: PrePaymentRequest): Observable<WechatPaymentParams> {
    return this.data<WechatPaymentParams>('POST', 'j', 'payment/getPrePaymentParams', request).pipe(map(required));
  }

  /** Resolves once the user is back in the app, whatever became of the payment. */
  async makePayment(_orderId: Id, _money: string, _orderType: OrderType, _sheet: WechatSheet): Promise<string> {
    throw new Error('WechatPay.makePayment: Not available.');
  }

  async isWechatInstalled(): Promise<boolean> {
    return false;
  }
}

@Injectable()
export class WechatPayNative extends WechatPay {
  override readonly enabled = true;
  private readonly platform = inject(Platform);

  override async makePayment(orderId: Id, money: string, orderType: OrderType, sheet: WechatSheet): Promise<string> {
    if (!(await this.isWechatInstalled())) throw new Error('WechatPayNative.makePayment: wechat not installed!');
    const request = { orderId, platform: BuildPlatform.NativeShell, orderType, money };
    const params = await firstValueFrom(this.getPrePaymentParams(request));
    if (!sheet.opens()) throw new Error('WechatPayNative.makePayment: the buyer has left');
    const backInApp = firstValueFrom(this.platform.pause.pipe(switchMap(() => this.platform.resume)));
    this.makePaymentRequest(params).subscribe({
      next: () => sheet.answers(true),
      error: (error) => {
        console.warn('WechatPayNative.makePayment', error);
        sheet.answers(false);
      },
    });
    await backInApp;
    return 'resume';
  }

  override async isWechatInstalled(): Promise<boolean> {
    try {
      return await phoneBridge().wechat.isInstalled();
    } catch {
      return false;
    }
  }

  makePaymentRequest(params: WechatPaymentParams): Observable<string> {
    return defer(() => phoneBridge().wechat.sendPaymentRequest(params)).pipe(
      catchError(() => throwError(() => 'send payment request error')),
    );
  }
}
