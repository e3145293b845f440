import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type {
  MedicinePlans,
  MedicineReminderList,
  PhysicalCategory,
  PhysicalProject,
  RemindReport,
  ReminderKind,
  ReminderList,
  ReminderSwitch,
  TreatmentRemind,
} from './reminder';

/** The user's own reminders, recommended ones, and what can be examined. */
@Injectable({ providedIn: 'root' })
export class HealthAssistantServerApis extends ServerApis {
  /** Saves a reminder: changes the one with its `id`, or creates one. Without a `type` it is a medicine plan. */
  getTreatmentRemind(reminder: TreatmentRemind) {
    return this.reply('POST', 'k', 'treatmentRemind', reminder);
  }

  getTreatmentRemindDetail(id: Id) {
    return this.data<TreatmentRemind>('PUT', 'k', 'treatmentRemind/read/detail', { id });
  }

  /** A medicine plan has no `type`. */
  delTreatmentRemind(reminder: { id: Id; type?: ReminderKind }) {
    return this.reply('POST', 'k', 'treatmentRemind/delete', reminder);
  }

  /** The drugs that the user takes. */
  treatmentRemindDetail() {
    return this.data<MedicineReminderList>('PUT', 'k', 'treatmentRemind/read/treatmentRemindDetail');
  }

  indexRemindDetail() {
    return this.data<ReminderList>('PUT', 'k', 'treatmentRemind/read/indexRemindDetail');
  }

  otherRemindDetail() {
    return this.data<ReminderList>('PUT', 'k', 'treatmentRemind/read/otherRemindDetail');
  }

  healthRemindDetail() {
    return this.data<ReminderList>('PUT', 'k', 'treatmentRemind/read/healthRemindDetail');
  }

  physicalRemindDetail() {
    return this.data<ReminderList>('PUT', 'k', 'treatmentRemind/read/physicalRemindDetail');
  }

  /** The medicine plans. */
  getRemindReadList() {
    return this.data<MedicinePlans>('PUT', 'k', 'treatmentRemind/read/list');
  }

  /** Whether there is no medicine plan of this frequency yet. */
  checkRemindFrequency(frequency: { frequency: string; frequencyUnit: string }) {
    return this.data<{ checked: boolean }>('PUT', 'k', 'treatmentRemind/read/checkRemindFrequency', frequency);
  }

  changeRemindIsSelected(id: Id) {
    return this.reply('POST', 'k', 'treatmentRemind/changeIsSelected', { id });
  }

  /** Switches a whole kind on or off. */
  remindSwitch(change: { remindSwitch: ReminderSwitch; type: ReminderKind }) {
    return this.data<MedicinePlans>('POST', 'k', 'treatmentRemind/remindSwitch', change);
  }

  remindReportList() {
    return this.rows<RemindReport>('PUT', 'k', 'treatmentRemind/read/remindReportList');
  }

  /** The reminders of a recommended plan. */
  remindReportDetailList(id: Id) {
    return this.rows<TreatmentRemind>('PUT', 'k', 'treatmentRemind/read/remindReportDetailList', { id });
  }

  /** Makes them the user's own. */
  updateByReport(remindList: TreatmentRemind[]) {
    return this.reply('POST', 'k', 'treatmentRemind/updateByReport', { remindList });
  }

  physicalCategoryList() {
    return this.rows<PhysicalCategory>('POST', 'b', 'physical/physicalCategoryList');
  }

  /** The ids are joined by ",". */
  physicalListByIds(ids: string) {
    return this.rows<PhysicalProject>('POST', 'b', 'physical/physicalListByIds', { ids });
  }
}
