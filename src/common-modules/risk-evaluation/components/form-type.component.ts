/*
 * Picks the control for one item: radio buttons for type 1 with a list of answers, a text field
 * for type 2, and otherwise nothing. Both write through ngModel into the item itself, where the
 * checks and the sending read it later.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { RiskQuestionItem } from '../risk-question';

/** What an item is answered with: one of its answers, or a text. A heading has neither. */
@Component({
  selector: 'form-type-component',
  imports: [AppSharedModule],
  template: `
    @if (formType === 1 && formItem.answerList) {
      <ion-radio-group class="answers" [attr.aria-label]="formItem.question" [(ngModel)]="formItem.answer">
        @for (option of formItem.answerList; track option.answer) {
          <ion-radio mode="md" justify="start" labelPlacement="end" [value]="option.answer">{{
            option.answer
          }}</ion-radio>
        }
      </ion-radio-group>
    } @else if (formType === 2) {
      <ion-input
        class="boxed"
        placeholder="请输入内容.."
        [attr.aria-label]="formItem.question"
        [(ngModel)]="formItem.answer"
      />
    }
  `,
})
export class FormTypeComponent {
  @Input() formType?: number;
  /**
   * Changed in place and not reported by an event, so the parent has to pass the item itself;
   * answers given to a copy would be lost.
   */
  @Input({ required: true }) formItem!: RiskQuestionItem;
}
