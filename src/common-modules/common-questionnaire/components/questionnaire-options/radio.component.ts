/*
 * Shows one answer option of a question as a native radio button. The chosen answer lives in the
 * question object that the parent passes in, not in this component: a click writes the option's id
 * into the question and then emits the option. Whether the button is checked is derived from the
 * question again.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { TemplateOption, TemplateQuestion } from '../../questionnaire/template';

/** One of several options. The browser's own control: a questionnaire has hundreds of them. */
@Component({
  selector: 'radio-component',
  template: `
    <label>
      <input
        type="radio"
        [name]="'radio_' + question.questionId + '_' + question.inputName"
        [value]="option.optionId"
        [checked]="isChosen"
        (change)="itemSelected(option)"
      />
      {{ option.optionContent }}
    </label>
  `,
  styleUrl: '../../../../shared/questionnaires/option-row.css',
})
export class RadioComponent {
  @Input({ required: true }) question!: TemplateQuestion;
  @Input({ required: true }) option!: TemplateOption;
  @Output() readonly outputEvent = new EventEmitter<TemplateOption>();

  /**
   * Compares as text because the two ids may differ in type: an answerId of 1403 still matches an
   * optionId of "1403", which strict equality alone would miss.
   */
  get isChosen(): boolean {
    return String(this.question.answerId) === String(this.option.optionId);
  }

  /**
   * Both writes come before the emit, so a listener already finds the new answer in the question,
   * and the question's type on the option it receives.
   */
  itemSelected(option: TemplateOption): void {
    this.question.answerId = option.optionId;
    option.questionType = this.question.questionType;
    this.outputEvent.emit(option);
  }
}
