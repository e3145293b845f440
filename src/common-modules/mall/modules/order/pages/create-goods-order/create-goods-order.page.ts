import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { toCents, toYuan } from '@core/payment/money';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import location from '@icons/location-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { type Observable, of, switchMap, tap } from 'rxjs';
import { SERVER_ERROR } from '../../../../mall-server-utils';
import { MallServerApis, type ShoppingCartItem } from '../../../../mall.server';
import { type ShippingAddress, ShippingAddressServerApis } from '../../../shipping-address/shipping-address.server';
import { GoodsFormComponent } from '../../components/goods-form.component';
import type { GoodsFormItem } from '../../goods-form-item';
import { OrderServerApis } from '../../order.server';

/** The checkout: one commodity, or entries of the cart, for one address. */
@Component({
  selector: 'create-goods-order-page',
  imports: [AppSharedModule, GoodsFormComponent],
  templateUrl: './create-goods-order.page.html',
  styleUrl: './create-goods-order.page.css',
})
export class CreateGoodsOrderPage implements OnInit, ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mall = inject(MallServerApis);
  private readonly orders = inject(OrderServerApis);
  private readonly addressBook = inject(ShippingAddressServerApis);
  private readonly formChecks = inject(FormChecks);
  private readonly orderAndPay = orderAndPay();
  readonly icon = location;

  private readonly params = this.appNavCtrl.getParams<'mall/order/create-goods-order'>() ?? {};
  readonly commodity = this.params.commodityDetail && { ...this.params.commodityDetail };
  goods: GoodsFormItem[] = this.commodity
    ? [this.commodity]
    : (this.params.shoppingCarts ?? []).map((row) => ({ ...row }));
  /** They may leave it while they are looked at here. */
  readonly areFromCart = !!this.goods.length && !this.commodity;

  /** Yuan, as the server adds it up. */
  readonly total = loaded(() => this.calcOrderMoney(), { failure: SERVER_ERROR });
  address?: ShippingAddress;
  /** The default one at first; the chosen one as it is by now, since it can be changed where it is chosen. */
  readonly addresses = loaded(() =>
    this.addressBook.getShippingAddressList().pipe(
      tap((list) => {
        const chosen = list.find(({ id }) => id === this.address?.id);
        this.address = chosen ?? list.find(({ isDefault }) => isDefault === 1);
      }),
    ),
  );
  /** The order stands. Another tap may show it, and orders nothing. */
  private orderId?: Id;

  constructor() {
    askBeforeLeaving(() => this.goods.map(({ remark }) => remark));
  }

  ngOnInit(): void {
    if (this.goods.length) void this.total.refresh();
  }

  ionViewWillEnter(): void {
    if (this.goods.length) void this.addresses.refresh();
  }

  /** Nothing covers the page, so that every tap on a quantity counts: there is no sum until that of the last one has come. */
  recalculate(): void {
    this.total.forget();
    void this.total.refresh();
  }

  async selectShippingAddress(): Promise<void> {
    const address = 'mall/shipping-address/shipping-address-list';
    const { result } = await this.appNavCtrl.push(address, { isPicking: true });
    this.address = (await result) ?? this.address;
  }

  navToOrderList(): void {
    void this.appNavCtrl.push('mall/order/mall-order-list');
  }

  async createOrder(): Promise<void> {
    if (!this.formChecks.pass([[this.address, '您还没有选择地址，请选择']])) return;
    this.orderId ??= (await this.isTotalStillRight()) ? await this.order(this.address!.id) : undefined;
    if (!this.orderId) return;
    const order = { orderId: this.orderId, backStep: 2, orderType: OrderType.Shop };
    await this.appNavCtrl.push('mall/order/order-detail', order);
  }

  /** Prices change, and so does a cart that another phone shares. Nobody pays a sum that they have not read. */
  private async isTotalStillRight(): Promise<boolean> {
    const shown = this.total.value;
    if (!(await this.total.renew()) || !this.goods.length) return false;
    return this.formChecks.pass([
      // The tap that ends the typing of a quantity comes before the sum.
      [shown !== undefined, '数量已修改，请核对金额后再支付'],
      [toCents(this.total.value) === toCents(shown), '商品金额有变化，请核对后再支付'],
    ]);
  }

  private async order(addressId: Id): Promise<Id | undefined> {
    const { commodity, goods } = this;
    const place = () =>
      commodity
        ? this.orders.createGoodsOrder({
            commodityId: commodity.id,
            quantity: commodity.quantity,
            addressId,
            orderRemark: commodity.remark,
          })
        : this.orders.createShoppingCartOrder({
            cart: goods.map(({ id, remark }) => ({ storeShoppingCartId: id, orderRemark: remark })),
            addressId,
          });
    const sale = {
      orderType: OrderType.Shop,
      thing: commodity?.id ?? `cart ${goods.map(({ id }) => id).join()}`,
      content: [addressId, goods],
      failure: '创建订单失败',
    };
    const { outcome, orderId } = await this.orderAndPay(place, sale);
    // There it can be seen whether the order was made, and paid.
    if (outcome === 'unanswered') this.navToOrderList();
    return outcome === 'earlier' ? undefined : orderId;
  }

  private calcOrderMoney(): Observable<number | string | null> {
    const { commodity } = this;
    if (commodity) {
      const { id: commodityId, quantity } = commodity;
      // What a piece costs follows from the sum: the page that has led here may have shown another price.
      const showPrice = (money: number | string) => {
        const cents = Math.round(toCents(money) / quantity);
        if (cents !== toCents(commodity.finalPrice)) commodity.finalPrice = toYuan(cents);
      };
      return this.orders.calcOrderMoney({ commodity: { commodityId, quantity } }).pipe(tap(showPrice));
    }
    return this.mall.getShoppingCartList().pipe(
      tap((entries) => (this.goods = inCart(this.goods, entries))),
      switchMap(() => {
        const cart = this.goods.map(({ id, quantity }) => ({ storeShoppingCartId: id, quantity }));
        return cart.length ? this.orders.calcOrderMoney({ cart }) : of(null);
      }),
    );
  }
}

/** The order takes the quantities from the cart on the server. What has left that is ordered by now, or not wanted. */
function inCart(goods: GoodsFormItem[], entries: ShoppingCartItem[]): GoodsFormItem[] {
  return goods.flatMap((row) => {
    const entry = entries.find(({ id }) => id === row.id);
    return entry ? [Object.assign(row, { quantity: entry.quantity, finalPrice: entry.finalPrice })] : [];
  });
}
