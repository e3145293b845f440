import { Component, EventEmitter, Input, Output } from '@angular/core';
import arrowDown from '@icons/arrow-down.svg';
import arrowUp from '@icons/arrow-up.svg';
import removeCircle from '@icons/remove-circle-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { type QuestionnaireOption, type QuestionnaireQuestion, QuestionnaireQuestionType } from '../../questionnaire';
import { offersOptions } from '../../template-checks';

/** The list was changed, or something in it is to be moved, which is for the page to do. */
export type QuestionBEdit =
  | { items: QuestionnaireQuestion[] }
  | { handleName: 'up' | 'down'; params: number }
  | { handleName: 'upOption' | 'downOption'; params: { data: QuestionnaireOption[]; index: number } };

/** Writes the questions of a template, in the page’s own list. */
@Component({
  selector: 'question-b-edit-component',
  imports: [AppSharedModule],
  templateUrl: './question-b-edit.component.html',
  styleUrl: './question-b-edit.component.css',
})
export class QuestionBEditComponent {
  @Input() items?: QuestionnaireQuestion[];
  @Output() readonly childEvent = new EventEmitter<QuestionBEdit>();

  readonly arrowUp = arrowUp;
  readonly arrowDown = arrowDown;
  readonly removeCircle = removeCircle;
  readonly offersOptions = offersOptions;
  readonly types = [
    { value: `${QuestionnaireQuestionType.SingleChoice}`, name: '单选' },
    { value: `${QuestionnaireQuestionType.MultipleChoice}`, name: '多选' },
    { value: `${QuestionnaireQuestionType.FillIn}`, name: '填空' },
  ];

  /** The options of one type are none of another. */
  setType(question: QuestionnaireQuestion, type: string): void {
    if (`${question.type}` === type) return;
    question.type = type;
    if (offersOptions(question)) question.options = [{ optionContent: '' }];
    else delete question.options;
  }

  addOption(question: QuestionnaireQuestion): void {
    (question.options ??= []).push({ optionContent: '' });
    this.tellChange();
  }

  removeFrom(list: unknown[], index: number): void {
    list.splice(index, 1);
    this.tellChange();
  }

  /** Among the questions, or among the options of one. */
  askToMove(to: 'up' | 'down', list: QuestionnaireQuestion[] | QuestionnaireOption[], index: number): void {
    if (list === this.items) this.childEvent.emit({ handleName: to, params: index });
    else this.childEvent.emit({ handleName: `${to}Option`, params: { data: list as QuestionnaireOption[], index } });
  }

  private tellChange(): void {
    this.childEvent.emit({ items: this.items! });
  }
}
