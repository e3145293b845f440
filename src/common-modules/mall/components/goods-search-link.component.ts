/*
 * Draws a button in the shape of a search field, in which nothing can be typed. A tap runs
 * `search()`, which pushes the real search page and hands on the category, if the parent has set
 * one.
 */
import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** Looks like a search field, and opens the page that searches for goods: in all of them, or in one category. */
@Component({
  selector: 'goods-search-link',
  imports: [AppSharedModule],
  template: `
    <button type="button" (click)="search()">
      <span><ion-icon name="search" aria-hidden="true" /> 搜索内容</span>
    </button>
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
    }
    button {
      width: 100%;
      padding: 4px 12px;
    }
    /* As the field of the page that comes in its place, without an animation. */
    span {
      display: flex;
      gap: 3px;
      align-items: center;
      min-height: 36px;
      padding-inline: 5px;
      border-radius: 10px;
      background: rgba(var(--ion-text-color-rgb), 0.07);
      color: var(--text-muted);
      font-size: 1.0625rem;
    }
    ion-icon {
      font-size: 22px;
    }
  `,
})
export class GoodsSearchLinkComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() categoryId?: Id;

  search(): void {
    // A falsy id, such as 0 or an empty text, counts as no category: the page then gets no params
    // at all instead of an empty field.
    const params = this.categoryId ? { categoryId: this.categoryId } : undefined;
    // The result of the push is dropped, since nothing here has to wait for the page.
    void this.appNavCtrl.push('mall/goods/search-goods', params, { animated: false });
  }
}
