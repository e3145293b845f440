import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PagedList } from '@shared/lists/paged-list';
import type { Loading } from '@shared/loading/load-state.component';
import type { StoreCommodity } from '../../../mall.server';
import { GoodsListBlockComponent } from './goods-list-block.component';

/** The goods of a list, two to a row, and more of them while the user scrolls. */
@Component({
  selector: 'goods-rows',
  imports: [AppSharedModule, GoodsListBlockComponent],
  template: `
    <ul>
      @for (goods of list.rows; track goods.id) {
        <li><goods-list-block-component [goodsDetail]="goods" /></li>
      }
    </ul>
    <more-rows [list]="list" text="加载中..." empty="空空如也" />
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(9rem, 40%), 1fr));
      gap: 12px;
      margin: 12px var(--gap);
      padding: 0;
      list-style: none;
    }
    li {
      padding: 8px;
      border-radius: var(--radius);
      background: var(--surface);
    }
  `,
})
export class GoodsRowsComponent {
  @Input({ required: true }) list!: Loading & Pick<PagedList<StoreCommodity>, 'rows' | 'more'>;
}
