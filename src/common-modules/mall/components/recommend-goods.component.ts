import { Component, EventEmitter, Input, type OnInit, Output, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import cart from '@icons/cart-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { addToCart } from '../add-to-cart';
import { BusinessType } from '../commodity-kinds';
import { MallServerApis, type StoreCommodity, type StoreMenuItem } from '../mall.server';
import { commodityTarget } from '../targets';
import { CommodityPriceComponent } from './commodity-price.component';

/** A module of the mall's home: its title, two goods in large and the others three to a row. */
@Component({
  selector: 'recommend-goods',
  imports: [AppSharedModule, CommodityPriceComponent],
  templateUrl: './recommend-goods.component.html',
  styleUrl: './recommend-goods.component.css',
})
export class RecommendGoodsComponent implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MallServerApis);
  readonly addToCart = addToCart();
  readonly cart = cart;

  @Input({ required: true }) menu!: StoreMenuItem;
  /** The title was tapped. */
  @Output() readonly choose = new EventEmitter<void>();

  readonly goods = loaded(() => this.server.getHomeRecommendGoods(this.menu.id));

  ngOnInit(): void {
    void this.goods.refresh();
  }

  open(commodity: StoreCommodity): void {
    void this.appNavCtrl.push(...commodityTarget(commodity));
  }

  goesIntoCart({ businessType }: StoreCommodity): boolean {
    return String(businessType) === String(BusinessType.Own);
  }
}
