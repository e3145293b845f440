import { Component, Input, booleanAttribute } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import type { QuestionnaireForm } from '../../questionnaire/questionnaire-form';
import { QuestionnaireOptionsComponent } from '../questionnaire-options/questionnaire-options.component';

/**
 * What a questionnaire asks now, in the page's content: beside the names of its sections, or all of it in a row. What the
 * page puts into it stands below the very last question.
 *
 *     <ion-content><questionnaire-sheet [form]="questionnaire" /></ion-content>
 */
@Component({
  selector: 'questionnaire-sheet',
  imports: [AppSharedModule, QuestionnaireOptionsComponent, TwoLevelListComponent],
  template: `
    @if (form.questionnaire?.questionList?.length && form.questionnaire; as questionnaire) {
      @if (isPlain) {
        <ng-container [ngTemplateOutlet]="questions" />
      } @else {
        <two-level-list
          [groups]="questionnaire.summaryList"
          key="summaryName"
          [(selected)]="questionnaire.selectedSummary"
        >
          <ng-container [ngTemplateOutlet]="questions" />
        </two-level-list>
      }

      <ng-template #questions>
        @for (question of isPlain ? questionnaire.askedQuestions : questionnaire.shownQuestions; track question) {
          <km-questionnaire-options-component
            [question]="question"
            (outputEvent)="form.itemSelected($event)"
            (changed)="form.changed()"
          />
          @if (question === questionnaire.questionList.at(-1)) {
            <ng-content />
          }
        }
      </ng-template>
    } @else if (form.questionnaire) {
      <empty-state text="没有找到问卷" />
    } @else {
      <load-state [of]="form.stored" empty="没有找到问卷" />
    }
  `,
  styleUrl: './questionnaire-sheet.component.css',
})
export class QuestionnaireSheetComponent {
  @Input({ required: true }) form!: QuestionnaireForm;
  /** All sections in a row, without their names. */
  @Input({ transform: booleanAttribute }) isPlain = false;
}
