/*
 * Shows the price of an appointment less its voucher, checks the form, and places and pays the
 * order. A tap on pay passes the form checks, then a fresh look at the price, then the order
 * itself, and ends at the order's details. The price, the voucher and the order id are shared
 * state: a changed price or a refused order has the voucher checked again, and an order id, once
 * set, keeps further taps from ordering. The voucher lives in the form that came with the
 * parameters, while the price is a copy of the page's own.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { toCents, toYuan } from '@core/payment/money';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import { IdCardUtils } from '@core/person/id-card-utils';
import calendar from '@icons/calendar-outline.svg';
import location from '@icons/location-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { MemberBenefitsServerApis } from '../../../../member-benefits.server';
import type { VoucherSelection } from '../../../../vouchers';
import { detailIds, itemsIn } from '../../../medical-exam-package/exam-items';
import { MedicalExamPackageServerApis } from '../../../medical-exam-package/medical-exam-package.server';
import { weekDayText } from '../../../medical-exam-package/week-day';
import { type ExamOrderRequest, OrderServerApis, type StoreOrderDetailItem } from '../../order.server';

/** The last step of an appointment: who is examined, and what is paid. */
@Component({
  selector: 'create-package-order-page',
  imports: [AppSharedModule],
  templateUrl: './create-package-order.page.html',
})
export class CreatePackageOrderPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly packages = inject(MedicalExamPackageServerApis);
  private readonly orders = inject(OrderServerApis);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly benefits = inject(MemberBenefitsServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();
  private readonly orderAndPay = orderAndPay();
  readonly icons = { calendar, location };

  /**
   * The page cannot work without parameters. The fields below read them while they are
   * initialised, so this one has to stay above them.
   */
  readonly params = this.appNavCtrl.getParams<'mall/order/create-package-order'>()!;
  readonly orderWeek = weekDayText(this.params.orderDate);
  /** Yuan. */
  orderPrice = this.params.orderPrice;

  /**
   * `as const` keeps the values as 1 and 2 rather than any number, which is what the form's
   * `getMethod` accepts.
   */
  readonly methodTypes = [
    { label: '自取报告', value: 1 },
    { label: '电子报告', value: 2 },
  ] as const;
  /**
   * The very object from the parameters, not a copy: what is typed here, and the voucher too, is
   * written into `params.orderForm`.
   */
  readonly orderForm = this.params.orderForm;

  /**
   * Kept apart from the items chosen beside the package, because the request marks the two kinds
   * differently.
   */
  private readonly baseItems = itemsIn(this.params.basePackages);
  /**
   * The price, the choice of a voucher and the check of it all use these ids, so that they speak
   * of the same items.
   */
  private readonly itemIds = detailIds([...this.baseItems, ...this.params.customPackages]);
  /** The order stands. Another tap may show it, and orders nothing. */
  private orderId?: Id;

  constructor() {
    // Whoever has gone back for another day may have changed the items, too.
    void this.checkVoucher();
  }

  /** Yuan. */
  get toPay(): number {
    // Counted in whole cents to avoid rounding errors: 29990 - 5000 = 24990, which is 249.9 yuan.
    // Without a voucher nothing is taken off, and one worth more than the price brings the sum to
    // 0, not below.
    return toYuan(Math.max(0, toCents(this.orderPrice) - toCents(this.orderForm.orderCoupon?.faceValue)));
  }

  /**
   * Hands over the price before any voucher. Whoever comes back without choosing keeps the voucher
   * they had.
   */
  async navToCouponSelect(): Promise<void> {
    const { result } = await this.appNavCtrl.push('mall/coupon-select', {
      total: this.orderPrice,
      storeCommodityDetailIds: this.itemIds,
    });
    this.orderForm.orderCoupon = (await result) ?? this.orderForm.orderCoupon;
  }

  /** Takes off the form what the mall does not take off the price any more. */
  private async checkVoucher(): Promise<void> {
    // Remembered, because the user may choose another voucher or none while the list is loading.
    const { orderCoupon } = this.orderForm;
    if (!orderCoupon) return;
    const vouchers = await this.untilClosed(this.benefits.voucherList(this.itemIds));
    // An id may be a number in one place and a string in another, so 5 and "5" have to count as
    // the same.
    const isSame = (other: VoucherSelection) =>
      String(other.userMemberBenefitsId) === String(orderCoupon.userMemberBenefitsId);
    // The voucher stays if no list came, if the list still calls it effective, or if the form
    // holds another one by now. One that is missing from the list finds no flag and is taken off.
    if (!vouchers || vouchers.find(isSame)?.effectiveFlag || this.orderForm.orderCoupon !== orderCoupon) return;
    this.orderForm.orderCoupon = undefined;
    void this.toastUtils.showToast('所选抵用券不能用于本次体检，已取消使用，请核对金额');
  }

  async createOrder(): Promise<void> {
    const { userName, phone, idCard } = this.orderForm;
    const isPassed = this.formChecks.pass([
      [userName.trim(), '请输入预约人姓名'],
      [phone.trim(), '请输入预约人手机号'],
      [this.idCardUtils.isIdCard(idCard.trim()), '请输入正确的身份证号'],
    ]);
    if (!isPassed) return;
    // The right side runs only while there is no order. If the price has changed or the order
    // fails, the id stays undefined, and the next tap starts again with the price.
    this.orderId ??= (await this.isPriceStillRight()) ? await this.order() : undefined;
    if (!this.orderId) return;
    // Also reached when the order stands but was not paid.
    await this.appNavCtrl.push('mall/medical-exam-package/order-detail', {
      orderId: this.orderId,
      backUrl: 'mall/medical-exam-package/package-detail',
    });
  }

  /** Prices change while a form is filled in. Nobody pays a sum that they have not read. */
  private async isPriceStillRight(): Promise<boolean> {
    const look = () => this.packages.getPriceByStoreCommodityDetailId(this.itemIds);
    // Undefined means that no price could be had. Then nothing is ordered, and the shown price
    // stays.
    const price = await this.underLoading(look, { onlyReads: true });
    if (price === undefined) return false;
    // Compared before the new price replaces the old one, and in cents, so that "299.90" equals
    // 299.9. After 299.9 has become 310, this tap is refused, and the next one passes if the price
    // is still 310.
    const isSame = toCents(price) === toCents(this.orderPrice);
    this.orderPrice = price;
    // Not waited for: the message about the price need not wait for the voucher list.
    if (!isSame) void this.checkVoucher();
    return this.formChecks.pass([[isSame, '体检价格有变化，请核对后再支付']]);
  }

  private async order(): Promise<Id | undefined> {
    // Built once, so that what is sent and what describes the sale below are the same, even if the
    // form changes meanwhile.
    const request = this.request();
    // Nothing is sent until `orderAndPay` calls this.
    const place = () => this.orders.createHealthHouseOrder(request);
    const sale = {
      orderType: OrderType.HealthHouse,
      // For another person, it is another one. The number's last letter may be typed as a small one.
      thing: `${request.packageId} ${request.idCard.toUpperCase()}`,
      // A voucher that a former order holds may have been taken off since.
      content: { ...request, userMemberBenefitsId: undefined },
      refused: '预约失败',
    };
    const { outcome, orderId } = await this.orderAndPay(place, sale);
    // The voucher may be why. An order that may have been made has it rightly.
    if (outcome === 'refused') void this.checkVoucher();
    if (outcome === 'unanswered') void this.appNavCtrl.push('mall/medical-exam-package/order-list');
    // The id of an earlier order is not kept as this page's own, so the next tap checks the price
    // and tries again.
    return outcome === 'earlier' ? undefined : orderId;
  }

  private request(): ExamOrderRequest {
    const { packageDetail, customPackages, orderDate, orderHospital } = this.params;
    // The voucher is taken out because only its id belongs in the request. Whatever remains in
    // `form` is sent as it is, so a field added to `ExamOrderForm` goes to the server too.
    const { userName, phone, idCard, orderCoupon, ...form } = this.orderForm;
    const userMemberBenefitsId = orderCoupon?.userMemberBenefitsId;
    // Without a voucher, the key for it is left out altogether. The texts are trimmed just as in
    // the form checks, so what was checked is what is sent.
    return {
      payMethod: 1,
      storeCommodityCatalogueType: StoreCommodityCatalogueType.ExamPackage,
      storeOrderDetailList: [
        ...this.baseItems.map((item) => ordered(item.storeCommodityDetailId!, item.id, 1)),
        ...customPackages.map((item) => ordered(item.storeCommodityDetailId!, item.examinationProjectId, 2)),
      ],
      packageId: packageDetail.packageCommodityId,
      packageName: packageDetail.name,
      appointmentTime: orderDate,
      hospitalId: orderHospital.hospitalId,
      ...form,
      userName: userName.trim(),
      phone: phone.trim(),
      idCard: idCard.trim(),
      ...(userMemberBenefitsId && { userMemberBenefitsId }),
    };
  }
}

/**
 * Type 1 marks an item of the package and 2 one chosen beside it: `ordered(8907, 7, 2)` is
 * examination 7, bought once as detail 8907. `satisfies` checks the shape against the request's
 * type while the literal values stay exact.
 */
const ordered = (storeCommodityDetailId: Id, examProjectId: Id | undefined, examProjectType: 1 | 2) =>
  ({ quantity: 1, storeCommodityDetailId, examProjectId, examProjectType }) satisfies StoreOrderDetailItem;
