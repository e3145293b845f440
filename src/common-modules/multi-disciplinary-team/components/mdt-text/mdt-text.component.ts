import { Component, Input } from '@angular/core';
import { withoutQuotes } from '@shared/text/markup';

/**
 * What a doctor has typed about a case, as text: nothing in it is markup. The server wraps some of these texts in quotation
 * marks, and keeps both characters of a line break, each of which begins a line.
 *
 *     <mdt-text [text]="opinion.content" />
 */
@Component({
  selector: 'mdt-text',
  template: `{{ lines }}`,
  styles: `
    :host {
      display: block;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class MdtTextComponent {
  @Input({ required: true }) set text(text: string | null | undefined) {
    this.lines = withoutQuotes((text ?? '').replace(/\r/g, '\n'));
  }

  lines = '';
}
