/*
 * Lists the rows of a search that its parent owns and reports what is tapped. Sending and editing
 * go out as events for the parent to act on, while a preview is opened from here. `more-rows`
 * works on the same list object, so rows that are added to it show up above.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import create from '@icons/create-outline.svg';
import paperPlane from '@icons/paper-plane-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { type QuestionnaireTemplate, isOfCloud } from '../../questionnaire';
import type { TemplateSearch } from '../../template-search';
import { QuestionBItemComponent } from '../question-b-item/question-b-item.component';

/** Templates to send or, if they are the doctor's own, to edit. A tap beside the two buttons shows the questions. */
@Component({
  selector: 'question-b-choices-component',
  imports: [AppSharedModule, QuestionBItemComponent],
  template: `
    <ion-list class="card">
      @for (item of templates.list.rows; track item.id) {
        <ion-item>
          <button type="button" class="preview" [attr.aria-label]="'预览' + item.name" (click)="preview(item)">
            <question-b-item-component [item]="item" />
          </button>
          @if (!isOfCloud(item)) {
            <button slot="end" [icon]="create" [label]="'编辑' + item.name" (click)="edited.emit(item)"></button>
          }
          <button slot="end" [icon]="paperPlane" [label]="'发送' + item.name" (click)="chosen.emit(item)"></button>
        </ion-item>
      }
    </ion-list>
    <more-rows [list]="templates.list" text="加载中..." empty="没有找到问卷" />
  `,
  styles: `
    .preview {
      flex: 1;
      min-width: 0;
      text-align: start;
    }
    .icon-button {
      margin: 0;
    }
  `,
})
export class QuestionBChoicesComponent {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Shared with the parent, not copied: in `ModalListComponent` the search field changes the same
   * object that this list draws.
   */
  @Input({ required: true }) templates!: TemplateSearch;
  @Output() readonly chosen = new EventEmitter<QuestionnaireTemplate>();
  /**
   * Comes from a button that is drawn where `isOfCloud` is false, so templates of the cloud are
   * not emitted here.
   */
  @Output() readonly edited = new EventEmitter<QuestionnaireTemplate>();

  readonly create = create;
  readonly paperPlane = paperPlane;
  readonly isOfCloud = isOfCloud;

  /**
   * The template travels whole under `params`, next to `hideEdit`, so the two must not be
   * flattened into one object.
   */
  preview(template: QuestionnaireTemplate): void {
    void this.appNavCtrl.push('group/question-b-detail', { params: template, hideEdit: true });
  }
}
