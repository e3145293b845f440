import { type AfterViewInit, Directive, ElementRef, NgZone, type OnDestroy, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/**
 * Lies around the entries of a conversation and shows the newest, at the bottom, from the first moment on. Whatever
 * changes then, the user's place keeps its distance from the bottom: when older entries come in above, and when the
 * keyboard or the field below take their room.
 *
 *     <ion-content>
 *       <div newestAtBottom #thread="newestAtBottom"> @for (entry of list.rows; track entry.id) { … } </div>
 *     </ion-content>
 *
 * `thread.showNewest()` goes to the bottom.
 */
@Directive({ selector: '[newestAtBottom]', exportAs: 'newestAtBottom' })
export class NewestAtBottomDirective implements AfterViewInit, OnDestroy {
  private readonly entries = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly content = inject(IonContent);
  private readonly zone = inject(NgZone);

  private scrolled?: HTMLElement;
  /** What lies below the part on the screen. */
  private below = 0;
  /** The heights for which `below` is right. */
  private heights = '';
  // Tells before the next picture is drawn, so that no jump is seen.
  private readonly observer = new ResizeObserver(() => this.keepPlace());
  private readonly destroyed = new AbortController();

  async ngAfterViewInit(): Promise<void> {
    const scrolled = await this.content.getScrollElement();
    if (this.destroyed.signal.aborted) return;
    this.scrolled = scrolled;
    this.zone.runOutsideAngular(() => {
      const options = { passive: true, signal: this.destroyed.signal };
      scrolled.addEventListener('scroll', () => this.notePlace(), options);
      this.observer.observe(this.entries);
      this.observer.observe(scrolled);
    });
  }

  ngOnDestroy(): void {
    this.observer.disconnect();
    this.destroyed.abort();
  }

  showNewest(): void {
    this.below = 0;
    this.keepPlace();
  }

  private notePlace(): void {
    const { scrollHeight, clientHeight, scrollTop } = this.scrolled!;
    // Otherwise the heights have changed in the same moment, and the observer puts the place right.
    if (this.heights !== `${scrollHeight}/${clientHeight}`) return;
    // Some phones let a list be pulled beyond its end.
    this.below = Math.max(0, scrollHeight - clientHeight - scrollTop);
  }

  private keepPlace(): void {
    if (!this.scrolled) return;
    const { scrollHeight, clientHeight } = this.scrolled;
    // Another page covers this one.
    if (!clientHeight) return;
    this.heights = `${scrollHeight}/${clientHeight}`;
    this.scrolled.scrollTop = scrollHeight - clientHeight - this.below;
  }
}
