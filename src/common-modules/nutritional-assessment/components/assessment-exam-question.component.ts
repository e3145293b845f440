import { Component, Input, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { asksForAny, asksForOne, asksForText, hasText, isQuestionComplete, writeBeside } from '../answering';
import type { NutritionQuestion } from '../nutrition-question';
import { PositionGuideModal } from './position-guide-modal.component';

/** A question with what it is answered with, and the questions below it, shown by this very component. */
@Component({
  selector: 'assessment-exam-question-component',
  imports: [AppSharedModule, QuestionCardComponent],
  templateUrl: './assessment-exam-question.component.html',
  styleUrl: './assessment-exam-question.component.css',
})
export class AssessmentExamQuestionComponent {
  private readonly modalUtils = inject(ModalUtils);

  @Input({ required: true }) question!: NutritionQuestion;
  /** Of the question, or of the one above it; counted from 1. */
  @Input({ required: true }) index!: number;
  /** Among those below one question. */
  @Input() chidrenIndex?: number;
  /** The user has tried to send, and sees what is missing. */
  @Input() isTried = false;

  readonly asksForOne = asksForOne;
  readonly asksForAny = asksForAny;
  readonly asksForText = asksForText;
  readonly hasText = hasText;
  readonly writeBeside = writeBeside;
  readonly isComplete = isQuestionComplete;

  get label(): string {
    return `${this.index}.${this.chidrenIndex ?? ''} ${this.question.questionName}`;
  }

  showGuide() {
    return this.modalUtils.openDialog(PositionGuideModal, { positionType: Number(this.question.positionType) });
  }
}
