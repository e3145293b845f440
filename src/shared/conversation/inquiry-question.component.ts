/*
 * Splits the content when it is set and shows each part under the caption of the same position.
 * Empty parts keep their caption unless `onlyFilled` is on.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { TypedToHtmlPipe } from '@shared/text/typed-to-html.pipe';

/**
 * The order must match the order of the joined parts, and the length decides how many parts are
 * read.
 */
const captions = ['主要症状', '发病经过', '会诊目的'];

/** A question in an inquiry room: three texts, joined by "*#*". */
@Component({
  selector: 'inquiry-question-component',
  imports: [TypedToHtmlPipe],
  template: `
    @for (text of texts; track $index) {
      @if (text || !onlyFilled) {
        <p>
          <small class="muted">{{ captions[$index] }}</small>
          <span [innerHTML]="text | typedToHtml"></span>
        </p>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
    }
    p {
      margin: 0;
    }
    small {
      display: block;
      font-size: var(--text-small);
    }
  `,
})
export class InquiryQuestionComponent {
  /** Without the parts in which the patient has written nothing. */
  @Input({ transform: booleanAttribute }) onlyFilled = false;

  readonly captions = captions;
  texts: string[] = [];

  @Input() set content(content: string | null | undefined) {
    this.texts = captions.map((_, index) => this.getContent(content, index));
  }

  /**
   * For "a*#*b" the three calls give "a", "b" and "". Null or undefined gives three empty texts,
   * and a fourth part would be left out.
   */
  getContent(text: string | null | undefined, index: number): string {
    return text?.split('*#*')[index] ?? '';
  }
}
