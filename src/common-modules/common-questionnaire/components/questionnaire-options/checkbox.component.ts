import { Component, EventEmitter, Input, Output } from '@angular/core';
import { replacedBy } from '../../questionnaire/questionnaire';
import type { TemplateOption, TemplateQuestion } from '../../questionnaire/template';

/** One of the options of which several may hold, unless one of them stands alone. */
@Component({
  selector: 'checkbox-component',
  template: `
    <label>
      <input
        type="checkbox"
        [name]="'checkbox_' + question.questionId + '_' + question.inputName"
        [value]="option.optionId"
        [checked]="option.selected"
        (change)="itemSelected(option, $event)"
      />
      {{ option.optionContent }}
    </label>
  `,
  styleUrl: '../../../../shared/questionnaires/option-row.css',
})
export class CheckboxComponent {
  @Input({ required: true }) question!: TemplateQuestion;
  @Input({ required: true }) option!: TemplateOption;
  @Output() readonly outputEvent = new EventEmitter<TemplateOption>();

  itemSelected(option: TemplateOption, { target }: Event): void {
    tick(this.question, option, (target as HTMLInputElement).checked);
    this.outputEvent.emit(option);
  }
}

/** An exclusive option takes the place of all others, and any other the place of an exclusive one. */
export function tick(question: TemplateQuestion, option: TemplateOption, isTicked: boolean): void {
  option.selected = isTicked;
  if (isTicked) for (const other of replacedBy(question, option)) other.selected = false;
  const ticked = (question.options ?? []).filter(({ selected }) => selected);
  question.answerIds = ticked.map(({ optionId }) => optionId).join(',');
}
