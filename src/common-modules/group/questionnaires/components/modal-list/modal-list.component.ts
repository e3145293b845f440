/*
 * Joins a search field and a list of templates in a dialog. The field writes `templates.text` and
 * starts `templates.list.search`, the list draws its rows from the same `templates` object, and a
 * choice in it ends in `close`. The first rows are asked for in `ngOnInit`, before anything is
 * typed.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import type { QuestionnaireTemplate } from '../../questionnaire';
import { templateSearch } from '../../template-search';
import { QuestionBChoicesComponent } from '../question-b-choices/question-b-choices.component';

/** What the doctor wants to do with the template. */
enum TemplateCallback {
  /**
   * The numbers leave the dialog as `callback`. As the enum is not exported, an opener has to
   * compare with 1 and 2 themselves.
   */
  Send = 1,
  Edit = 2,
}

/** Picks a template to send or to edit. A dialog that closes with `{ callback, item }`. Nothing opens it yet. */
@Component({
  selector: 'modal-list-component',
  imports: [AppSharedModule, QuestionBChoicesComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <search-field
          placeholder="查找问卷"
          wait="600"
          [(text)]="templates.text"
          (searched)="templates.list.search($event)"
        />
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <question-b-choices-component
        [templates]="templates"
        (chosen)="close(callbacks.Send, $event)"
        (edited)="close(callbacks.Edit, $event)"
      />
    </ion-content>
  `,
})
export class ModalListComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  readonly templates = templateSearch();
  /**
   * A template reaches class members, not the names of the module, hence the enum as a field.
   */
  readonly callbacks = TemplateCallback;

  ngOnInit(): void {
    void this.templates.restart();
  }

  close(callback: TemplateCallback, item: QuestionnaireTemplate): void {
    void this.dialog.dismiss({ callback, item });
  }
}
