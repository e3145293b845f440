import { Component, Input } from '@angular/core';

/** What to do about an illness, in words. A tap calls the number that somebody in danger is told to call. */
@Component({
  selector: 'advice-text',
  template: `
    @for (part of parts; track $index) {
      @if ($odd) {
        <a [href]="'tel:' + part">{{ part }}</a>
      } @else {
        <span>{{ part }}</span>
      }
    }
  `,
  styles: `
    :host {
      white-space: pre-line;
    }
    a {
      padding: 8px 4px;
      color: var(--alert);
      font-weight: 600;
      text-decoration: underline;
    }
  `,
})
export class AdviceTextComponent {
  parts: string[] = [];

  /** With every telephone number in a place of its own, between two texts. */
  @Input({ required: true }) set text(text: string | null | undefined) {
    this.parts = (text ?? '').split(/(?<=拨打|热线)(\d{3,})/);
  }
}
