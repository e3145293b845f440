import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { QuestionBCheckboxComponent } from '../../../../questionnaires/components/question-b-checkbox/question-b-checkbox.component';
import { templatesChanged } from '../../../../questionnaires/template-search';
import type { ReminderParams } from '../../reminder';
import { TovrServer } from '../../tovr.server';

/** Picks the questionnaires that a reminder is to bring. */
@Component({
  selector: 'reminder-questionnaire-page',
  imports: [AppSharedModule, QuestionBCheckboxComponent],
  templateUrl: './reminder-questionnaire.page.html',
})
export class ReminderQuestionnairePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);

  private readonly params = this.appNavCtrl.getParams<ReminderParams & object>()!;
  readonly templates = pagedList(
    (page, templateName: string) => this.server.findQuestionnaireTemplateListOfPage({ templateName, ...page }),
    { query: '', pageSize: 20 },
  );

  /** Once, and whenever a template is saved: the ticks have to outlive the way to the send times and back. */
  constructor() {
    void this.templates.refresh();
    whenPublished(templatesChanged, () => this.templates.refresh());
  }

  create(): void {
    void this.appNavCtrl.push('group/question-b-create');
  }

  next(): void {
    const list = this.templates.rows.filter(({ checked }) => checked);
    if (list.length) void this.appNavCtrl.push('group/tovr/questionnaire-set-time', { ...this.params, list });
    else void this.toastUtils.showToast('请选择问卷');
  }
}
