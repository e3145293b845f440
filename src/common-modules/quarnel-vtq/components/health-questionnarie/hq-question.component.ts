import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { isComposing } from '@shared/forms/composing';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { OptionType } from '@shared/questionnaires/questionnaire-enums';
import type { HqSelection } from '../../health-assessment';
import type { HqOption, HqQuestion } from '../../questionnaires';

let made = 0;

/**
 * A question with what it is answered with and, below its options, the questions that follow, shown by this very
 * component.
 */
@Component({
  selector: 'hq-question-component',
  imports: [AppSharedModule, QuestionCardComponent],
  templateUrl: './hq-question.component.html',
  styleUrls: ['../../../../shared/questionnaires/option-row.css', './hq-question.component.css'],
})
export class HqQuestionComponent {
  @Input({ required: true }) question!: HqQuestion;
  /** The option below which the question stands, and whose option that is. */
  @Input() preParent?: HqOption;
  @Input() supParentItem?: HqQuestion;
  @Output() readonly selected = new EventEmitter<HqSelection>();

  readonly types = OptionType;
  /** The same question may stand below several options, and on several open pages. */
  readonly group = `hq-question-${++made}`;

  get type(): OptionType {
    return Number(this.question.optionType);
  }

  choose(item: HqOption): void {
    this.question.value = item.optionId;
    this.report('radio', item);
  }

  tick(item: HqOption, { target }: Event): void {
    item.checked = (target as HTMLInputElement).checked;
    this.report('checkbox', item);
  }

  /**
   * What is written below an option is about that option, and chooses it. To delete there chooses nothing, and who has never
   * smoked writes 0 below "吸烟", or "无", which begins as "wu".
   */
  chooseAbove(event: Event): void {
    const isDeleting = (event as InputEvent).inputType?.startsWith('delete');
    if (!this.preParent || isDeleting || isComposing(event)) return;
    if (!/^\s*(0|无|没有?)?\s*$/.test(this.question.answerContent ?? '')) this.report('text', this.preParent);
  }

  private report(type: HqSelection['type'], item: HqOption): void {
    const { question: parentItem, preParent, supParentItem } = this;
    this.selected.emit({ type, item, parentItem, preParent, supParentItem });
  }
}
