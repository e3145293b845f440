import { Component, EventEmitter, Input, Output } from '@angular/core';
import { SlidesComponent } from '@shared/slides/slides.component';
import type { StoreMenuItem } from '../mall.server';

/** The pictures at the top of the mall's pages move on by themselves. */
export const slideOption = { autoplay: { delay: 2500, disableOnInteraction: false }, loop: true };

/** `<menu-slides [entries]="pictures" (choose)="open($event)" />` */
@Component({
  selector: 'menu-slides',
  imports: [SlidesComponent],
  template: `
    <!-- Other pictures take other slides. -->
    @for (shown of entries ? [entries] : []; track shown) {
      <slides-component [options]="shown.length > 1 ? slideOption : {}">
        @for (entry of shown; track $index) {
          <button type="button" class="swiper-slide" (click)="choose.emit(entry)">
            <img [src]="entry.picture" [alt]="entry.name || '活动'" />
          </button>
        }
      </slides-component>
    } @empty {
      <div class="place"></div>
    }
  `,
  styles: `
    :host {
      display: block;
      margin: 12px var(--gap);
      overflow: hidden;
      border-radius: var(--radius);
    }
    /* Keeps the place of a picture that is still on its way. */
    img,
    .place {
      display: block;
      width: 100%;
      aspect-ratio: 750 / 340;
      background: var(--line);
      object-fit: cover;
    }
  `,
})
export class MenuSlidesComponent {
  /**
   * The template sees only members of the class, not the constant of the file.
   */
  readonly slideOption = slideOption;

  /** Missing while they are on their way. */
  @Input({ required: true }) entries?: Partial<StoreMenuItem>[];
  /**
   * Emits the entry as it was given, so a receiver must expect fields to be missing.
   */
  @Output() readonly choose = new EventEmitter<Partial<StoreMenuItem>>();
}
