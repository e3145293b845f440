import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { isAnswered, isMissing } from '../../answer-sheet';
import type { EvaluationOption, EvaluationQuestion } from '../../evaluation-question';

/** One question with the field that its type asks for. The answer is written into the question's own record. */
@Component({
  selector: 'health-evaluation-question-component',
  imports: [AppSharedModule, QuestionCardComponent],
  templateUrl: './health-evaluation-question.component.html',
  styles: `
    /* One that may stay open, too. */
    .unanswered {
      box-shadow: inset 0 0 0 1px var(--alert);
    }
    date-field {
      display: grid;
      padding-inline: 12px;
      border-radius: var(--radius-small);
      background: var(--ground);
    }
  `,
})
export class HealthEvaluationQuestionComponent {
  @Input({ required: true }) question!: EvaluationQuestion;
  /** Counted from 1. */
  @Input({ required: true }) index!: number;
  /** The user has tried to send, and sees what is missing. */
  @Input() isTried = false;
  /** An option that has been chosen, which may open another question. */
  @Output() readonly childEvent = new EventEmitter<EvaluationOption>();

  readonly today = new Date();
  readonly isAnswered = isAnswered;
  readonly isMissing = isMissing;

  choose(answerId: Id): void {
    this.question.answerId = answerId;
    const option = this.question.answers?.find((other) => other.answerId === answerId);
    if (option) this.childEvent.emit(option);
  }
}
