import { Directive, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { type StoredFields, type StoredForm, storedForm } from '@shared/forms/stored-form';
import { type Observable, map, of } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { ReminderKind, type TreatmentRemind } from '../reminder';
import { type ReminderForm, formOf, newReminder } from '../reminder-form';
import type { KindOfReminder } from '../reminder-kinds';

export interface ReminderPageParams extends Partial<Record<KindOfReminder['idName'], Id>> {
  /** A reminder of a recommended plan, which is not on file. */
  remindData?: TreatmentRemind;
}

/** One reminder: the stored one whose id the page is opened with, one of a recommended plan, or a new one. */
@Directive()
export abstract class ReminderPage {
  readonly ReminderKind = ReminderKind;
  protected readonly appNavCtrl = inject(AppNavController);
  protected readonly server = inject(HealthAssistantServerApis);

  protected readonly params: ReminderPageParams = this.appNavCtrl.getParams() ?? {};
  protected readonly id?: Id;
  readonly reminder: StoredForm<ReminderForm>;

  constructor(readonly kind: KindOfReminder) {
    this.id = this.params[kind.idName];
    this.reminder = storedForm<ReminderForm>(newReminder(kind.cycles), () => this.load());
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

  private load(): Observable<StoredFields<ReminderForm> | null> | undefined {
    const { remindData } = this.params;
    if (remindData) return of(formOf(remindData));
    return this.id
      ? this.server.getTreatmentRemindDetail(this.id).pipe(map((record) => record && formOf(record)))
      : undefined;
  }
}
