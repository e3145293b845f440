import { Component, Input, type OnDestroy, type OnInit, inject } from '@angular/core';
import { type Id, RequestFailure } from '@core/http/server-reply';
import { RelativeInUseComponent } from '@core/login/relative-in-use.component';
import { ToastUtils } from '@core/overlays/toast-utils';
import wechat from '@theme/icons/wechat.svg';
import wallet from '@icons/wallet.svg';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { type Subscription, finalize, firstValueFrom } from 'rxjs';
import { toCents, toYuan } from './money';
import { OpenPayments } from './open-payments';
import { type OrderType, PaymentMethod, type PaymentRequest, PaymentResult, isPaid, outcomes } from './payment';
import { PaymentServerApis } from './payment.server';
import { WechatPay } from './wechat-pay';

const failureText = '请求错误，请确定支付信息';
/** How long somebody who goes back waits to hear what became of the payment, in milliseconds. */
const PATIENCE = 3000;

/**
 * The dialog in which an order is paid: from the account balance as far as it goes, the rest through WeChat. It closes
 * with `{ paymentResult }`.
 */
@Component({
  selector: 'payment-select-page',
  imports: [
    RelativeInUseComponent,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonItem,
    IonLabel,
    IonList,
    IonTitle,
    IonToolbar,
  ],
  templateUrl: './payment-select.page.html',
  styleUrl: './payment-select.page.css',
})
export class PaymentSelectPage implements OnInit, OnDestroy {
  readonly icons = { wechat, wallet };

  @Input({ required: true }) orderId!: Id;
  @Input({ required: true }) orderNo!: string;
  @Input({ required: true }) orderType!: OrderType;
  @Input({ required: true }) orderSum!: string;
  @Input() thing?: string;

  accountBalance = '0';
  /** What is left to pay after the balance. */
  splitAmount = '0';
  useAccountBalance = false;
  /** Stays true after a failure: the user has to leave the dialog and start again, so that nothing is paid twice. */
  isPaymentStarted = false;
  success = false;
  /** The balance has not come; nobody pays without knowing from where. */
  isBalanceMissing = false;
  isBalanceKnown = false;
  /** The user wants to go back and hears first what became of the payment. */
  isLeaving = false;
  orderStateSubscription?: Subscription;
  /** True as soon as the dialog starts to close, in whatever way: no payment may start after that. */
  private closed = false;
  /** What the server leaves to pay once it has taken its part from the balance. */
  private restToPay?: Promise<string>;
  private isTold = false;

  private readonly dialog = inject(IonModalToken);
  private readonly toastUtils = inject(ToastUtils);
  private readonly paymentServerApis = inject(PaymentServerApis);
  private readonly wechatPay = inject(WechatPay);
  private readonly openPayments = inject(OpenPayments);

  constructor() {
    this.dialog.addEventListener('willDismiss', () => (this.closed = true));
    // The phone's back key does what the button in the header does.
    this.dialog.canDismiss = async (_data, role) => {
      if (role !== 'backdrop') return true;
      void this.cancel();
      return false;
    };
  }

  ngOnInit() {
    void this.getAccountBalance();
  }

  ngOnDestroy() {
    this.orderStateSubscription?.unsubscribe();
  }

  /** A web page has no way to WeChat's payment, and the server must not begin with the balance's part of it. */
  get isUnpayable(): boolean {
    return Number(this.splitAmount) > 0 && !this.wechatPay.enabled;
  }

  get buttonText(): string {
    if (this.isLeaving) return '正在确认支付结果';
    if (!this.isPaymentStarted) return '确认支付';
    return this.isTold && !this.isOpen && !this.success ? '支付未成功' : '等待支付中';
  }

  async getAccountBalance() {
    this.isBalanceMissing = false;
    try {
      this.accountBalance = await firstValueFrom(this.paymentServerApis.getUserBalance());
    } catch (error) {
      console.warn('PaymentSelectPage.getAccountBalance', error);
      this.isBalanceMissing = true;
      return;
    }
    this.useAccountBalance ||= Number(this.accountBalance) > 0 || Number(this.orderSum) === 0;
    this.splitAmount = this.getSplitAmount(this.orderSum, this.accountBalance);
    this.isBalanceKnown = true;
  }

  /** What is left to pay of a sum once the balance has been used. */
  getSplitAmount(sum: string, balance: string): string {
    return String(toYuan(Math.max(0, toCents(sum) - toCents(balance))));
  }

  async pay() {
    // After "取消" the dialog takes a moment to go.
    if (this.closed || this.isPaymentStarted || !this.isBalanceKnown || this.isUnpayable) return;
    this.isPaymentStarted = true;
    const method = Number(this.splitAmount) > 0 ? PaymentMethod.Wechat : PaymentMethod.AccountBalance;
    this.restToPay = this.payFromBalance(method);
    try {
      const money = await this.restToPay;
      if (money === '0') this.successClose();
      else if (method !== PaymentMethod.Wechat) throw new Error('未选择支付方式');
      else if (!this.closed && !this.isLeaving) {
        await this.payByWechat(money);
        this.watchOrderState();
      }
    } catch (error) {
      console.error('PaymentSelectPage.pay', error);
      const maySoonBeKnown = this.isOpen && navigator.onLine;
      if (!this.closed && !maySoonBeKnown) this.tellFailure();
      if (this.isOpen) this.watchOrderState();
    }
  }

  /** Gives what is left to pay. */
  private async payFromBalance(method: PaymentMethod): Promise<string> {
    const { order, openPayments } = this;
    const payment = openPayments.begin(order);
    // The buyer may have gone back meanwhile, and begun anew.
    const forget = () => openPayments.of(order) === payment && openPayments.forget(order);
    openPayments.unanswered.add(payment);
    try {
      const money = await firstValueFrom(
        this.paymentServerApis.selectPaymentMethod(this.orderId, this.orderType, method),
      );
      if (money !== '0') forget();
      return money;
    } catch (error) {
      const { isRefused, isUnsent } = RequestFailure.of(error);
      if (isRefused || isUnsent) forget();
      throw error;
    } finally {
      openPayments.unanswered.delete(payment);
    }
  }

  private async payByWechat(money: string): Promise<void> {
    const { order, openPayments } = this;
    await this.wechatPay.makePayment(this.orderId, money, this.orderType, {
      opens: () => {
        if (this.closed || this.isLeaving) return false;
        openPayments.begin(order);
        return true;
      },
      answers: (isCharged) => openPayments.answer(order, isCharged),
    });
  }

  /** Goes back, and says what became of a payment that has begun where that is known in time. */
  async cancel() {
    if (!this.isPaymentStarted) this.close();
    if (this.closed || this.isLeaving) return;
    this.isLeaving = true;
    setTimeout(() => this.close(), PATIENCE);
    await this.restToPay!.catch(() => undefined);
    if (!this.isOpen) return this.close();
    this.watchOrderState();
  }

  successClose() {
    this.success = true;
    // What is heard after the dialog has gone, its opener does not know: the next payment has to look at the order.
    if (this.closed) return;
    this.openPayments.forget(this.order);
    this.close();
  }

  private get order(): PaymentRequest {
    const { orderId, orderNo, orderType, orderSum, thing } = this;
    return { orderId, orderNo, orderType, orderSum, thing };
  }

  /** The money may be gone, for all that is known here. */
  private get isOpen(): boolean {
    return !!this.openPayments.of(this.order);
  }

  private close() {
    if (this.closed) return;
    this.closed = true;
    void this.dialog.dismiss({ paymentResult: this.resultSoFar });
  }

  private get resultSoFar(): PaymentResult {
    if (this.success) return PaymentResult.Success;
    return this.isOpen ? PaymentResult.Unclear : PaymentResult.Failure;
  }

  private tellFailure() {
    const isCharged = this.openPayments.of(this.order)?.isCharged;
    if (!this.isTold) void this.toastUtils.showToast(isCharged ? outcomes[PaymentResult.Unclear] : failureText);
    this.isTold = true;
  }

  /** Whenever the watch ends without a payment, also because the dialog closes, the user is told. */
  private watchOrderState() {
    const isWatching = this.orderStateSubscription && !this.orderStateSubscription.closed;
    if (this.closed || isWatching) return;
    this.orderStateSubscription = this.paymentServerApis
      .observeOrderState(this.orderId, this.orderType)
      .pipe(finalize(() => this.endWatch()))
      .subscribe({
        next: ({ orderState }) => {
          if (isPaid(orderState)) this.successClose();
          // After a long watch one more look will do.
          else if (this.isLeaving && this.isTold) this.close();
        },
        error: (error) => console.warn('PaymentSelectPage.watchOrderState', error),
      });
  }

  private endWatch() {
    if (this.success) return;
    const isToldByOpener = this.isLeaving && this.isOpen;
    if (!isToldByOpener) this.tellFailure();
    if (this.isLeaving) this.close();
  }
}
