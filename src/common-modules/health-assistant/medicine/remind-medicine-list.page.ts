/*
 * Shows the medicines on record with dose, frequency and reminder times, and leads on to the pages
 * that edit them. One server reply, held in `reminders`, feeds both the switch state and the list;
 * it is asked for again on each entry to the page. The text methods each turn one medicine of that
 * reply into what is read on its card, and keep no state of their own. Taps hand ids or a
 * frequency on as navigation parameters.
 */
import { Component, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { amountText, isDailyTotal } from '@shared/health-record/dosing';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { PhoneCallsComponent } from '../components/phone-calls.component';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { type MedicineReminders, ReminderSwitch, inOrder } from '../reminder';
import { doseTime, dosesOf } from './dose-times';

/** The drugs that the user takes, each with the times of its reminders. */
@Component({
  selector: 'remind-medicine-list-page',
  imports: [AppSharedModule, PhoneCallsComponent],
  templateUrl: './remind-medicine-list.page.html',
  styleUrl: './remind-medicine-list.page.css',
})
export class RemindMedicineListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly calendar = inject(CalendarUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly server = inject(HealthAssistantServerApis);

  readonly reminders = loaded(() => this.server.treatmentRemindDetail());

  constructor() {
    forgetWhenEntrySaved(() => this.reminders);
  }

  ionViewWillEnter(): void {
    void this.reminders.refresh();
    this.calendar.renew();
  }

  /**
   * The switch may come as 1 or as "1", so it is compared as a number. Before there is a reply,
   * `Number(undefined)` is NaN, which counts as off.
   */
  get isOn(): boolean {
    return Number(this.reminders.value?.remindSwitch) === ReminderSwitch.On;
  }

  /**
   * Empty while the reminders are off, even if the reply carries a list, and empty rather than
   * undefined where the list is missing.
   */
  get medicines(): MedicineReminders[] {
    return (this.isOn && this.reminders.value?.treatmentList) || [];
  }

  /** "每天1g" of what is taken several times a day, "每次5mg" of everything else. */
  doseText(medicine: MedicineReminders): string {
    // An empty amount is handed back as it is, so that no bare "每次" appears; `dosingText` then
    // leaves it out.
    const amount = amountText(medicine);
    return amount && `每${isDailyTotal(medicine) ? '天' : '次'}${amount}`;
  }

  /** "每天2次". What is taken when it is needed has no reminder, and says that: "必要时prn". */
  howOften({ frequencyUnit, frequency, frequencyType }: MedicineReminders): string {
    return frequencyUnit ? `每${frequencyUnit}${frequency ?? ''}次` : (frequencyType ?? '');
  }

  dosingText(medicine: MedicineReminders): string {
    return [this.doseText(medicine), this.howOften(medicine)].filter(Boolean).join(' · ');
  }

  /** "08:00 · 2mg": of "每天3mg", more may be taken in the morning than at night. */
  timesOf(medicine: MedicineReminders): Facts {
    // Places are counted after the sorting: of a plan stored as 20:00, 08:00, the 08:00 dose is
    // "第1次".
    return inOrder(dosesOf(medicine)).map((dose, place) => [
      `第${place + 1}次提醒时间`,
      [doseTime(dose), dose.amount].filter(Boolean).join(' · '),
    ]);
  }

  openDrug({ drugId, drugName }: MedicineReminders): void {
    const drug = { show_id: drugId, show_msg: drugName, type: 'drug' };
    this.knowledgePages.open(drug, 'health-assistant/remind-medicine-list');
  }

  edit({ id: treatmentId, drugId, remindList }: MedicineReminders) {
    // The first reminder alone gives the plan's id, which is undefined where there is none.
    // `treatmentId` goes along because two treatments may share one drug.
    const remindId = remindList?.[0]?.remindMainId;
    return this.appNavCtrl.push('health-assistant/remind-medicine-info', { remindId, drugId, treatmentId });
  }

  /** A plan for how often this one is taken. */
  add({ id: treatmentId, drugId, frequencyUnit, frequency }: MedicineReminders) {
    const wanted = { drugId, treatmentId, frequencyUnit, frequency };
    return this.appNavCtrl.push('health-assistant/remind-medicine-info', wanted);
  }

  openPlans() {
    return this.appNavCtrl.push('health-assistant/remind-medicine-project');
  }
}
