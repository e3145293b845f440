/*
 * Plays the last step of an appointment against made-up prices, vouchers and order replies, and
 * checks the total on the screen, the messages, the requests and the pages opened. `open` builds
 * the stage for each case: it takes the prices that the server will name one after the other, and
 * whatever differs from the usual voucher, order reply or form. The package starts at 299.9 and
 * the voucher is worth 50, so most totals are 299.9 without it and 249.9 with it.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PaymentResult } from '@core/payment/payment';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ExamOrderForm } from '../../package-order-params';
import { CreatePackageOrderPage } from './create-package-order.page';

describe('the order of an appointment', () => {
  const params = {
    packageDetail: { name: '基础体检套餐', packageCommodityId: 9 },
    basePackages: [{ categoryName: '一般检查', examinationList: [{ id: 1, storeCommodityDetailId: 11 }] }],
    customPackages: [{ examinationProjectId: 7, storeCommodityDetailId: 8907 }],
    orderDate: '2027-01-10',
    orderHospital: { hospitalId: 601, hospitalName: '中心医院' },
    orderPrice: 299.9,
  };
  const voucher = { userMemberBenefitsId: 5, faceValue: 50, minConsumption: 200 };
  const usable = { code: 0, list: [{ ...voucher, effectiveFlag: 1 }] };
  // The payment fails here, and yet the order stands: the page must keep its id and lead to its
  // details.
  const openDialog = vi.fn(async () => ({ paymentResult: PaymentResult.Failure }));

  // The blanks around the name must be gone from the request, and the small x at the end of the
  // number must pass the check.
  const person = { userName: ' 吴秀兰 ', phone: '13800001002', idCard: '11010519491231002x' };
  const placed: unknown = { code: 0, orderId: '71', orderNo: 'A71', money: 260 };

  // Each price request takes the next entry of `prices`, so the list needs one for every tap that
  // gets as far as the price check. An empty list suits tests that never get there.
  const open = (
    prices: number[],
    { faceValue = 50, reply = placed, filledIn = {}, vouchers = usable as unknown } = {},
  ) =>
    setStage(CreatePackageOrderPage, {
      params: { ...params, orderForm: Object.assign(new ExamOrderForm(), filledIn) },
      replies: {
        'storeCommodityDetail/getPriceByStoreCommodityDetailId': () => ({ totalPrice: prices.shift() }),
        'storeOrder/createOrder': reply,
        'userMemberBenefits/voucherList': vouchers,
      },
      answers: { 'mall/coupon-select': { ...voucher, faceValue } },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });

  it('has nobody pay another sum than they have read, and is made once', async () => {
    const stage = open([310, 310], { filledIn: person });
    expect(stage.text).toMatch(/中心医院.*2027-01-10 星期日.*合计：¥299.9/);
    await stage.tap('抵用券');
    expect(stage.text).toMatch(/-¥50.*合计：¥249.9/);
    await stage.tap('确认支付');
    // The server names 310 where 299.9 was read, so the first tap orders nothing and shows 310 -
    // 50 = 260. The second tap finds 310 again and goes on.
    expect([stage.told, stage.sent('storeOrder/createOrder')]).toEqual([['体检价格有变化，请核对后再支付'], []]);
    expect(stage.text).toContain('合计：¥260');

    await stage.tap('确认支付');
    // The order has its id by now, so this tap asks for no price, places nothing and only opens
    // the details again.
    await stage.tap('确认支付');
    expect(openDialog.mock.calls).toMatchObject([[{}, { orderId: 71, orderSum: '260' }]]);
    expect(stage.sent('storeOrder/createOrder')).toMatchObject([
      {
        userName: '吴秀兰',
        userMemberBenefitsId: 5,
        hospitalId: 601,
        storeOrderDetailList: [
          { storeCommodityDetailId: 11, examProjectId: 1, examProjectType: 1 },
          { storeCommodityDetailId: 8907, examProjectId: 7, examProjectType: 2 },
        ],
      },
    ]);
    const detail = { orderId: '71', backUrl: 'mall/medical-exam-package/package-detail' };
    expect(stage.opened.at(-1)).toEqual(['mall/medical-exam-package/order-detail', detail]);
  });

  const refusal = { code: -1, msg: '该抵用券已使用或已失效' };

  // The refusal reads the same in all four cases. What decides is the voucher list that is fetched
  // after it: the voucher goes if its flag is 0 or it is missing, and stays if it is still
  // effective or the list cannot be had.
  it.each<[string, unknown, unknown, string]>([
    ['one that is used up', refusal, [{ ...voucher, effectiveFlag: 0 }], '合计：¥299.9'],
    ['one that is not listed any more', refusal, [], '合计：¥299.9'],
    ['none for any other refusal', refusal, usable.list, '合计：¥249.9'],
    ['none where nobody knows', refusal, throwError(() => new RequestFailure()), '合计：¥249.9'],
  ])('takes off %s', async (_title, reply, list, total) => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // Rows are wrapped into a reply; the failing observable is passed on as it is.
    const vouchers = list instanceof Array ? { code: 0, list } : list;
    const stage = open([299.9, 299.9], { filledIn: person, reply, vouchers });
    await stage.tap('抵用券');
    await stage.tap('确认支付');
    expect(stage.text).toContain(total);
  });

  it('keeps the voucher for whoever comes back with another day, as long as it fits, and takes it off at a tap', async () => {
    const filledIn = { ...person, orderCoupon: voucher };
    const stage = open([], { filledIn });
    await stage.settle();
    // The page asks on opening, before any tap, and names the items of the package first, then
    // those chosen beside it.
    expect(stage.sent('userMemberBenefits/voucherList')).toEqual([{ storeCommodityDetailIds: '11,8907' }]);
    expect(stage.text).toContain('合计：¥249.9');
    await stage.tap('不使用抵用券');
    expect(stage.text).toMatch(/抵用券 ?请选择.*合计：¥299.9/);

    // The testing module cannot be configured again once it is in use, so the second stage needs a
    // fresh one. `filledIn` still holds the voucher, since only the form of the first stage has
    // lost it.
    TestBed.resetTestingModule();
    // A successful answer without a list means that there are no vouchers, unlike a failed
    // request, which would leave the voucher in place.
    const later = open([], { filledIn, vouchers: { code: 0 } });
    await later.settle();
    expect(later.told).toEqual(['所选抵用券不能用于本次体检，已取消使用，请核对金额']);
    expect(later.text).toContain('合计：¥299.9');
  });

  // 29990 - 50000 cents would be below zero, so the total stops at 0.
  it('comes to nothing at worst, whatever a voucher is worth', async () => {
    const stage = open([], { faceValue: 500 });
    await stage.tap('抵用券');
    expect(stage.text).toContain('合计：¥0');
  });

  // In both cases the server has answered for certain, so the page stays open and nobody is sent
  // to look for an order.
  it.each<[string, unknown]>([
    ['预约失败', { code: -1 }],
    ['服务器出错啦~', throwError(() => new RequestFailure())],
  ])('says "%s" only of what has happened', async (told, reply) => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const stage = open([299.9], { filledIn: person, reply });
    await stage.tap('确认支付');
    expect([stage.told, stage.opened]).toEqual([[told], []]);
  });

  it('leads to the appointments when no answer says whether it was made', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // Status 0 means that no response came, so the order may exist. The list of appointments is
    // where that can be seen.
    const reply = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    const stage = open([299.9], { filledIn: person, reply });
    await stage.tap('确认支付');
    expect(stage.told).toEqual([expect.stringContaining('请先查看')]);
    expect(stage.opened).toEqual([['mall/medical-exam-package/order-list']]);
  });

  it('asks for the person in the order of the form', async () => {
    const stage = open([]);
    // The fields add up from round to round: nothing, then a name, then a phone with a number
    // whose last character is wrong. Each round gets one step further down the form.
    for (const field of [{}, { userName: '吴秀兰' }, { phone: '13800001002', idCard: '110105194912310021' }]) {
      Object.assign(stage.page.orderForm, field);
      await stage.tap('确认支付');
    }
    expect(stage.told).toEqual(['请输入预约人姓名', '请输入预约人手机号', '请输入正确的身份证号']);
    expect(stage.requests).toEqual([]);
  });
});
