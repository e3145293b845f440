import { Directive, ElementRef, Input, inject } from '@angular/core';

/**
 * For a form that is only there to be read: nothing in it opens, moves or takes a text. Screen readers still read it, which
 * `inert` keeps from them:
 *
 *     <ion-list class="card" [locked]="!canWrite"> … </ion-list>
 */
@Directive({ selector: '[locked]', host: { '[class.locked]': 'locked', '[attr.aria-disabled]': 'locked || null' } })
export class LockedDirective {
  @Input({ required: true }) locked!: boolean;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const stop = (event: Event) => {
      if (!this.locked || (event as KeyboardEvent).key === 'Tab') return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    // Without the first one, a tap into a text would open the phone's keyboard.
    for (const type of ['mousedown', 'click', 'beforeinput', 'keydown']) {
      host.addEventListener(type, stop, { capture: true });
    }
  }
}
