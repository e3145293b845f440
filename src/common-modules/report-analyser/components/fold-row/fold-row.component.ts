/*
 * Draws a button with a name, a count and an arrow, and leaves the folding to the element that
 * uses it. There is no output for the tap: the native click bubbles from the button to the host
 * element, where the user of the row listens.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** A row that unfolds what stands below it: `<fold-row name="血脂" [count]="4" [open]="isOpen" (click)="toggle()" />`. */
@Component({
  selector: 'fold-row',
  imports: [AppSharedModule],
  template: `
    <button type="button" [attr.aria-expanded]="open">
      <span>{{ name }}</span>
      <small class="muted">{{ count }}项</small>
      <ion-icon name="chevron-forward" aria-hidden="true" />
    </button>
  `,
  styles: `
    button {
      display: flex;
      gap: var(--gap-small);
      align-items: center;
      width: 100%;
      min-height: var(--row-height);
      padding: 6px var(--gap);
      border-bottom: 1px solid var(--line);
      text-align: start;
      overflow-wrap: anywhere;
    }
    span {
      flex: 1;
      min-width: 0;
    }
    small {
      flex: none;
      font-size: inherit;
    }
    ion-icon {
      flex: none;
      color: var(--text-muted);
      transition: transform 0.15s;
    }
    [aria-expanded='true'] {
      background: var(--accent-soft);
      font-weight: 600;
    }
    [aria-expanded='true'] > ion-icon {
      transform: rotate(90deg);
    }
  `,
})
export class FoldRowComponent {
  @Input({ required: true }) name!: string;
  /** How many there are. */
  @Input() count = 0;
  /**
   * Only reflects the state given from outside; a tap does not change it here. It sets
   * `aria-expanded`, on which the highlight and the turned arrow depend in the styles.
   */
  @Input() open = false;
}
