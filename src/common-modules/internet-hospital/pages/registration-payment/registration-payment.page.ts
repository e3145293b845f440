import { Component, DestroyRef, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { type Id, Refusal } from '@core/http/server-reply';
import { UserHasLeft } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AlipayPlugin, isSurelyUnpaid } from '@core/payment/alipay-plugin';
import { StateService } from '@core/state/state.service';
import logoAlipay from '@icons/logo-alipay.svg';
import wallet from '@icons/wallet.svg';
import { Platform } from '@ionic/angular/platform';
import { AppSharedModule } from '@shared/app-shared.module';
import { type Observable, catchError, firstValueFrom, map, of, take, tap } from 'rxjs';
import { registrationContext } from '../../campuses';
import type { RegistrationBasicInfo } from '../../components/clinic-slots/clinic-slots.component';
import { PaymentNoticeComponent } from '../../components/payment-notice/payment-notice.component';
import { isFlag } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { type HeldRegistration, HisGatewayServer } from '../../his-gateway.server';
import type { HisGatewayResult } from '../../his-records';
import { OVER, RegistrationDateUtils } from '../../registration-date-utils';
import { UnsettledPayments } from '../../unsettled-payments';

const PAID = '支付成功';
const UNCLEAR = '支付结果还未确认，请稍后再试';
const UNSETTLED = '已付款，医院还未确认，请再点一次';
const UNSETTLED_BEHIND = '已付款，医院还未确认，请在门诊首页继续';

export interface RegistrationPaymentParams {
  patid: Id;
  hzxm: string;
  /** Serial of the chosen hours. */
  pbmxxh?: Id;
  zzlxid?: Id;
  /** An appointment that is paid for. */
  yyxh?: Id;
  isAppointment?: boolean;
  basicInfo?: RegistrationBasicInfo;
}

interface AlipayOrder {
  held: HeldRegistration;
  /** Missing where there is nothing left to pay. */
  paystr?: string;
}

/** Pays for a registration: the hospital holds it, Alipay takes the money, the hospital settles it. */
@Component({
  selector: 'registration-payment-page',
  imports: [AppSharedModule, PaymentNoticeComponent],
  templateUrl: './registration-payment.page.html',
  styleUrl: './registration-payment.page.css',
})
export class RegistrationPaymentPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly stateService = inject(StateService);
  private readonly unsettledPayments = inject(UnsettledPayments);
  private readonly alipayPlugin = inject(AlipayPlugin);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly dateUtils = inject(RegistrationDateUtils);
  private readonly platform = inject(Platform);
  private readonly environment = inject(ENVIRONMENT);
  private readonly page = inject(DestroyRef);
  private readonly preparing = underLoading();
  /** By itself: an earlier payment may be reported while the next is being prepared. */
  private readonly settling = underLoading();
  private readonly tellFailure = tellFailure();

  private readonly params = this.appNavCtrl.getParams<'internet-hospital/registration-payment'>()!;
  /** The user may have turned to another campus when Alipay answers. */
  private readonly hospitalCode = registrationContext.HOSPITAL;
  private readonly place = { ...this.params, campus: this.hospitalCode };
  /** What is paid for. */
  readonly basicInfo = this.params.basicInfo;
  readonly name = this.params.hzxm;
  /** It stands without the payment; a registration does not, though it may be paid for at the hospital. */
  readonly isAppointment = this.params.isAppointment;
  readonly wallet = wallet;
  readonly logo = logoAlipay;
  model = 'alipay';
  /** A web page cannot open Alipay, and must not have the hospital hold a place for nothing. */
  readonly canPay = this.environment.platform.buildTarget === BuildPlatform.NativeShell;
  isPaid = false;
  /** Alipay has the money. Until the hospital has settled the registration, there is something left to do, but not to pay. */
  isCharged = !!this.unsettledPayments.of(this.place)?.tradeNo;
  readonly unsettledText = UNSETTLED;
  /** While Alipay comes up, a further tap would open it once more. */
  private isBusy = false;

  async pay(): Promise<void> {
    if (this.isPaid || this.isBusy) return;
    const unsettled = this.unsettledPayments.of(this.place);
    if (unsettled?.tradeNo) return this.settle(unsettled.held, unsettled.tradeNo);

    // Nothing is paid by this, and a registration that is held already takes no second place.
    const order = await this.preparing(() => this.prepare(unsettled?.held), { onlyReads: true });
    // Alipay may have been silent about an earlier payment, and have reported it only now.
    if (!order || this.isPaid || this.unsettledPayments.of(this.place)?.tradeNo) return;
    if (!order.paystr) {
      this.nothingIsLeftToPay();
      void this.toastUtils.showToast(PAID);
      return this.goOn(order.held.ghxh);
    }
    const tradeNo = await this.payWithAlipay(order.held, order.paystr);
    if (tradeNo && !this.isPaid) await this.settle(order.held, tradeNo);
  }

  /**
   * Has the hospital hold the registration, and the platform write the order for Alipay. What has come of an earlier
   * payment may be open: then the hospital is asked, and the same receipt is paid.
   */
  private async prepare(open?: HeldRegistration): Promise<AlipayOrder | undefined> {
    if (open && (await firstValueFrom(this.isSettled(open)))) return { held: open };
    if (this.dateUtils.isOver(this.basicInfo)) throw new Refusal({ msg: OVER });
    const held = open ?? (await this.hold());
    if (!held) return undefined;

    const { phone } = this.stateService.getState(userDetailInfoState.stateName);
    const isTrial = !this.environment.production || isTestAccount(phone, settings.testAccountPhone);
    const write = this.registrationServer.payInterface(held.sjh, isTrial ? 0.01 : held.yfje, '挂号费用');
    const order = await firstValueFrom(write);
    const reason = `${open ? '支付结果还未确认' : '支付失败'}：${order?.msg ?? ''}`;
    if (!order?.biz_content) throw new Refusal({ msg: reason });
    return { held, paystr: order.biz_content.paystr };
  }

  private hold(): Promise<HeldRegistration | undefined> {
    const { patid, hzxm, pbmxxh, zzlxid, yyxh } = this.params;
    const registration = { patid, hzxm, pbmxxh: pbmxxh || '-1', zzlxid, isynzh: 0, iszfjs: 1, yyxh } as const;
    return firstValueFrom(this.registrationServer.putGhys(registration, this.hospitalCode).pipe(map(paid)));
  }

  /** Gives the number of the trade. Waits while Alipay itself does not know; back in the app, the user may try again. */
  private async payWithAlipay(held: HeldRegistration, paystr: string): Promise<string | undefined> {
    this.unsettledPayments.begin(this.place, held);
    this.isBusy = true;
    const back = this.platform.resume.pipe(take(1)).subscribe(() => (this.isBusy = false));
    try {
      const result = await firstValueFrom(this.alipayPlugin.payment(paystr));
      console.log('payment success result:', result);
      const tradeNo = result.alipay_trade_app_pay_response?.trade_no;
      this.isCharged = !!tradeNo;
      if (tradeNo) this.unsettledPayments.paid(this.place, held, tradeNo);
      else void this.toastUtils.showToast(UNCLEAR);
      return tradeNo;
    } catch (reason) {
      if (isSurelyUnpaid(reason)) this.unsettledPayments.cameToNothing(this.place);
      const text = typeof reason === 'string' ? `支付失败：${reason}` : UNCLEAR;
      if (!this.isPaid) void this.toastUtils.showToast(text);
      return undefined;
    } finally {
      back.unsubscribe();
      this.isBusy = false;
    }
  }

  private async settle(held: HeldRegistration, tradeNo: string): Promise<void> {
    const settlement = this.settlement(held, tradeNo).pipe(
      tap({
        next: () => {
          this.nothingIsLeftToPay();
          // The money is gone: whoever has left the page must hear of it, too.
          if (this.page.destroyed) void this.toastUtils.showToast(PAID);
        },
        error: (failure) => this.page.destroyed && this.tellFailure(failure),
      }),
    );
    // A second try does no harm.
    const ghxh = await this.settling(() => settlement, { success: PAID, onlyReads: true });
    if (ghxh) this.goOn(ghxh);
  }

  /** Gives the number of the registration. */
  private settlement(held: HeldRegistration, tradeNo: string): Observable<Id> {
    const { patid, yyxh } = this.params;
    const { ghxh, sjh, zje, yfje } = held;
    const payment = { patid, ghxh, sjh, zje, yfje, zffs: 1, iszfjs: 1, zfje: yfje, zflsh: tradeNo, yyxh } as const;
    return this.registrationServer.putGhjs(payment, this.hospitalCode).pipe(
      map((answer) => paid(answer).ghxh ?? ghxh),
      // It may be done, now or by an earlier try, and only the answer was lost. The hospital refuses to do it twice.
      catchError((failure) =>
        this.isSettled(held).pipe(
          catchError(() => of(false)),
          map((isSettled) => {
            if (isSettled) return ghxh;
            if (failure instanceof UserHasLeft) throw failure;
            console.warn(failure);
            // Whatever the reason is, the money is gone.
            throw new Refusal({ msg: this.page.destroyed ? UNSETTLED_BEHIND : UNSETTLED });
          }),
        ),
      ),
    );
  }

  private isSettled({ ghxh }: HeldRegistration): Observable<boolean> {
    const { patid, hzxm } = this.params;
    return this.registrationServer
      .getMzjlghxh({ patid, hzxm, ghxh }, this.hospitalCode)
      .pipe(map((answer) => !!answer?.mzjzjls?.some(({ jsbz }) => isFlag(jsbz, 1))));
  }

  private nothingIsLeftToPay(): void {
    this.isPaid = true;
    this.unsettledPayments.forget(this.place);
  }

  private goOn(ghxh: Id): void {
    const { patid, hzxm } = this.params;
    const registration = { patid, hzxm, ghxh, yqdm: this.hospitalCode, backToHome: true };
    if (this.isAppointment) this.appNavCtrl.pop();
    else void this.appNavCtrl.push('internet-hospital/registration-detail', registration);
  }
}

const paid = <T extends HisGatewayResult>(answer: T | null) =>
  carriedOut(answer && { ...answer, message: `支付失败：${answer.message ?? ''}` });

/** Without such an account in the settings, nobody is it. */
export const isTestAccount = (phone: string | undefined, testPhone: string): boolean =>
  !!testPhone && !!phone && Number(phone) === Number(testPhone);
