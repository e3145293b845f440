import { Directive, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { HealthDateSelectedComponent } from '../components/health-date-selected.component';
import { ChosenProjectsComponent } from '../components/chosen-projects.component';
import { HabitTimesComponent } from '../components/habit-times.component';
import { changesReminders } from '../reminders-changed';
import { ReminderPage } from './reminder.page';

export const reminderUpdateParts = [
  AppSharedModule,
  ChosenProjectsComponent,
  HabitTimesComponent,
  HealthDateSelectedComponent,
] as const;

/** What is chosen as the index to measure. */
export interface ChosenIndex {
  targetName: string;
  targetId: string | number;
}

/**
 * Writes a reminder, and returns to the list of its kind. One of a recommended plan is not saved: the page answers with
 * what there is to save, for the plan to take over.
 */
@Directive()
export abstract class ReminderUpdatePage extends ReminderPage {
  private readonly changesReminders = changesReminders();
  private readonly formChecks = inject(FormChecks);

  async chooseIndex(): Promise<void> {
    const { result } = await this.appNavCtrl.push('health-assistant/indicator-detection-index-tree');
    Object.assign(this.form, await result);
  }

  async chooseProjects(): Promise<void> {
    const ids = this.form.targetName;
    const { result } = await this.appNavCtrl.push('health-assistant/examination-plan-index-tree', { ids });
    this.form.targetName = (await result) ?? ids;
  }

  async save(): Promise<void> {
    if (!this.formChecks.pass(this.kind.checks(this.form))) return;
    const { type, pages } = this.kind;
    const record = { ...this.kind.sent(this.form), isSelected: 2, type };
    if (this.params.remindData) {
      this.appNavCtrl.pop(record);
      return;
    }
    const send = () => this.server.getTreatmentRemind({ ...record, id: this.id }).pipe(this.changesReminders());
    if (await this.reminder.submit(send, { success: '保存成功' })) this.appNavCtrl.back(pages.list);
  }
}
