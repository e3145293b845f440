/*
 * Draws templates as rows and reports a tapped one to the parent through `childEvent`; it opens
 * nothing itself. The icon at the end of a row depends first on whether the row is the chosen one
 * and then on where the template comes from.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import create from '@icons/create-outline.svg';
import eye from '@icons/eye-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { type QuestionnaireTemplate, isOfCloud } from '../../questionnaire';
import { QuestionBItemComponent } from '../question-b-item/question-b-item.component';

/** Templates to open: the doctor's own to be edited, those of the cloud to be read. */
@Component({
  selector: 'question-b-list-component',
  imports: [AppSharedModule, QuestionBItemComponent],
  template: `
    <ion-list class="card">
      @for (item of items; track item.id) {
        <ion-item button [detail]="false" (click)="childEvent.emit({ handleName: 'itemSelected', params: item })">
          <question-b-item-component [item]="item" />
          @if (hasOption && item.id === questionnaireTemplateId) {
            <ion-icon slot="end" name="checkmark-circle" color="primary" role="img" aria-label="已选择" />
          } @else {
            <ion-icon slot="end" color="medium" [icon]="isOfCloud(item) ? eye : create" aria-hidden="true" />
          }
        </ion-item>
      }
    </ion-list>
  `,
})
export class QuestionBListComponent {
  @Input() items?: QuestionnaireTemplate[];
  /** The one that is chosen, where the list is there to choose from. */
  @Input() questionnaireTemplateId?: Id | null;
  /**
   * The tick needs this flag and a matching id; without the flag a given id has no effect. The ids
   * are compared with `===`, so 83 and "83" would not match.
   */
  @Input() hasOption?: boolean | null;
  /**
   * A tap emits the same event for both kinds of template, so the parent has to tell them apart.
   */
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'itemSelected'; params: QuestionnaireTemplate }>();

  readonly create = create;
  readonly eye = eye;
  readonly isOfCloud = isOfCloud;
}
