import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import { StoreCommodityCatalogueType } from '../../commodity-kinds';
import { OrderServerApis } from './order.server';

const refusals = {
  [StoreCommodityCatalogueType.VipMember]: '预约失败',
  [StoreCommodityCatalogueType.ExperienceVoucher]: '购买失败',
};

interface VipOrder {
  storeDetailId: Id;
  /** Asks for an invitation code with these words first. */
  promptMessage?: string;
  /**
   * What opens once it is paid, and where an order that is not, or may not be there, is found. Without one the user
   * stays.
   */
  successPath?: string;
  failurePath?: string;
}

/**
 * Sells one membership, or one experience voucher, on the page that shows it:
 *
 *     readonly createVipOrder = sellOne(StoreCommodityCatalogueType.VipMember);
 *
 *     <ion-button (click)="createVipOrder({ storeDetailId, successPath: 'mall/order/mall-order-list' })">
 */
export function sellOne(type: keyof typeof refusals): (order: VipOrder) => Promise<void> {
  const server = inject(OrderServerApis);
  const appNavCtrl = inject(AppNavController);
  const alertUtils = inject(AlertUtils);
  const toastUtils = inject(ToastUtils);
  const sell = orderAndPay();

  const createOrder = async ({ storeDetailId, successPath, failurePath }: VipOrder, invitationCode = '') => {
    const place = () =>
      server.createHealthHouseOrder({
        payMethod: 1,
        storeCommodityCatalogueType: type,
        storeOrderDetailList: [{ quantity: 1, storeCommodityDetailId: storeDetailId }],
        ...(invitationCode && { invitationCode }),
      });
    const sale = {
      orderType: OrderType.HealthHouse,
      // Goods and packages have ids of their own, which may be the same.
      thing: `detail ${storeDetailId}`,
      refused: refusals[type],
    };
    const { outcome } = await sell(place, sale);
    if (outcome === 'refused') return;
    const next = outcome === 'paid' || outcome === 'free' ? successPath : failurePath;
    if (next) await appNavCtrl.push(next);
  };

  const createPaymentPrompt = (order: VipOrder) => {
    const goOn = ({ invitationCode }: { invitationCode: string }) => {
      const isRight = /^(\d{5})?$/.test(invitationCode);
      if (isRight) void createOrder(order, invitationCode);
      else void toastUtils.showToast('请输入五位邀请码');
      return isRight;
    };
    return alertUtils.showAlert({
      header: '提示',
      message: order.promptMessage,
      // A field for numbers would hand over nothing for what is none, and lose the zeros at the beginning.
      inputs: [{ name: 'invitationCode', type: 'tel', placeholder: '五位邀请码' }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '继续购买', handler: goOn },
      ],
    });
  };

  return (order) => (order.promptMessage ? createPaymentPrompt(order) : createOrder(order));
}
