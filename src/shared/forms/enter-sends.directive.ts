import { Directive, EventEmitter, Output } from '@angular/core';
import { isComposing } from './composing';

/**
 * The Enter key sends what is typed, unless it only ends the writing of a word:
 *
 *     <ion-textarea autoGrow rows="1" aria-label="私信" [(ngModel)]="text" (enterSends)="send()" />
 */
@Directive({
  selector: 'ion-textarea[enterSends], ion-input[enterSends]',
  host: { enterkeyhint: 'send', '(keydown.enter)': 'press($event)' },
})
export class EnterSendsDirective {
  @Output() readonly enterSends = new EventEmitter<void>();

  press(event: Event): void {
    if (isComposing(event)) return;
    event.preventDefault();
    this.enterSends.emit();
  }
}
