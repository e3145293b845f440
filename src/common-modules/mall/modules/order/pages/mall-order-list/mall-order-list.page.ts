import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrderState, OrderType } from '@core/payment/payment';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { ShownState } from '@theme/state-look';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { ExamSummaryComponent } from '../../components/exam-summary.component';
import { OrderCardComponent } from '../../components/order-card.component';
import { appointmentText } from '../../exam-texts';
import { MallOrderFilter } from '../../mall-order-filter';
import { orderActions } from '../../order-actions';
import { shownOrderStates } from '../../order-states';
import { type MallOrder, OrderServerApis } from '../../order.server';

@Component({
  selector: 'mall-order-list-page',
  imports: [AppSharedModule, ExamSummaryComponent, OrderCardComponent],
  templateUrl: './mall-order-list.page.html',
  styleUrl: './mall-order-list.page.css',
})
export class MallOrderListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(OrderServerApis);
  readonly appointmentText = appointmentText;

  readonly states = [
    { label: '全部订单', state: MallOrderFilter.All },
    { label: '待付款', state: MallOrderFilter.ToBePaid },
    { label: '待发货', state: MallOrderFilter.ToBeShipped },
    { label: '待收货', state: MallOrderFilter.Shipping },
    { label: '已完成', state: MallOrderFilter.Finished },
  ];
  orderState = this.appNavCtrl.getParams<{ state?: MallOrderFilter }>()?.state || MallOrderFilter.All;
  readonly orders = pagedList(
    (page, paramState: MallOrderFilter) => this.server.getMallOrderList({ paramState, ...page }),
    { query: this.orderState },
  );
  readonly orderActions = orderActions(OrderType.Shop, () => this.orders.renew());

  ionViewWillEnter(): void {
    void this.orders.refresh();
  }

  isExamination({ categoryType }: MallOrder): boolean {
    return Number(categoryType) === StoreCommodityCatalogueType.ExamPackage;
  }

  examCount({ baseExamProjectList, customizedExamProjectList }: MallOrder): number {
    return (baseExamProjectList?.length ?? 0) + (customizedExamProjectList?.length ?? 0);
  }

  isUnpaid({ stateIntValue }: MallOrder): boolean {
    return Number(stateIntValue) === OrderState.NotPaid;
  }

  stateOf({ state, stateIntValue }: MallOrder): ShownState {
    return { text: state, look: shownOrderStates[stateIntValue]?.look };
  }

  open({ orderId }: MallOrder): void {
    void this.appNavCtrl.push('mall/order/order-detail', { orderId, orderType: OrderType.Shop });
  }
}
