import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { ShoppingCartPage } from './shopping-cart.page';

describe('the cart', () => {
  const row = { id: 12, name: '血糖试纸', finalPrice: '299.9', quantity: '3' };
  const granted = { code: 0 };

  const cartWith = async (edit: unknown, quantity = (): string | undefined => row.quantity) => {
    const replies = {
      'storeShoppingCart/list': () => ({ code: 0, list: [{ ...row, quantity: quantity() }] }),
      'storeShoppingCart/edit': edit,
    };
    const stage = setStage(ShoppingCartPage, { replies });
    await stage.enter();
    stage.page.tickAll(true);
    return stage;
  };
  const checkedOut = (quantity: number) => [
    ['mall/order/create-goods-order', { shoppingCarts: [{ ...row, quantity, thumbnail: undefined }] }],
  ];

  it('counts every tap, and waits with the checkout until the server knows of the last', async () => {
    const reply = new Subject();
    const edits = [reply, granted];
    const stage = await cartWith(() => edits.shift());
    for (let taps = 0; taps < 3; taps++) await stage.tap('增加');
    const checkout = stage.page.navToCreateMallOrder();
    expect([stage.opened, stage.text.includes('¥899.7')]).toEqual([[], true]);
    reply.next(granted);
    reply.complete();
    await checkout;
    expect(stage.sent('storeShoppingCart/edit')).toEqual([
      { id: 12, quantity: 4 },
      { id: 12, quantity: 6 },
    ]);
    expect(stage.text).toContain('¥1799.4');
    expect(stage.opened).toEqual(checkedOut(6));
  });

  it('shows what the server has where the answer to a new quantity is lost', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const quantities = ['3', '4'];
    const stage = await cartWith(
      throwError(() => new RequestFailure()),
      () => quantities.shift(),
    );
    await stage.tap('增加');
    expect(stage.text).toContain('¥1199.6');
    await stage.page.navToCreateMallOrder();
    expect(stage.opened).toEqual(checkedOut(4));
  });

  it('stays with the quantity that the server has when that refuses another, and can be checked out then', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const stage = await cartWith({ code: -1, msg: '库存不足' });
    stage.page.updateQuantity(stage.page.cart.rows[0], 9);
    await stage.page.navToCreateMallOrder();
    expect([stage.told, stage.opened]).toEqual([['库存不足'], []]);
    await stage.page.navToCreateMallOrder();
    expect(stage.opened).toEqual(checkedOut(3));
  });
});
