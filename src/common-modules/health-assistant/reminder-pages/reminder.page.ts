import { Directive, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { type StoredFields, type StoredForm, storedForm } from '@shared/forms/stored-form';
import { type Observable, map, of } from 'rxjs';
import { ChosenProjectsComponent } from '../components/chosen-projects.component';
import { HabitTimesComponent } from '../components/habit-times.component';
import { HealthDateSelectedComponent } from '../components/health-date-selected.component';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { type PhysicalCategory, ReminderKind, type TreatmentRemind } from '../reminder';
import { type ReminderForm, formOf, isOver, newReminder } from '../reminder-form';
import type { KindOfReminder } from '../reminder-kinds';
import { changesReminders } from '../reminders-changed';

export const reminderParts = [
  AppSharedModule,
  ChosenProjectsComponent,
  HabitTimesComponent,
  HealthDateSelectedComponent,
] as const;

export interface ReminderPageParams extends Partial<Record<KindOfReminder['idName'], Id>> {
  /** A reminder of a recommended plan, which is not on file. */
  remindData?: TreatmentRemind;
}

/** What is chosen as the index to measure. */
export interface ChosenIndex {
  targetName: string;
  targetId: string | number;
}

/**
 * One reminder: the stored one whose id the page is opened with, one of a recommended plan, or a new one. Locked, it is
 * there to read, and leads to its editor.
 *
 * An editor returns to the list of its kind. One of a recommended plan is not saved: the page answers with what there is to
 * save, for the plan to take over.
 */
@Directive()
export abstract class ReminderPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly changesReminders = changesReminders();
  private readonly formChecks = inject(FormChecks);

  readonly ReminderKind = ReminderKind;
  private readonly params: ReminderPageParams = this.appNavCtrl.getParams() ?? {};
  private readonly id?: Id;
  readonly isLocked: boolean;
  readonly reminder: StoredForm<ReminderForm>;
  /** Missing as long as nothing else was chosen than what is on file. */
  chosenProjects?: PhysicalCategory[];

  constructor(
    readonly kind: KindOfReminder,
    { isLocked = false } = {},
  ) {
    this.id = this.params[kind.idName];
    this.isLocked = isLocked;
    this.reminder = storedForm<ReminderForm>(newReminder(kind.cycles), () => this.load(), {
      unasked: ({ targetName }) => targetName,
    });
    const { keeps } = kind;
    if (this.params.remindData && keeps) {
      wayBack(() => this.appNavCtrl.pop(Object.fromEntries(keeps.map((field) => [field, this.form[field]]))));
    }
  }

  /** Stored, or part of a recommended plan; otherwise it is written anew. */
  get isStored(): boolean {
    return !!(this.id || this.params.remindData);
  }

  get title(): string {
    const { says, title } = this.kind;
    return says?.form ? (this.isStored ? '编辑' : '新增') + says.form : title;
  }

  get form(): ReminderForm {
    return this.reminder.form;
  }

  edit() {
    return this.appNavCtrl.push(this.kind.pages.update, { [this.kind.idName]: this.id });
  }

  async chooseIndex(): Promise<void> {
    const { result } = await this.appNavCtrl.push('health-assistant/indicator-detection-index-tree');
    Object.assign(this.form, await result);
  }

  async chooseProjects(): Promise<void> {
    const ids = this.form.targetName;
    const { result } = await this.appNavCtrl.push('health-assistant/examination-plan-index-tree', { ids });
    const chosen = await result;
    if (!chosen) return;
    this.chosenProjects = chosen;
    this.form.targetName = chosen.flatMap(({ projectList }) => projectList?.map(({ id }) => id) ?? []).join(',');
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
    const success = isOver(this.form) ? '保存成功，但提醒时间已过，不会再提醒' : '保存成功';
    if (await this.reminder.submit(send, { success })) this.appNavCtrl.back(pages.list);
  }

  private load(): Observable<StoredFields<ReminderForm> | null> | undefined {
    const { remindData } = this.params;
    if (remindData) return of(formOf(remindData));
    return this.id
      ? this.server.getTreatmentRemindDetail(this.id).pipe(map((record) => record && formOf(record)))
      : undefined;
  }
}
