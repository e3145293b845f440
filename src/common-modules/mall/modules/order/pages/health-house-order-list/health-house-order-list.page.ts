/*
 * Lists health house orders page by page, narrowed to one state if the user picks one, and opens
 * the detail page for a tapped order. Each entry refreshes the list, and what the order actions do
 * to an order is written into the listed object itself. The template is shared with the mall order
 * list, so a member that the template reads has to exist under the same name in both classes.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrderState, OrderType } from '@core/payment/payment';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { type ExamSummary, OrderCardComponent, type OrderMark } from '../../components/order-card.component';
import { examCount } from '../../exam-texts';
import { orderActions } from '../../order-actions';
import { OrderServerApis, type StoreOrder } from '../../order.server';

/** Of every state. The server is not told any then. */
const ALL = 0;

/** The other states have none. */
const marks: Partial<Record<OrderState, OrderMark>> = {
  [OrderState.NotPaid]: { text: '待付款', look: 'hue-rose' },
  [OrderState.Canceled]: { text: '已取消', look: 'over' },
  [OrderState.Finished]: { text: '已完成', look: 'hue-green' },
  [OrderState.Refunded]: { text: '已退款', look: 'hue-green' },
};

/** Orders of the health house: memberships, vouchers and examinations. */
@Component({
  selector: 'health-house-order-list-page',
  imports: [AppSharedModule, OrderCardComponent],
  templateUrl: '../order-list.page.html',
})
export class HealthHouseOrderListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(OrderServerApis);

  readonly haveNumbers = false;
  readonly states = [
    { label: '全部订单', value: ALL },
    { label: '待付款', value: OrderState.NotPaid },
    { label: '已完成', value: OrderState.Finished },
    { label: '已取消', value: OrderState.Canceled },
  ];
  orderState: number = ALL;
  /**
   * ALL is 0 and so falsy: the request then carries the page alone, while any other state is added
   * to it as `state`.
   */
  readonly orders = pagedList(
    (page, state: number) => this.server.getHealthHouseOrderList(state ? { ...page, state } : page),
    { query: ALL, idOf: ({ orderId }: StoreOrder) => orderId },
  );
  /**
   * Writing the new state into the listed order is enough, because both the mark and the unpaid
   * check read `state` afresh.
   */
  readonly orderActions = orderActions(
    OrderType.HealthHouse,
    this.orders,
    (order: StoreOrder, state) => (order.state = state),
  );

  ionViewWillEnter(): void {
    void this.orders.refresh();
  }

  /**
   * Undefined for a state without an entry in `marks`, so such an order carries no mark.
   */
  stateOf({ state }: StoreOrder): OrderMark | undefined {
    return marks[state];
  }

  examOf(order: StoreOrder): ExamSummary {
    return { count: examCount(order) };
  }

  /**
   * The conversion lets a state that arrives as text match the numeric enum too.
   */
  isUnpaid({ state }: StoreOrder): boolean {
    return Number(state) === OrderState.NotPaid;
  }

  open({ orderId }: StoreOrder): void {
    void this.appNavCtrl.push('mall/order/order-detail', { orderId, orderType: OrderType.HealthHouse });
  }
}
