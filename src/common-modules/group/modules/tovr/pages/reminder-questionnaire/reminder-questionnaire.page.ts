/*
 * Searches questionnaire templates page by page and passes the ticked ones to the page that sets
 * their send times. Both pages work on the same record objects, so a time set there is still on
 * the record when the doctor comes back. Each entry reloads the list, and `withTick` carries the
 * ticked records over into the new rows.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type PagedList, pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { QuestionBCheckboxComponent } from '../../../../questionnaires/components/question-b-checkbox/question-b-checkbox.component';
import type { QuestionnaireTemplate } from '../../../../questionnaires/questionnaire';
import { TovrServer } from '../../tovr.server';

/** Picks the questionnaires that a reminder is to bring. */
@Component({
  selector: 'reminder-questionnaire-page',
  imports: [AppSharedModule, QuestionBCheckboxComponent],
  templateUrl: './reminder-questionnaire.page.html',
})
export class ReminderQuestionnairePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);

  private readonly params = this.appNavCtrl.getParams<'group/tovr/reminder-questionnaire'>()!;
  readonly templates: PagedList<QuestionnaireTemplate, string> = pagedList(
    (page, templateName: string) =>
      this.server
        .findQuestionnaireTemplateListOfPage({ templateName, ...page })
        .pipe(map((templates) => templates.map((template) => this.withTick(template)))),
    { query: '', pageSize: 20 },
  );

  ionViewWillEnter(): void {
    // Also runs on return from the page that creates a questionnaire, so that a new one can show
    // up.
    void this.templates.refresh();
  }

  create(): void {
    void this.appNavCtrl.push('group/question-b-create');
  }

  next(): void {
    // The array is new but its records are not: the next page writes the times onto these very
    // objects.
    const list = this.templates.rows.filter(({ checked }) => checked);
    if (list.length) void this.appNavCtrl.push('group/tovr/questionnaire-set-time', { ...this.params, list });
    else void this.toastUtils.showToast('请选择问卷');
  }

  /** Whatever was ticked keeps its record, which holds the send time as well. */
  private withTick(template: QuestionnaireTemplate): QuestionnaireTemplate {
    // Looks among the rows held so far, with ids compared as text.
    const ticked = this.templates.rows.find(({ id, checked }) => checked && String(id) === String(template.id));
    // The server's fields are written into the old object, and what they don't name survives. A
    // ticked record with `intervalDays` 3 stays the same object, keeps its tick and the 3, and
    // takes a changed name. An unticked template starts from an empty object, so a time set
    // earlier is gone.
    return Object.assign(ticked ?? {}, template);
  }
}
