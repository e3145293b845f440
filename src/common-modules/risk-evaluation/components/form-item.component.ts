import { Component, Input, booleanAttribute } from '@angular/core';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { isItemComplete, isItemOpen } from '../answering';
import type { RiskQuestionItem } from '../risk-question';
import { FormTypeComponent } from './form-type.component';

/** An item with its answer, and the items below it, shown by this very component. */
@Component({
  selector: 'form-item-component',
  imports: [FormTypeComponent, QuestionCardComponent],
  template: `
    <question-card
      [heading]="index + '. ' + questionItem.question"
      [isBelow]="isBelow"
      [isMissing]="isTried && !isComplete(questionItem)"
    >
      <form-type-component [formType]="questionItem.type" [formItem]="questionItem" />
      @if (isOpen(questionItem)) {
        @for (child of questionItem.children; track $index) {
          <form-item-component
            isBelow
            [questionItem]="child"
            [index]="index + '-' + ($index + 1)"
            [isTried]="isTried"
          />
        }
      }
    </question-card>
  `,
})
export class FormItemComponent {
  @Input({ required: true }) questionItem!: RiskQuestionItem;
  /** Its place, such as "3-1" for the first item below the third. */
  @Input({ required: true }) index!: string;
  @Input({ transform: booleanAttribute }) isBelow = false;
  /** The user has tried to send, and sees what is missing. */
  @Input() isTried = false;

  readonly isComplete = isItemComplete;
  readonly isOpen = isItemOpen;
}
