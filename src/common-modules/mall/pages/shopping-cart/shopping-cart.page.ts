import { Component, DestroyRef, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { Changes } from '@core/http/changes';
import type { Id } from '@core/http/server-reply';
import { UserHasLeft } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { toCents, toYuan } from '@core/payment/money';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuantityFieldComponent } from '@shared/forms/quantity-field.component';
import { pagedList } from '@shared/lists/paged-list';
import { firstValueFrom } from 'rxjs';
import { MallFooterTabsComponent } from '../../components/mall-footer-tabs.component';
import { SERVER_ERROR } from '../../mall-server-utils';
import { MallServerApis, type ShoppingCartItem } from '../../mall.server';
import type { CheckoutParams } from '../../modules/order/goods-form-item';

@Component({
  selector: 'shopping-cart-page',
  imports: [AppSharedModule, MallFooterTabsComponent, QuantityFieldComponent],
  templateUrl: './shopping-cart.page.html',
  styleUrl: './shopping-cart.page.css',
})
export class ShoppingCartPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MallServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly changes = inject(Changes);
  private readonly events = inject(AppEvents);
  private readonly page = inject(DestroyRef);
  private readonly tellFailure = tellFailure();
  private readonly untilClosed = untilClosed();

  readonly cart = pagedList(() => this.server.getShoppingCartList(), { end: 'first page', failure: SERVER_ERROR });
  /** Of the ticked entries. */
  private readonly ticked = new Set<Id>();
  /** The user tidies up and buys nothing. */
  editStatus = false;
  /** The quantities that the server has still to accept, by entry. */
  readonly wanted = new Map<Id, number>();
  private quantityChange?: Promise<boolean>;
  /** The quantity of an entry while it is being typed: the total follows, and the server hears of it afterwards. */
  typed?: { id: Id; quantity: number };

  constructor() {
    whenPublished('cart:update', () => this.cart.refresh());
  }

  get chosen(): ShoppingCartItem[] {
    return this.cart.rows.filter(({ id }) => this.ticked.has(id));
  }

  get allSelected(): boolean {
    return this.cart.isThere && this.chosen.length === this.cart.rows.length;
  }

  /** Yuan. */
  get total(): number {
    const { typed } = this;
    const quantityOf = ({ id, quantity }: ShoppingCartItem) =>
      typed?.id === id && typed.quantity > 0 ? typed.quantity : quantity;
    return toYuan(this.chosen.reduce((sum, row) => sum + toCents(row.finalPrice) * quantityOf(row), 0));
  }

  ionViewWillEnter(): void {
    this.ticked.clear();
    void this.cart.refresh();
  }

  isTicked({ id }: ShoppingCartItem): boolean {
    return this.ticked.has(id);
  }

  tick({ id }: ShoppingCartItem, isTicked: boolean): void {
    if (isTicked) this.ticked.add(id);
    else this.ticked.delete(id);
  }

  tickAll(areTicked: boolean): void {
    for (const row of this.cart.rows) this.tick(row, areTicked);
  }

  /** A field without a number counts as it did. */
  type({ id }: ShoppingCartItem, { target }: Event): void {
    this.typed = { id, quantity: Math.floor(Number((target as HTMLInputElement).value)) };
  }

  /**
   * The server's copy is what will be sold, so it changes first. Nothing covers the page meanwhile: the tap that ends the
   * typing of a quantity is mostly one on "结算".
   */
  updateQuantity({ id }: ShoppingCartItem, quantity: number): void {
    this.wanted.set(id, quantity);
    this.quantityChange ??= this.sendQuantities().finally(() => (this.quantityChange = undefined));
  }

  /**
   * One after another, and of each entry only the last one wanted, also when the user has gone to another page meanwhile.
   * False: the server has not taken over all of them.
   */
  private async sendQuantities(): Promise<boolean> {
    let areAccepted = true;
    for (let [next] = this.wanted; next; [next] = this.wanted) {
      const [id, quantity] = next;
      const isAccepted = await this.sendQuantity(id, quantity);
      const row = this.cart.rows.find((entry) => entry.id === id);
      if (isAccepted && row) row.quantity = quantity;
      if (!isAccepted || this.wanted.get(id) === quantity) this.wanted.delete(id);
      areAccepted &&= isAccepted;
      // What has failed on the way back stands on the server all the same.
      if (!isAccepted) await this.cart.refresh();
    }
    // The cart may have been opened again since, and show how it was.
    if (this.page.destroyed) this.events.publish('cart:update');
    return areAccepted;
  }

  private async sendQuantity(id: Id, quantity: number): Promise<boolean> {
    try {
      await firstValueFrom(this.changes.make(() => this.server.updateShoppingCart(id, quantity), { isMinor: true }));
      return true;
    } catch (error) {
      // The next user has another cart.
      if (error instanceof UserHasLeft) this.wanted.clear();
      this.tellFailure(error, { failure: SERVER_ERROR });
      return false;
    }
  }

  async deleteShoppingCart(): Promise<void> {
    if (!this.isAnythingChosen()) return;
    // Those of the tap: what is ticked while it waits is not meant.
    const ids = this.chosen.map(({ id }) => id);
    // The server would not find the entry any more.
    await this.quantityChange;
    const texts = { success: '删除成功', failure: SERVER_ERROR, onlySets: true, isMinor: true };
    if (!(await this.underLoading(() => this.server.deleteShoppingCart(ids), texts))) return;
    this.ticked.clear();
    await this.cart.renew();
  }

  async navToCreateMallOrder(): Promise<void> {
    if (!this.isAnythingChosen()) return;
    if (this.quantityChange) {
      // Of a quantity that was refused before the tap, the user has read already: only the cart still loads.
      const isSettled = !this.wanted.size;
      const areAccepted = await this.untilClosed(this.quantityChange);
      // Whoever has gone to another page by then wants no checkout above it.
      if (areAccepted === undefined || !(areAccepted || isSettled) || !this.isAnythingChosen()) return;
    }
    const shoppingCarts = this.chosen.map(({ id, name, finalPrice, quantity, image }) => ({
      id,
      name,
      finalPrice,
      quantity,
      thumbnail: image,
    }));
    await this.appNavCtrl.push('mall/order/create-goods-order', { shoppingCarts } satisfies CheckoutParams);
  }

  private isAnythingChosen(): boolean {
    if (!this.chosen.length) void this.toastUtils.showToast('您还没有选择商品哦');
    return !!this.chosen.length;
  }
}
