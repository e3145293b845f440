/*
 * Puts the checkout page on a stage with made-up server replies, taps its buttons by their text,
 * and checks the screen, the messages and the requests that were sent. Replies written as
 * functions read variables such as `isDown`, `cart` or `list` at the time of each request, so a
 * test can change the server's state between two taps. The steps of a test build on each other:
 * each tap starts from the sum, goods and address that the one before has left.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { CreateGoodsOrderPage } from './create-goods-order.page';

describe('the checkout', () => {
  const home = { id: 1, name: '周建国', phone: '138', address: '滨湖路88号', isDefault: '1' };
  const work = { id: 2, name: '周建国', phone: '138', address: '健康路6号', isDefault: '2' };
  const commodityDetail = { id: 7, name: '血糖试纸', finalPrice: 70, quantity: 1 };

  // Vitest runs a function returned from `beforeEach` as a teardown, and a spy is a function, so
  // `void` keeps it from being returned.
  beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());

  it('keeps no sum of another quantity, and has nobody pay without one', async () => {
    let isDown = false;
    // A piece costs 75.5 here but 70 in the page's parameters, so the first sum must also replace
    // the price shown for one piece.
    const money = ({ commodity }: { commodity: { quantity: number } }) =>
      isDown ? throwError(() => new RequestFailure()) : { code: 0, money: commodity.quantity * 75.5 };
    const replies = {
      'storeOrder/getOrderMoney': money,
      'storeReceivingAddress/listAddress': { code: 0, list: [work, home] },
    };
    const stage = setStage(CreateGoodsOrderPage, { params: { commodityDetail }, replies });
    await stage.enter();
    // The price that the goods page has shown is over.
    expect(stage.text).toMatch(/滨湖路88号.*¥75.5 x 1.*合计：¥75.5/);
    // The recalculation forgets the old sum before it asks for the new one. When that request
    // fails, no sum is left, and paying asks once more, fails again and orders nothing.
    isDown = true;
    await stage.tap('增加');
    expect(stage.text).toMatch(/¥75.5 x 2.*合计：重新计算/);
    await stage.tap('确认支付');
    expect(stage.sent('storeOrder/createGoodsOrder')).toEqual([]);
    isDown = false;
    await stage.tap('重新计算');
    expect(stage.text).toMatch(/合计：¥151/);
    // The tap that pays also ends the typing.
    const quantity = stage.element.querySelector('input')!;
    // Typed, not tapped: the sum for 3 pieces (3 x 75.5 = 226.5) is not there yet when the payment
    // is checked, so that tap may only fetch and show it.
    quantity.value = '3';
    quantity.dispatchEvent(new Event('change'));
    await stage.tap('确认支付');
    expect(stage.told.at(-1)).toBe('数量已修改，请核对金额后再支付');
    expect(stage.text).toMatch(/合计：¥226.5/);
    expect(stage.sent('storeOrder/createGoodsOrder')).toEqual([]);
  });

  // Both prices come to 7550 cents, so the page leaves the string alone. Written anew from the
  // cents, it could lose its last zero.
  it('shows a price that still holds as it came', async () => {
    const params = { commodityDetail: { ...commodityDetail, finalPrice: '75.50' } };
    const replies = { 'storeOrder/getOrderMoney': { code: 0, money: '75.50' } };
    const stage = setStage(CreateGoodsOrderPage, { params, replies });
    await stage.enter();
    expect(stage.text).toMatch(/¥75.50 x 1.*合计：¥75.50/);
  });

  it('sells only what is still in the cart, and nothing twice where the answer to an order was lost', async () => {
    const row = { name: '血糖试纸', finalPrice: 75, quantity: 1 };
    let cart = [
      { ...row, id: 1 },
      { ...row, id: 2 },
    ];
    const replies = {
      'storeShoppingCart/list': () => ({ code: 0, list: cart }),
      'storeOrder/getOrderMoney': (order: { cart: object[] }) => ({ code: 0, money: order.cart.length * 75 }),
      'storeReceivingAddress/listAddress': { code: 0, list: [home] },
      'storeOrder/createShoppingCarOrder': () => {
        // The cart is emptied before the failure: the server has made the order, and only its
        // answer is lost. Status 0 is what Angular reports when no response has arrived.
        cart = [];
        return throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
      },
    };
    const stage = setStage(CreateGoodsOrderPage, { params: { shoppingCarts: cart }, replies });
    await stage.enter();
    // Entry 1 leaves the cart after the page has shown 150 for both. The next tap finds 75, so it
    // refuses, and only the one after it orders entry 2.
    cart = cart.slice(1);
    await stage.tap('确认支付');
    expect(stage.told).toEqual(['商品金额有变化，请核对后再支付']);
    expect(stage.text).toMatch(/合计：¥75/);
    await stage.tap('确认支付');
    expect(stage.opened).toEqual([['mall/order/mall-order-list']]);
    // The cart is empty by now, so this tap finds no goods and must neither order nor open
    // anything.
    await stage.tap('确认支付');
    expect(stage.sent('storeOrder/createShoppingCarOrder')).toEqual([
      { cart: [{ storeShoppingCartId: 2 }], addressId: 1 },
    ]);
    await stage.tap('我的订单');
    expect(stage.opened).toHaveLength(2);
  });

  it('shows the chosen address as it is by now, and none that is gone', async () => {
    let list = [home, work];
    const replies = { 'storeReceivingAddress/listAddress': () => ({ code: 0, list }) };
    const answers = { 'mall/shipping-address/shipping-address-list': work };
    const stage = setStage(CreateGoodsOrderPage, { params: { commodityDetail }, replies, answers });
    await stage.enter();
    await stage.tap('滨湖路88号');
    expect(stage.text).toContain('健康路6号');
    list = [home, { ...work, address: '健康路8号' }];
    await stage.enter();
    expect(stage.text).toContain('健康路8号');
    // With no address left in the book, the chosen one is dropped as well, and the form check
    // stops the order before a sum is asked for.
    list = [];
    await stage.enter();
    await stage.tap('确认支付');
    expect(stage.text).toContain('请填写收货地址');
    expect(stage.sent('storeOrder/createGoodsOrder')).toEqual([]);
  });
});
