import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** Looks like a search field, and opens the page that searches for goods: in all of them, or in one category. */
@Component({
  selector: 'goods-search-link',
  imports: [AppSharedModule],
  template: `
    <button type="button" (click)="search()"><ion-icon name="search" aria-hidden="true" /> 搜索内容</button>
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
    }
    button {
      display: flex;
      gap: 8px;
      align-items: center;
      width: calc(100% - 2 * var(--gap));
      min-height: 44px;
      margin: 4px var(--gap) 8px;
      padding-inline: 14px;
      border-radius: 22px;
      background: var(--ground);
      color: var(--text-muted);
    }
    ion-icon {
      font-size: 20px;
    }
  `,
})
export class GoodsSearchLinkComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() categoryId?: Id;

  search(): void {
    const params = this.categoryId ? { categoryId: this.categoryId } : undefined;
    void this.appNavCtrl.push('mall/goods/search-goods', params, { animated: false });
  }
}
