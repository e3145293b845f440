/*
 * Creates and pays an order that rewards the author of one article. A typed amount is asked for in
 * an alert, checked by payCustomized and then handed to pay, which closes the page once the order
 * is paid. The author is loaded as soon as the page is created, and the build target fixes the
 * form of the order.
 */
import { Component, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type RewardOrder, RewardServer } from '@shared/rewards/reward.server';
import { map } from 'rxjs';

/**
 * The bound itself is allowed. The texts in customize name it as well and have to change with it.
 */
const mostYuan = 10_000;

/** Gives money to the author of an article. */
@Component({
  selector: 'reward-home-page',
  imports: [AppSharedModule],
  templateUrl: './reward-home.page.html',
  styleUrl: './reward-home.page.css',
})
export class RewardHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly rewardServer = inject(RewardServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly orderAndPay = orderAndPay();
  private readonly orderForm = orderFormOf(inject(ENVIRONMENT).platform.buildTarget);

  readonly articleId = this.appNavCtrl.getParams<'reward/reward-home'>()!.articleId;
  readonly author = loaded(
    () => this.rewardServer.getDoctorByArticle({ articleId: this.articleId }).pipe(map(({ data }) => data)),
    { failure: '' },
  );
  /** Yuan. */
  readonly amounts = [1, 2, 5, 10, 20, 50];

  constructor() {
    void this.author.refresh();
  }

  /**
   * A typed amount stays a string all the way into the order, so no conversion to a number can
   * alter it.
   */
  async pay(money: number | string): Promise<void> {
    const { articleId, orderForm } = this;
    const { outcome } = await this.orderAndPay(() => this.rewardServer.createOrder({ articleId, money, orderForm }), {
      orderType: OrderType.Reward,
      thing: articleId,
      content: String(money),
      orderSum: money,
    });
    // With another outcome the page stays open, and the reader can try again.
    if (outcome === 'paid') this.appNavCtrl.pop();
  }

  /**
   * The handler returns nothing, so Ionic closes the alert even when the amount is then refused;
   * the reader learns of it from a toast.
   */
  customize() {
    return this.alertUtils.showAlert({
      message: '请输入您想要赞赏的金额,最多小数点后保留两位 数额为 0.01 - 10000.00 ',
      inputs: [{ name: 'reward', type: 'number', placeholder: '输入0.01 - 10000' }],
      buttons: [
        { text: '关闭', role: 'cancel' },
        { text: '赞赏', handler: ({ reward }: { reward: string }) => void this.payCustomized(reward) },
      ],
    });
  }

  private payCustomized(money: string): Promise<void> {
    if (!money) return this.toastUtils.showToast('请输入您想要打赏的金额', 1800, 'bottom');
    // The pattern admits digits with at most two decimals, which shuts out signs, exponents and
    // '12.345'. The bounds then shut out '0.00' and '10000.01', which do fit the pattern.
    const isAmount = /^\d+(\.\d{1,2})?$/.test(money) && Number(money) > 0 && Number(money) <= mostYuan;
    return isAmount ? this.pay(money) : this.toastUtils.showToast('请按照要求输入正确的赞赏金额', 1800, 'bottom');
  }
}

/**
 * Build targets other than the native shell and WeChat share the last form.
 */
function orderFormOf(buildTarget: BuildPlatform): RewardOrder['orderForm'] {
  if (buildTarget === BuildPlatform.NativeShell) return 'app';
  return buildTarget === BuildPlatform.Wechat ? 'wechat' : '';
}
