import { setStage } from '@core/testing/stage';
import { OrderFormPage } from './order-form.page';

async function stageWith(stock: number | string, addresses: Record<string, object | null> = {}) {
  const stage = setStage(OrderFormPage, {
    params: { id: 3 },
    answers: { 'points/address-list': 8 },
    replies: {
      'pointsGift/app/giftDetail': { giftId: 3, giftPoints: 200, stock },
      'userReceivingAddress/usedAddress': { address: { addressId: 7, address: '用于收货' } },
      'userReceivingAddress/addressDetail': () => ({ address: addresses['picked'] ?? null }),
      'pointsFlowRecord/app/confirmGiftOrder': { code: 0 },
    },
  });
  await stage.enter();
  return stage;
}

describe('OrderFormPage', () => {
  it.each([
    [5, '9', 5],
    [5, 2.7, 2],
    [5, 0, 1],
    [5, null, 1],
    ['1', 5, 1],
    [0, 3, 0],
  ])('of %s pieces, %s are %s', async (stock, typed, number) => {
    const { page } = await stageWith(stock);
    page.number = typed as number;
    page.limitNumber();
    expect([page.number, page.total]).toEqual([number, number * 200]);
  });

  it('sends the gift to the address that was picked, and to none that is gone', async () => {
    const addresses: Record<string, object | null> = {
      picked: { addressId: 8, areaName: '省-市-区', address: '一号' },
    };
    const stage = await stageWith(5, addresses);
    await stage.tap('用于收货');
    expect(stage.text).toContain('省-市-区一号');
    addresses['picked'] = null;
    await stage.leave();
    await stage.enter();
    expect(stage.text).toContain('用于收货');
    await stage.tap('确认兑换');
    expect(stage.sent('pointsFlowRecord/app/confirmGiftOrder')).toEqual([{ addressId: 7, giftId: 3, giftNum: 1 }]);
  });
});
