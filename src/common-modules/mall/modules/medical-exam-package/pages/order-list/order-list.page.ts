/*
 * Shows the user's examination orders and lets the unpaid ones be paid or cancelled. The list
 * loads on each entry, and `orderActions` works on that same list: it reloads it after a payment
 * and writes a new state into its rows after a cancellation.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrderState, OrderType } from '@core/payment/payment';
import arrowDown from '@icons/arrow-down.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { OrderCardComponent } from '../../../order/components/order-card.component';
import { examCount } from '../../../order/exam-texts';
import { orderActions } from '../../../order/order-actions';
import { stateDictionary } from '../../exam-order-states';
import { type ExamOrderRecord, MedicalExamPackageServerApis } from '../../medical-exam-package.server';

/** The user's appointments for examinations. */
@Component({
  selector: 'order-list-page',
  imports: [AppSharedModule, OrderCardComponent],
  templateUrl: './order-list.page.html',
})
export class ExamOrderListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);
  readonly arrowDown = arrowDown;
  readonly examCount = examCount;
  readonly states = stateDictionary;

  readonly orders = pagedList(() => this.server.myExamOrderList(), { end: 'first page' });
  /**
   * The third argument changes the row in place, so a cancelled order keeps its position until the
   * next load. `this.orders` has to be set up before this field, as it is handed over here.
   */
  readonly orderActions = orderActions(
    OrderType.HealthHouse,
    this.orders,
    (order: ExamOrderRecord, state) => (order.state = state),
  );

  ionViewWillEnter(): void {
    void this.orders.refresh();
  }

  isUnpaid({ state }: ExamOrderRecord): boolean {
    // The comparison is strict, so a state that came as text, such as "1", has to become a number
    // first.
    return Number(state) === OrderState.NotPaid;
  }

  navToMedicalExamOrderDetail(orderId: Id): void {
    void this.appNavCtrl.push('mall/medical-exam-package/order-detail', { orderId });
  }
}
