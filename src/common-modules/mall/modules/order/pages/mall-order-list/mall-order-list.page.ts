/*
 * Lists mall orders page by page under a filter, which can be preset by the page that opens this
 * one. Each entry refreshes the list; paying or cancelling changes the listed order in place
 * through the callback given to the order actions. The template is shared with the health house
 * list, while the cards here get their state text from the server and their look from the state
 * number.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrderState, OrderType } from '@core/payment/payment';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { ShownState } from '@theme/state-look';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { type ExamSummary, OrderCardComponent } from '../../components/order-card.component';
import { appointmentText } from '../../exam-texts';
import { MallOrderFilter } from '../../mall-order-filter';
import { orderActions } from '../../order-actions';
import { shownOrderStates } from '../../order-states';
import { type MallOrder, OrderServerApis } from '../../order.server';

@Component({
  selector: 'mall-order-list-page',
  imports: [AppSharedModule, OrderCardComponent],
  templateUrl: '../order-list.page.html',
  styleUrl: './mall-order-list.page.css',
})
export class MallOrderListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(OrderServerApis);

  readonly haveNumbers = true;
  readonly states = [
    { label: '全部订单', value: MallOrderFilter.All },
    { label: '待付款', value: MallOrderFilter.ToBePaid },
    { label: '待发货', value: MallOrderFilter.ToBeShipped },
    { label: '待收货', value: MallOrderFilter.Shipping },
    { label: '已完成', value: MallOrderFilter.Finished },
  ];
  /**
   * Has to be set before `orders`, which takes it as its first query. Without params, or with an
   * empty state, all orders are shown.
   */
  orderState = this.appNavCtrl.getParams<'mall/order/mall-order-list'>()?.state || MallOrderFilter.All;
  /**
   * The filter travels as `paramState` and has values of its own, apart from the state numbers
   * that the orders carry.
   */
  readonly orders = pagedList(
    (page, paramState: MallOrderFilter) => this.server.getMallOrderList({ paramState, ...page }),
    { query: this.orderState, idOf: ({ orderId }: MallOrder) => orderId },
  );
  /**
   * Both fields must change together: the number decides whether the order counts as unpaid and
   * how it looks, the text is what the user reads.
   */
  readonly orderActions = orderActions(OrderType.Shop, this.orders, (order: MallOrder, state) => {
    Object.assign(order, { stateIntValue: state, state: shownOrderStates[state].text });
  });

  ionViewWillEnter(): void {
    void this.orders.refresh();
  }

  /** What is examined, and when and where. */
  examOf(order: MallOrder): ExamSummary | undefined {
    // Undefined for anything but an examination package. A missing list counts as empty, so three
    // basic projects and no customized list give 共3项体检内容.
    const { categoryType, baseExamProjectList, customizedExamProjectList, address } = order;
    if (Number(categoryType) !== StoreCommodityCatalogueType.ExamPackage) return undefined;
    const count = (baseExamProjectList?.length ?? 0) + (customizedExamProjectList?.length ?? 0);
    const time = appointmentText(order);
    // A missing address becomes an empty second line, so `lines` has two entries either way.
    return { count: `共${count}项体检内容`, time, address, lines: [time, address ?? ''] };
  }

  isUnpaid({ stateIntValue }: MallOrder): boolean {
    return Number(stateIntValue) === OrderState.NotPaid;
  }

  stateOf({ state, stateIntValue }: MallOrder): ShownState {
    // A state number without an entry loses only its look; the server's text is still shown.
    return { text: state, look: shownOrderStates[stateIntValue]?.look };
  }

  /**
   * The type must go along, since the detail page takes an order without one for a health house
   * order.
   */
  open({ orderId }: MallOrder): void {
    void this.appNavCtrl.push('mall/order/order-detail', { orderId, orderType: OrderType.Shop });
  }
}
