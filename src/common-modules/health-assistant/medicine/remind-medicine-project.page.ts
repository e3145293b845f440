/*
 * Lists the medicine plans under their common switch, and opens, adds or deletes them. The
 * server's reply is held in `plans` and is asked for again on each entry. Requests run through
 * `underLoading`, and its result decides whether a method goes on, as a plan's editor opens only
 * after the server has taken the choice. Switching and deleting also pass through
 * `changesReminders`.
 */
import { Component, inject } from '@angular/core';
import { orElse } from '@core/http/or-else';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { PhoneCallsComponent } from '../components/phone-calls.component';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { changesReminders } from '../reminders-changed';
import { medicinesTaken, namesOf } from './medicines-taken';
import { type MedicinePlans, ReminderKind, ReminderSwitch, type TreatmentRemind } from '../reminder';

/** The user's medicine plans, one a frequency, and the switch of them all. */
@Component({
  selector: 'remind-medicine-project-page',
  imports: [AppSharedModule, PhoneCallsComponent],
  templateUrl: './remind-medicine-project.page.html',
  styles: `
    .add {
      margin: var(--gap) auto;
    }
  `,
})
export class RemindMedicineProjectPage implements ViewWillEnter {
  private readonly alertUtils = inject(AlertUtils);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly underLoading = underLoading();
  private readonly changesReminders = changesReminders();

  readonly plans = loaded(() =>
    this.server.getRemindReadList().pipe(
      // Whoever has never switched them on has none.
      map((plans): MedicinePlans => plans ?? { remindSwitch: ReminderSwitch.Off }),
    ),
  );
  /** The plan that was opened last. */
  selectedId?: Id;

  constructor() {
    forgetWhenEntrySaved(() => this.plans);
  }

  ionViewWillEnter(): void {
    void this.plans.refresh();
  }

  isOn({ remindSwitch }: MedicinePlans): boolean {
    return Number(remindSwitch) === ReminderSwitch.On;
  }

  /**
   * The passed object is changed before the request is sent, so whatever reads it has the new
   * state at once. If the request comes to nothing, the former value is put back and the plans are
   * read again.
   */
  async switch(plans: MedicinePlans, isOn: boolean): Promise<void> {
    // Has to be read before the next lines overwrite it, as it is the only way back.
    const former = plans.remindSwitch;
    const remindSwitch = isOn ? ReminderSwitch.On : ReminderSwitch.Off;
    plans.remindSwitch = remindSwitch;
    const change = { remindSwitch, type: ReminderKind.Medicine };
    const send = () => this.server.remindSwitch(change).pipe(this.changesReminders());
    const switched = await this.underLoading(send, { onlySets: true });
    if (switched) return;
    // Whether the phone rings is for the server to say.
    plans.remindSwitch = former;
    await this.plans.refresh();
  }

  /**
   * `selectedId` is set first and stays even if the request fails; only the way to the editor
   * depends on the answer.
   */
  async choose({ id }: TreatmentRemind): Promise<void> {
    this.selectedId = id;
    if (!(await this.underLoading(() => this.server.changeRemindIsSelected(id!), { onlySets: true }))) return;
    await this.appNavCtrl.push('health-assistant/remind-medicine-info', { remindId: id, isAdd: true });
  }

  async delete(plan: TreatmentRemind): Promise<void> {
    // Finds the names for the question. A failed look-up yields the general word "用药" instead, so
    // the question is still asked and the plan can still be deleted.
    const look = () =>
      medicinesTaken(this.server).pipe(
        map((medicines) => namesOf(plan, medicines)),
        orElse('用药'),
      );
    const silenced = await this.underLoading(look, { onlyReads: true });
    // Undefined ends the deletion, while an empty text goes on. A plain falsy test here would make
    // a plan that no medicine uses impossible to delete.
    if (silenced === undefined) return;
    const message = `删除后，手机不再提醒${silenced}。`;
    // With nothing to silence there is no question, and the plan is deleted straight away.
    if (silenced && !(await this.alertUtils.confirm({ message, okText: '删除' }))) return;
    const remove = () => this.server.delTreatmentRemind({ id: plan.id! }).pipe(this.changesReminders());
    await this.underLoading(remove, { success: '删除成功', failure: '删除失败', onlySets: true });
  }

  add() {
    // A new plan has no id yet, so the one opened before must not stay selected.
    this.selectedId = undefined;
    return this.appNavCtrl.push('health-assistant/remind-medicine-info', { isAdd: true });
  }
}
