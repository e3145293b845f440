import {
  type AfterViewInit,
  Component,
  ElementRef,
  EventEmitter,
  Input,
  NgZone,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import Swiper from 'swiper';
import { Autoplay, Pagination } from 'swiper/modules';
import type { SwiperOptions } from 'swiper/types';

/**
 * Slides of one width, swiped by hand or moving on by themselves, with dots below:
 *
 *     <slides-component [options]="{ autoplay: { delay: 5000 }, loop: true }">
 *       <button class="swiper-slide">…</button>
 *     </slides-component>
 */
@Component({
  selector: 'slides-component',
  templateUrl: './slides.component.html',
  styleUrl: './slides.component.css',
  // The slides are the caller's elements.
  encapsulation: ViewEncapsulation.None,
})
export class SlidesComponent implements AfterViewInit, OnDestroy {
  private readonly zone = inject(NgZone);
  private swiper?: Swiper;

  /** Read once, when the slides are shown. */
  @Input() options: SwiperOptions = {};
  @Output() readonly slideTouchEnd = new EventEmitter<void>();
  /** The position of the slide that the user has come to. */
  @Output() readonly slideChange = new EventEmitter<number>();
  @ViewChild('slider') slider!: ElementRef<HTMLElement>;
  @ViewChild('dots') dots!: ElementRef<HTMLElement>;

  ngAfterViewInit() {
    // Outside the zone, or every move of a finger would update the whole screen.
    this.swiper = this.zone.runOutsideAngular(
      () =>
        new Swiper(this.slider.nativeElement, {
          modules: [Autoplay, Pagination],
          pagination: { el: this.dots.nativeElement },
          // The caller's slides come and go.
          observer: true,
          on: {
            touchEnd: () => this.slideTouchEnd.emit(),
            slideChange: ({ realIndex }) => {
              if (this.slideChange.observed) this.zone.run(() => this.slideChange.emit(realIndex));
            },
            // A move that began on a hidden page never ends, and the slides would wait for it for ever.
            resize: ({ wrapperEl }) => wrapperEl.dispatchEvent(new Event('transitionend')),
          },
          ...this.options,
        }),
    );
  }

  ngOnDestroy() {
    this.swiper?.destroy();
  }

  slidePrev() {
    this.swiper?.slidePrev();
  }

  slideNext() {
    this.swiper?.slideNext();
  }

  /** Shows a slide at once, wherever the caller has just moved it. */
  show(position: number) {
    this.swiper?.update();
    this.swiper?.slideTo(position, 0, false);
  }

  startAutoplay() {
    this.swiper?.autoplay.start();
  }

  stopAutoplay() {
    this.swiper?.autoplay.stop();
  }
}
