import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { type Id, Refusal } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { onceShown } from '@core/navigation/once-shown';
import { pageOverlay } from '@core/overlays/loading-overlay';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AlipayPlugin } from '@core/payment/alipay-plugin';
import { StateService } from '@core/state/state.service';
import logoAlipay from '@icons/logo-alipay.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { Platform } from '@ionic/angular/platform';
import { AppSharedModule } from '@shared/app-shared.module';
import { type Observable, catchError, firstValueFrom, map, take } from 'rxjs';
import { registrationContext } from '../../campuses';
import type { RegistrationBasicInfo } from '../../components/clinic-slots/clinic-slots.component';
import { PaymentNoticeComponent } from '../../components/payment-notice/payment-notice.component';
import { isFlag } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { type HeldRegistration, HisGatewayServer } from '../../his-gateway.server';
import type { HisGatewayResult } from '../../his-records';
import { type UnsettledPayment, UnsettledPayments } from '../../unsettled-payments';

interface Params {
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

/** Pays for a registration: the hospital holds it, Alipay takes the money, the hospital settles it. */
@Component({
  selector: 'registration-payment-page',
  imports: [AppSharedModule, PaymentNoticeComponent],
  templateUrl: './registration-payment.page.html',
  styleUrl: './registration-payment.page.css',
})
export class RegistrationPaymentPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly stateService = inject(StateService);
  private readonly unsettledPayments = inject(UnsettledPayments);
  private readonly alipayPlugin = inject(AlipayPlugin);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly platform = inject(Platform);
  private readonly isProduction = inject(ENVIRONMENT).production;
  private readonly underLoading = underLoading();
  private readonly openOverlay = pageOverlay();
  private readonly tellFailure = tellFailure();
  private readonly onceShown = onceShown();

  private readonly params = this.appNavCtrl.getParams<Params>()!;
  /** The user may have turned to another campus when Alipay answers. */
  private readonly hospitalCode = registrationContext.HOSPITAL;
  private readonly place = { ...this.params, campus: this.hospitalCode };
  /** What is paid for. */
  readonly basicInfo = this.params.basicInfo;
  readonly name = this.params.hzxm;
  readonly logo = logoAlipay;
  model = 'alipay';
  isPaid = false;
  /** While Alipay comes up, or the hospital settles, a further tap would do the same once more. */
  private isBusy = false;
  /** The user has gone on to the registration. */
  private hasGoneOn = false;
  /** Alipay has an order for it, and has not told its outcome. A new receipt could be paid as well, this one only once. */
  private unanswered?: HeldRegistration;
  /** Neither a further tap nor the page opened again may pay once more. */
  private unsettled?: UnsettledPayment | null;

  /** Every way back from the paid registration leads where its arrow does, a swipe and the phone's key too. */
  ionViewWillEnter(): void {
    if (this.hasGoneOn) this.appNavCtrl.back('internet-hospital/registration-home');
  }

  async pay(): Promise<void> {
    if (this.isPaid || this.isBusy) return;
    this.unsettled ??= this.unsettledPayments.of(this.place);
    if (!this.unsettled) {
      const order = await this.underLoading(() => this.prepare());
      // Alipay may have been silent about an earlier payment, and report it only now.
      if (!order || this.isPaid || this.unsettled) return;
      this.unanswered = order.held;
      const tradeNo = await this.payWithAlipay(order.paystr);
      this.unanswered = undefined;
      if (!tradeNo || this.isPaid || this.unsettled) return;
      this.unsettled = { held: order.held, tradeNo };
      this.unsettledPayments.keep(this.place, this.unsettled);
    }
    await this.settle(this.unsettled);
  }

  /** Has the hospital hold the registration, and the platform write the order for Alipay. */
  private async prepare() {
    const held = this.unanswered ?? (await this.hold());
    if (!held) return undefined;

    const { phone } = this.stateService.getState(userDetailInfoState.stateName);
    const isTrial = !this.isProduction || isTestAccount(phone, settings.testAccountPhone);
    const write = this.registrationServer.payInterface(held.sjh, isTrial ? 0.01 : held.yfje, '挂号费用');
    const order = await firstValueFrom(write);
    if (!order?.biz_content) throw new Refusal({ msg: `支付失败：${order?.msg ?? ''}` });
    return { held, paystr: order.biz_content.paystr };
  }

  private hold(): Promise<HeldRegistration | undefined> {
    const { patid, hzxm, pbmxxh, zzlxid, yyxh } = this.params;
    const registration = { patid, hzxm, pbmxxh: pbmxxh || '-1', zzlxid, isynzh: 0, iszfjs: 1, yyxh } as const;
    return firstValueFrom(this.registrationServer.putGhys(registration, this.hospitalCode).pipe(map(paid)));
  }

  /** The number of the trade. Waits for as long as Alipay itself does not know; back in the app, the user may try again. */
  private async payWithAlipay(paystr: string): Promise<string | undefined> {
    this.isBusy = true;
    const back = this.platform.resume.pipe(take(1)).subscribe(() => (this.isBusy = false));
    try {
      const result = await firstValueFrom(this.alipayPlugin.payment(paystr));
      console.log('payment success result:', result);
      return result.alipay_trade_app_pay_response.trade_no;
    } catch (reason) {
      void this.toastUtils.showToast(`支付失败：${typeof reason === 'string' ? reason : ''}`);
      return undefined;
    } finally {
      back.unsubscribe();
      this.isBusy = false;
    }
  }

  private async settle({ held, tradeNo }: UnsettledPayment): Promise<void> {
    const { patid, hzxm, yyxh, isAppointment } = this.params;
    const { ghxh, sjh, zje, yfje } = held;
    const yqdm = this.hospitalCode;
    const payment = { patid, ghxh, sjh, zje, yfje, zffs: 1, iszfjs: 1, zfje: yfje, zflsh: tradeNo, yyxh } as const;
    this.isBusy = true;
    const closeOverlay = this.openOverlay();
    try {
      // Told also to a user who has left the page: the money is gone.
      const settling = this.registrationServer.putGhjs(payment, yqdm).pipe(
        map(paid),
        catchError((refusal) => this.settledBefore(ghxh, refusal)),
      );
      const settled = await firstValueFrom(settling);
      if (!settled) return;
      this.isPaid = true;
      this.unsettledPayments.forget(this.place);
      void this.toastUtils.showToast('支付成功');
      const registration = { patid, hzxm, ghxh: settled.ghxh, yqdm, backToHome: true };
      this.onceShown(() => (isAppointment ? this.appNavCtrl.pop() : this.goOn(registration)));
    } catch (error) {
      this.tellFailure(error);
    } finally {
      closeOverlay();
      this.isBusy = false;
    }
  }

  /** The hospital refuses to settle twice. An earlier try may have done it, and only its answer was lost. */
  private settledBefore(ghxh: Id, refusal: unknown): Observable<{ ghxh?: Id }> {
    if (!(refusal instanceof Refusal)) throw refusal;
    const { patid, hzxm } = this.params;
    return this.registrationServer.getMzjlghxh({ patid, hzxm, ghxh }, this.hospitalCode).pipe(
      map((answer) => {
        if (answer?.mzjzjls?.some(({ jsbz }) => isFlag(jsbz, 1))) return { ghxh };
        throw refusal;
      }),
    );
  }

  private goOn(registration: object): void {
    this.hasGoneOn = true;
    void this.appNavCtrl.push('internet-hospital/registration-detail', registration);
  }
}

const paid = <T extends HisGatewayResult>(answer: T | null) =>
  carriedOut(answer && { ...answer, message: `支付失败：${answer.message ?? ''}` });

/** Without such an account in the settings, nobody is it. */
export const isTestAccount = (phone: string | undefined, testPhone: string): boolean =>
  !!testPhone && !!phone && Number(phone) === Number(testPhone);
