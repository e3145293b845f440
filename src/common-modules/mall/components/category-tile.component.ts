/*
 * Draws one category as a full-width button. It has no output of its own: a click bubbles up to
 * the host element, where the parent listens for it.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { StoreMenuItem } from '../mall.server';

/** A category by its picture and name: `<category-tile [category]="category" (click)="open(category)" />`. */
@Component({
  selector: 'category-tile',
  imports: [AppSharedModule],
  template: `
    <button type="button" class="tile">
      <img class="tile-icon" [src]="category.picture" fallback="assets/imgs/stock-img.png" alt="" />
      {{ category.name }}
    </button>
  `,
  styles: `
    button {
      width: 100%;
      word-break: normal;
    }
    img {
      object-fit: cover;
    }
  `,
})
export class CategoryTileComponent {
  /**
   * Narrowed to the two fields drawn, so a parent need not have the full record.
   */
  @Input({ required: true }) category!: Pick<StoreMenuItem, 'name' | 'picture'>;
}
