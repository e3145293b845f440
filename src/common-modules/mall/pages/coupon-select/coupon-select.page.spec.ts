/*
 * Checks that usable vouchers stand before the others, and that a tap on an unusable one does not
 * close the page.
 */
import { setStage } from '@core/testing/stage';
import { CouponSelectPage } from './coupon-select.page';

it('The picker shows what can be used first, and answers with nothing else', async () => {
  const voucher = (faceValue: number, effectiveFlag: number, type = 4) => ({
    userMemberBenefitsId: faceValue,
    type,
    faceValue,
    minConsumption: 800,
    effectiveFlag,
  });
  // The flags 0, 1, 0, 1 turn 10, 20, 30, 40 into 20, 40, 10, 30. The last voucher has another
  // type and is offered all the same.
  const list = [voucher(10, 0), voucher(20, 1), voucher(30, 0), voucher(40, 1, 2)];
  const stage = setStage(CouponSelectPage, {
    params: { total: 900, storeCommodityDetailIds: '7,8' },
    replies: { 'userMemberBenefits/voucherList': { code: 0, list } },
  });
  await stage.enter();
  expect(stage.sent('userMemberBenefits/voucherList')).toEqual([{ storeCommodityDetailIds: '7,8' }]);
  expect(stage.text.match(/¥\d+(?= ?抵用券)/g)).toEqual(['¥20', '¥40', '¥10', '¥30']);
  await stage.tap('¥10');
  await stage.tap('¥40');
  // One answer for two taps: the button of ¥10 is disabled.
  expect(stage.closedWith).toEqual([{ userMemberBenefitsId: 40, faceValue: 40, minConsumption: 800 }]);
});
