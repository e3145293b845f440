import { Component, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { ReminderKind, ReminderSwitch, type TreatmentRemind } from '../reminder';

/** The user's medicine plans, one a frequency, and the switch of them all. */
@Component({
  selector: 'remind-medicine-project-page',
  imports: [AppSharedModule],
  templateUrl: './remind-medicine-project.page.html',
})
export class RemindMedicineProjectPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly calendar = inject(CalendarUtils);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly underLoading = underLoading();

  readonly plans = loaded(() =>
    this.server.getRemindReadList().pipe(tap((plans) => (this.isOn = isSwitchedOn(plans?.remindSwitch)))),
  );
  isOn = true;
  /** The plan that was opened last. */
  selectedId?: Id;

  ionViewWillEnter(): void {
    void this.plans.refresh();
  }

  async switch(isOn: boolean): Promise<void> {
    this.isOn = isOn;
    const remindSwitch = isOn ? ReminderSwitch.On : ReminderSwitch.Off;
    const send = () => this.server.remindSwitch({ remindSwitch, type: ReminderKind.Medicine });
    const plans = await this.underLoading(() => send().pipe(tap(() => this.calendar.initMedicineReminderCalendar())));
    if (plans) this.plans.value = plans;
  }

  async choose({ id }: TreatmentRemind): Promise<void> {
    this.selectedId = id;
    if (!(await this.underLoading(() => this.server.changeRemindIsSelected(id!)))) return;
    await this.appNavCtrl.push('health-assistant/remind-medicine-info', { remindId: id, isAdd: true });
  }

  async delete({ id }: TreatmentRemind): Promise<void> {
    const remove = () => this.server.delTreatmentRemind({ id: id! });
    const deleted = await this.underLoading(
      () => remove().pipe(tap(() => this.calendar.initMedicineReminderCalendar())),
      { success: '删除成功', failure: '删除失败' },
    );
    if (deleted) await this.plans.renew();
  }

  add() {
    this.selectedId = undefined;
    return this.appNavCtrl.push('health-assistant/remind-medicine-info', { isAdd: true });
  }
}

const isSwitchedOn = (remindSwitch?: ReminderSwitch) => Number(remindSwitch) === ReminderSwitch.On;
