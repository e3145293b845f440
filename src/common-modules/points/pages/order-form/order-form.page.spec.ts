/*
 * Drives the order form through its address and its quantity. The first test follows which address
 * the gift would go to as addresses are picked, added, deleted and lost, up to the order itself.
 * The second types amounts and compares the total with what the field then shows.
 */
import { TestBed } from '@angular/core/testing';
import { AppEvents } from '@core/events/app-events';
import { setStage } from '@core/testing/stage';
import { OrderFormPage } from './order-form.page';

it('sends the gift to the address that was picked, and to none that is gone', async () => {
  // Kept in an object because the reply below reads it at each request, so the test can take the
  // address away later. Address 8 is the picked one, 7 the one in use.
  const book: { picked: object | null } = { picked: { addressId: 8, areaName: '省-市-区', address: '一号' } };
  const stage = setStage(OrderFormPage, {
    params: { id: 3 },
    answers: { 'points/address-list': 8 },
    replies: {
      'pointsGift/app/giftDetail': { giftId: 3, giftPoints: 200, stock: 5 },
      'userReceivingAddress/usedAddress': { address: { addressId: 7, address: '用于收货' } },
      'userReceivingAddress/addressDetail': () => ({ address: book.picked }),
      'pointsFlowRecord/app/confirmGiftOrder': { code: 0 },
    },
  });
  await stage.enter();
  await stage.tap('用于收货');
  expect(stage.text).toContain('省-市-区一号');

  // Whoever adds an address after the choice wants the gift there.
  const events = TestBed.inject(AppEvents);
  // An event without `deleted` means an address was added: the pick of 8 is dropped and 7 shows
  // again.
  events.publish('address:operating', {});
  await stage.enter();
  expect(stage.text).toContain('用于收货');

  // The server still finds an address that the user has deleted.
  await stage.tap('用于收货');
  // Deleting 9 leaves the pick of 8 alone. Deleting '8' drops it, although the id comes as text
  // here and was picked as a number.
  for (const [deleted, shown] of [
    [9, '省-市-区一号'],
    ['8', '用于收货'],
  ] as const) {
    events.publish('address:operating', { deleted });
    await stage.enter();
    expect(stage.text).toContain(shown);
  }

  await stage.tap('用于收货');
  // Now the server has no such address any more, and no event tells of it. Entering again has to
  // notice that and fall back to 7.
  book.picked = null;
  await stage.leave();
  await stage.enter();
  expect(stage.text).toContain('用于收货');
  // One step up makes two gifts: 2 × 200 = 400 points. The order must carry the same two, and
  // address 7.
  await stage.tap('增加');
  expect(stage.text).toContain('400积分');
  await stage.tap('确认兑换');
  expect(stage.sent('pointsFlowRecord/app/confirmGiftOrder')).toEqual([{ addressId: 7, giftId: 3, giftNum: 2 }]);
});

it('counts while the user types', async () => {
  const replies = { 'pointsGift/app/giftDetail': { giftId: 3, giftPoints: 200, stock: 5 } };
  const stage = setStage(OrderFormPage, { params: { id: 3 }, replies });
  await stage.enter();
  const field = stage.element.querySelector<HTMLInputElement>('quantity-field input')!;
  // An empty field counts as one gift, 200 points, but stays empty so that typing can go on. 31 is
  // cut to the stock of 5, which makes 5 × 200 = 1000.
  for (const [typed, total, shown] of [
    ['', 200, ''],
    ['3', 600, '3'],
    ['31', 1000, '5'],
  ] as const) {
    field.value = typed;
    // Setting `value` from a script fires no event, so the input event is sent by hand, and it
    // bubbles as one from a real keystroke does.
    field.dispatchEvent(new Event('input', { bubbles: true }));
    expect(stage.text).toContain(`${total}积分`);
    expect(field.value).toBe(shown);
  }
});
