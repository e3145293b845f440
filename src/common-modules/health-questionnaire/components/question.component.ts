import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { QuestionCardComponent } from '@shared/questionnaires/question-card.component';
import { OptionType } from '@shared/questionnaires/questionnaire-enums';
import { chooseOption, isAnswered, isLeftOut, isOf, isOpen, isSelected } from '../answering';
import type { QuestionnaireQuestion } from '../questionnaire';

const typeNames: Record<OptionType, string> = {
  [OptionType.One]: '单选',
  [OptionType.Any]: '多选',
  [OptionType.Text]: '填空',
};

/**
 * Questions with their options, and below a chosen option the questions that follow from it, shown by this very
 * component.
 */
@Component({
  selector: 'question-component',
  imports: [FormsModule, IonIcon, IonInput, QuestionCardComponent],
  templateUrl: './question.component.html',
  styleUrl: './question.component.css',
})
export class QuestionComponent {
  @Input() questionList: readonly QuestionnaireQuestion[] = [];
  /** What the numbers of questions begin with that follow from another, such as "2.3.". */
  @Input() parentIndex = '';
  /** The user has tried to send, and sees what is missing. */
  @Input() isTried = false;

  readonly types = OptionType;
  readonly isOf = isOf;
  readonly choose = chooseOption;
  readonly isAnswered = isAnswered;
  readonly isLeftOut = isLeftOut;
  readonly isOpen = isOpen;
  readonly isSelected = isSelected;

  typeOf({ optionType }: QuestionnaireQuestion): string {
    return typeNames[Number(optionType) as OptionType] ?? '';
  }

  /** The option's place is named at the top alone: below it would only repeat what stands above. */
  indexBelow(position: number, optionPosition: number): string {
    return this.parentIndex ? `${this.parentIndex}${position + 1}.` : `${position + 1}.${optionPosition + 1}.`;
  }
}
