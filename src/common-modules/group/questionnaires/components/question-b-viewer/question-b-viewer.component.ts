/*
 * Previews the answer area of one question, with nothing in it that can be filled in.
 * `offersOptions` decides between a row for each option and an empty box, and `isSingleChoice`
 * then picks circles or squares for the rows. A question whose type is not chosen yet shows
 * nothing.
 */
import { Component, Input } from '@angular/core';
import square from '@icons/square-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { type QuestionnaireQuestion, QuestionnaireQuestionType } from '../../questionnaire';
import { offersOptions } from '../../template-checks';

/** What a patient will find below a question: the options, or room for a text. */
@Component({
  selector: 'question-b-viewer-component',
  imports: [AppSharedModule],
  template: `
    @if (item?.type) {
      @if (offersOptions(item!)) {
        @for (option of item!.options; track $index) {
          <p>
            @if (isSingleChoice) {
              <ion-icon name="ellipse-outline" aria-hidden="true" />
            } @else {
              <ion-icon [icon]="square" aria-hidden="true" />
            }
            <span>{{ option.optionContent }}</span>
          </p>
        }
      } @else {
        <div></div>
      }
    }
  `,
  styles: `
    p {
      display: flex;
      gap: 10px;
      align-items: flex-start;
      margin: 0;
      padding-block: 6px;
      overflow-wrap: anywhere;
    }
    ion-icon {
      flex: none;
      margin-top: 2px;
      color: var(--text-muted);
      font-size: 1.25rem;
    }
    div {
      min-height: 44px;
      border: 1px solid var(--line);
      border-radius: var(--radius-small);
    }
  `,
})
export class QuestionBViewerComponent {
  @Input() item?: QuestionnaireQuestion;

  readonly square = square;
  /**
   * The same check that the editor uses when a type is changed, so both agree on which questions
   * have options.
   */
  readonly offersOptions = offersOptions;

  /**
   * The type may be a number or a text, so it is converted first: 1 and "1" both give circles. A
   * missing item gives `NaN`, which equals no type.
   */
  get isSingleChoice(): boolean {
    return Number(this.item?.type) === QuestionnaireQuestionType.SingleChoice;
  }
}
