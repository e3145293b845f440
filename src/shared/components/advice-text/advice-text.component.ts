import { Component, Input } from '@angular/core';

/**
 * A text with every telephone number in a place of its own, between two texts. Other figures, such as a blood pressure of
 * 180/110, are no numbers to call: only the word before one says so.
 */
export const withNumbersApart = (text: string | null | undefined): string[] =>
  (text ?? '').split(/(?<=(?:打|叫|电话|热线)[\s:："“'‘「]*)(\d{3,}(?:-\d{3,})*)/);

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
      padding: 10px 8px;
      color: var(--alert);
      font-weight: 600;
      text-decoration: underline;
    }
  `,
})
export class AdviceTextComponent {
  parts: string[] = [];

  @Input({ required: true }) set text(text: string | null | undefined) {
    this.parts = withNumbersApart(text);
  }
}
