/*
 * Shows one examination order: its state, the facts about the person examined, and the way to its
 * items. The order id comes from the page's parameters, and the order is loaded anew at each
 * entry. The loaded order is shared with `orderActions`, so both work on the same data. From here
 * the user goes on to the list of items, or back by `navBack`, which also serves the handler
 * registered with `wayBack`.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { toCents } from '@core/payment/money';
import { OrderState, OrderType } from '@core/payment/payment';
import location from '@icons/location-outline.svg';
import receipt from '@icons/receipt-outline.svg';
import time from '@icons/time-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { examCount } from '../../../order/exam-texts';
import { orderActions } from '../../../order/order-actions';
import { stateDictionary } from '../../exam-order-states';
import type { ExamItemCategory } from '../../exam-items';
import { type ExamOrderDetail, MedicalExamPackageServerApis } from '../../medical-exam-package.server';

export interface ExamOrderDetailParams {
  orderId: Id;
  /** Where the way back leads, past the pages on which the order was made. */
  backUrl?: string;
}

/**
 * Keyed by `getMethod`; a missing or unknown method finds no text, and its row then has an
 * undefined value.
 */
const reportMethods: Record<number, string> = {
  1: '自取报告',
  2: '电子报告（关注青梧附属澜汀院健康管理中心查询）',
};

/** An appointment for an examination. */
@Component({
  selector: 'order-detail-page',
  imports: [AppSharedModule],
  templateUrl: './exam-order-detail.page.html',
})
export class ExamOrderDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);
  /**
   * The assertion rests on the route's guard, which names `orderId`.
   */
  private readonly params = this.appNavCtrl.getParams<'mall/medical-exam-package/order-detail'>()!;
  readonly icons = { location, receipt, time };
  readonly examCount = examCount;
  readonly states = stateDictionary;

  readonly medicalExamOrderDetail = loaded(() => this.server.examOrderDetail(this.params.orderId), {
    mayBeClosed: true,
    refused: '获取数据失败',
  });
  /**
   * Has to stay below `medicalExamOrderDetail`, which must exist when it is passed in.
   */
  readonly orderActions = orderActions(OrderType.HealthHouse, this.medicalExamOrderDetail);

  constructor() {
    wayBack(() => this.navBack());
  }

  ionViewWillEnter(): void {
    // Loads without asking whether an order is there already, so a state that has changed while
    // another page lay above shows on return.
    void this.medicalExamOrderDetail.refresh();
  }

  isUnpaid({ state }: ExamOrderDetail): boolean {
    // Converted first, because the strict comparison would fail for a state that arrives as text.
    return Number(state) === OrderState.NotPaid;
  }

  factsOf(order: ExamOrderDetail): Facts {
    const { name, phone, idCard, marriageFlag, faceValue, invitationCode, getMethod } = order;
    // The rows for the voucher and the invitation code shrink to a falsy entry where they do not
    // apply: a voucher needs a value above zero, a code must not be empty. The other rows stay
    // even when their value is missing.
    return [
      ['姓名', name],
      ['手机号码', phone],
      ['证件类型', '身份证'],
      ['证件号码', idCard],
      ['婚否', marriageFlag ? '● 已婚　○ 未婚' : '○ 已婚　● 未婚'],
      toCents(faceValue) > 0 && ['抵用券', faceValue],
      invitationCode && ['邀请码', invitationCode],
      ['报告领取方式', reportMethods[Number(getMethod)]],
    ];
  }

  showDetail({ baseExamProjectList, customizedExamProjectList }: ExamOrderDetail): void {
    // The order of the two matters: the chosen items come last so that `pop` can take them off.
    const packageItems: ExamItemCategory[] = [
      { categoryName: '基础检查项目', examinationList: baseExamProjectList },
      { categoryName: '自选检查项目', examinationList: customizedExamProjectList },
    ];
    // Without chosen items, be the list null, missing or empty, only the basic category is passed
    // on. An empty basic list still keeps its heading.
    if (!customizedExamProjectList?.length) packageItems.pop();
    void this.appNavCtrl.push('mall/medical-exam-package/package-item', { packageItems });
  }

  navBack(): void {
    // With a `backUrl` the way leads straight to that page; without one, a single page is taken
    // off.
    const { backUrl } = this.params;
    if (backUrl) this.appNavCtrl.back(backUrl);
    else this.appNavCtrl.pop();
  }
}
