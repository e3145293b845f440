import { Directive, ElementRef, EventEmitter, NgZone, type OnInit, Output, inject } from '@angular/core';

const pressTime = 500;
const tremble = 10;

/**
 * Tells that the user holds a finger on something, without scrolling and without a tap at the end:
 *
 *     <div (longPress)="showMenu(message)">…</div>
 *
 * It only watches the finger. A gesture of the screen framework would claim it at once, and a pull or a swipe back could
 * not begin here any more.
 */
@Directive({ selector: '[longPress]' })
export class LongPressDirective implements OnInit {
  @Output() readonly longPress = new EventEmitter<Event>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);

  ngOnInit(): void {
    this.zone.runOutsideAngular(() => {
      this.element.addEventListener('pointerdown', (event) => this.watch(event));
      // The web view's own menu for pictures and links; a mouse has another button for it.
      this.element.addEventListener('contextmenu', (event) => {
        if ((event as PointerEvent).pointerType === 'touch') event.preventDefault();
      });
    });
  }

  private watch(start: PointerEvent): void {
    if (!start.isPrimary || start.button) return;
    const ended = new AbortController();
    const { signal } = ended;
    const end = () => {
      clearTimeout(timer);
      ended.abort();
    };
    const timer = setTimeout(() => {
      end();
      ignoreNextTap();
      this.zone.run(() => this.longPress.emit(start));
    }, pressTime);
    // The browser cancels the pointer as soon as it scrolls.
    for (const name of ['pointerup', 'pointercancel', 'scroll']) {
      document.addEventListener(name, end, { signal, capture: true });
    }
    const moved = ({ clientX, clientY }: PointerEvent) => {
      if (Math.hypot(clientX - start.clientX, clientY - start.clientY) > tremble) end();
    };
    document.addEventListener('pointermove', moved, { signal, capture: true });
  }
}

/** The finger that is lifted now would tap what it lay on, or close the menu that has just opened. */
function ignoreNextTap(): void {
  const ignore = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  document.addEventListener('click', ignore, { capture: true, once: true });
  const lifted = () => setTimeout(() => document.removeEventListener('click', ignore, { capture: true }), 50);
  document.addEventListener('pointerup', lifted, { capture: true, once: true });
}
