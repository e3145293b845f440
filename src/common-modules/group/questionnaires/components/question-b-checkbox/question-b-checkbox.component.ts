/*
 * Draws one template as a row whose checkbox is bound both ways to `item.checked`. There is no
 * output: whoever passed the object in reads the tick from it.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { QuestionnaireTemplate } from '../../questionnaire';
import { QuestionBItemComponent } from '../question-b-item/question-b-item.component';

/** A template to be ticked: writes `checked` into it. Stands in an `ion-list`. */
@Component({
  selector: 'question-b-checkbox-component',
  imports: [AppSharedModule, QuestionBItemComponent],
  template: `
    @if (item) {
      <ion-item>
        <ion-checkbox justify="space-between" [(ngModel)]="item.checked">
          <question-b-item-component [item]="item" />
        </ion-checkbox>
      </ion-item>
    }
  `,
})
export class QuestionBCheckboxComponent {
  /**
   * Has to be the caller's own object, as a tick on a copy would stay unseen there.
   */
  @Input() item?: QuestionnaireTemplate;
}
