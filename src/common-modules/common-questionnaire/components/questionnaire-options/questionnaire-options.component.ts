import { Component, EventEmitter, Input, Output, booleanAttribute, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { type AnswerEvent, copyOf } from '../../questionnaire/questionnaire';
import { QuestionType, type TemplateOption, type TemplateQuestion } from '../../questionnaire/template';
import { CheckboxComponent } from './checkbox.component';
import { RadioComponent } from './radio.component';

/** What the list to choose from is closed with: an entry of the list, or the user's own words. */
export interface PickedAnswer {
  name?: string;
  customInput?: string;
}

/**
 * A question with whatever it is answered with. The answers go straight into its record:
 *
 *     <km-questionnaire-options-component [question]="question" (outputEvent)="itemSelected($event)" (changed)="save()" />
 */
@Component({
  selector: 'km-questionnaire-options-component',
  imports: [AppSharedModule, CheckboxComponent, QuestionCardComponent, RadioComponent],
  templateUrl: './questionnaire-options.component.html',
  styleUrl: './questionnaire-options.component.css',
})
export class QuestionnaireOptionsComponent {
  @Input({ required: true }) question!: TemplateQuestion;
  /** Its number, where the questions are counted. */
  @Input() index?: number;
  /** It belongs to the question around it. */
  @Input({ transform: booleanAttribute }) isBelow = false;
  /** An answer that other questions may depend on. */
  @Output() readonly outputEvent = new EventEmitter<AnswerEvent>();
  /** Any other answer, also to a question below this one. */
  @Output() readonly changed = new EventEmitter<void>();

  readonly now = new Date();
  readonly QuestionType = QuestionType;

  private readonly appNavCtrl = inject(AppNavController);

  get heading(): string {
    return `${this.index ? `${this.index}.` : '·'} ${this.question.questionContent}`;
  }

  report(option?: TemplateOption): void {
    this.question.error = false;
    this.outputEvent.emit({ question: this.question, option });
  }

  answered(): void {
    this.question.error = false;
    this.changed.emit();
  }

  addLoop(groups: TemplateQuestion[][], model: TemplateQuestion[]): void {
    groups.push(copyOf(model));
    this.changed.emit();
  }

  deleteLoop(groups: TemplateQuestion[][], index: number): void {
    groups.splice(index, 1);
    this.changed.emit();
  }

  /** Has the answer chosen from a list of the server. */
  async itemSelected(): Promise<void> {
    const { question } = this;
    const { result } = await this.appNavCtrl.push('common-questionnaire/kelmora/km-questionnaire-select', {
      selectPageType: Number(question.questionType),
      customInput: question.customInput,
    });
    const picked = await result;
    if (!picked) return;
    question.customInput = picked.customInput ?? '';
    question.textAnswer = picked.customInput || (picked.name ?? '');
    this.answered();
  }
}
