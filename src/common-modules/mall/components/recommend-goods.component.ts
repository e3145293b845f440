import { Component, EventEmitter, Input, type OnChanges, Output, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { MallServerApis, type StoreMenuItem } from '../mall.server';
import { GoodsListBlockComponent } from '../modules/goods/components/goods-list-block.component';

/** A module of the mall's home: its title, two goods in large and the others three to a row. */
@Component({
  selector: 'recommend-goods',
  imports: [AppSharedModule, GoodsListBlockComponent],
  templateUrl: './recommend-goods.component.html',
  styleUrl: './recommend-goods.component.css',
})
export class RecommendGoodsComponent implements OnChanges {
  private readonly server = inject(MallServerApis);

  @Input({ required: true }) menu!: StoreMenuItem;
  /** The title was tapped. */
  @Output() readonly choose = new EventEmitter<void>();

  readonly goods = loaded(() => this.server.getHomeRecommendGoods(this.menu.id));

  /** Two tabs may have the same module. */
  ngOnChanges(): void {
    void this.goods.refresh();
  }
}
