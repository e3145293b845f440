/*
 * Drives the cart page against scripted server replies and checks how quantity edits, reloads,
 * deletion and checkout interleave. Each case builds its page through `cartWith`, which queues the
 * lists for successive loads and ticks the loaded rows. A `Subject` as a reply holds a request
 * open until the case answers it, so the order of events is fixed. What was sent, opened, told and
 * shown is then compared.
 */
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { enterPage } from '@core/navigation/testing/page-life';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { ShoppingCartPage } from './shopping-cart.page';

describe('the cart', () => {
  // Price and quantity are strings, so the page has to calculate with them: 3 pieces at 299.9 make
  // 899.7, and 6 make 1799.4.
  const row = { id: 12, name: '血糖试纸', finalPrice: '299.9', quantity: '3' };
  const granted = { code: 0 };

  const listed = (quantity?: string) => ({ code: 0, list: [{ ...row, quantity }] });

  /** The last of the lists is that of every further load. */
  const cartWith = async (edit: unknown, ...lists: unknown[]) => {
    const replies = {
      'storeShoppingCart/list': () => (lists.length > 1 ? lists.shift() : (lists[0] ?? listed('3'))),
      'storeShoppingCart/edit': edit,
      'storeShoppingCart/delete': granted,
    };
    const stage = setStage(ShoppingCartPage, { replies });
    await stage.enter();
    // Has to follow `enter`: entering clears the ticks, and only rows that are loaded can be
    // ticked.
    stage.page.tickAll(true);
    return stage;
  };
  const fieldOf = (element: HTMLElement) => element.querySelector<HTMLInputElement>('quantity-field input')!;
  // The quantity is expected as a number even where it comes straight from a list of strings;
  // `thumbnail` is undefined because the row has no image.
  const checkedOut = (quantity: number) => [
    ['mall/order/create-goods-order', { shoppingCarts: [{ ...row, quantity, thumbnail: undefined }] }],
  ];

  it('counts every tap, and waits with the checkout until the server knows of the last', async () => {
    const reply = new Subject();
    const edits = [reply, granted];
    const stage = await cartWith(() => edits.shift());
    for (let taps = 0; taps < 3; taps++) await stage.tap('增加');
    const checkout = stage.page.navToCreateMallOrder();
    // While the first edit is open the row keeps its 3 pieces, so the total stands still and no
    // checkout opens.
    expect([stage.opened, stage.text.includes('¥899.7')]).toEqual([[], true]);
    reply.next(granted);
    reply.complete();
    await checkout;
    // The first tap sends 4 at once. The other two only replace the wanted quantity, 5 and then 6,
    // so 5 is never sent.
    expect(stage.sent('storeShoppingCart/edit')).toEqual([
      { id: 12, quantity: 4 },
      { id: 12, quantity: 6 },
    ]);
    expect(stage.text).toContain('¥1799.4');
    expect(stage.opened).toEqual(checkedOut(6));
  });

  it('tells the server of the last tap also when the user has gone by then, and the next cart of what it has', async () => {
    const reply = new Subject();
    const edits = [reply, granted];
    const stage = await cartWith(() => edits.shift(), listed('3'), listed('4'), listed('6'));
    for (let taps = 0; taps < 3; taps++) await stage.tap('增加');
    await stage.tap('结算');
    // The page goes while its edit to 4 is still unanswered and 6 is waiting behind it.
    stage.fixture.destroy();
    const next = TestBed.createComponent(ShoppingCartPage);
    await enterPage(next);
    await vi.waitFor(() => {
      next.detectChanges();
      expect(fieldOf(next.nativeElement).value).toBe('4');
    });
    // Accepting 4 lets the destroyed page send 6 and then publish `cart:update`, upon which the
    // new page loads the third list.
    reply.next(granted);
    await vi.waitFor(() => {
      next.detectChanges();
      expect(fieldOf(next.nativeElement).value).toBe('6');
    });
    expect(stage.sent('storeShoppingCart/edit').at(-1)).toEqual({ id: 12, quantity: 6 });
    expect(stage.opened).toEqual([]);
  });

  it('deletes an entry after its new quantity, which the server would refuse without it', async () => {
    const reply = new Subject();
    const stage = await cartWith(reply);
    await stage.tap('增加');
    await stage.tap('编辑');
    await stage.tap('删除');
    // The ids were taken at the tap on "删除", so unticking while it waits must not change what is
    // deleted.
    stage.page.tickAll(false);
    expect(stage.sent('storeShoppingCart/delete')).toEqual([]);
    reply.next(granted);
    await stage.settle();
    expect(stage.sent('storeShoppingCart/delete')).toEqual([{ shoppingCartIds: '12' }]);
  });

  it('takes no answer from before a new quantity for the present cart', async () => {
    const late = new Subject();
    const stage = await cartWith(granted, listed('3'), late, listed('4'));
    await stage.enter();
    await stage.tap('增加');
    // This load began before the edit to 4, so its 3 pieces are out of date and must not return to
    // the field.
    late.next(listed('3'));
    await stage.settle();
    expect(fieldOf(stage.element).value).toBe('4');
  });

  it('adds up what is being typed, and asks for it once the field is left', async () => {
    const stage = await cartWith(granted);
    const field = fieldOf(stage.element);
    // An empty field gives 0, which does not count, so the total stays at 3 pieces; 5 pieces make
    // 1499.5.
    for (const [typed, total] of [
      ['', '¥899.7'],
      ['5', '¥1499.5'],
    ]) {
      field.value = typed;
      field.dispatchEvent(new Event('input', { bubbles: true }));
      expect(stage.text).toContain(total);
    }
    expect(stage.sent('storeShoppingCart/edit')).toEqual([]);
    field.dispatchEvent(new Event('change', { bubbles: true }));
    field.dispatchEvent(new Event('focusout', { bubbles: true }));
    await stage.settle();
    expect(stage.sent('storeShoppingCart/edit')).toEqual([{ id: 12, quantity: 5 }]);
    expect(stage.text).toContain('¥1499.5');
  });

  it('shows what the server has where the answer to a new quantity is lost', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const lost = throwError(() => new RequestFailure());
    // The edit fails for the page though the server took it: the 4 can only come from the reload
    // that follows a failure.
    const stage = await cartWith(lost, listed('3'), listed('4'));
    await stage.tap('增加');
    expect(stage.text).toContain('¥1199.6');
    await stage.page.navToCreateMallOrder();
    expect(stage.opened).toEqual(checkedOut(4));
  });

  it('stays with the quantity that the server has when that refuses another, and can be checked out then', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const late = new Subject();
    const stage = await cartWith({ code: -1, msg: '库存不足' }, listed('3'), late);
    stage.page.updateQuantity(stage.page.cart.rows[0], 9);
    const tappedBefore = stage.page.navToCreateMallOrder();
    await stage.settle();
    expect(stage.told).toEqual(['库存不足']);
    // The refusal has already removed the wanted quantity and only the reload is open, so this tap
    // goes on to the checkout. The earlier one was made while 9 was still wanted and ends without
    // it, which leaves a single checkout.
    const tappedAfter = stage.page.navToCreateMallOrder();
    late.next(listed('3'));
    await tappedBefore;
    await tappedAfter;
    expect(stage.opened).toEqual(checkedOut(3));
  });
});
