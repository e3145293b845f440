/*
 * The page loads the reminders of one plan, groups them by kind and keeps them in memory while the
 * user edits them. Editing opens the page for that kind and puts its answer in place of the old
 * reminder. Applying strips the plan's ids, checks the medicines' doses and sends everything in
 * one request, after which the page closes. The kind may arrive as text or number, so it goes
 * through Number before it is compared or looked up.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { getTitle, weekDayName } from '../health-time-helper';
import { doseChecks, doseTime } from '../medicine/dose-times';
import { medicinesKnown, takenBy } from '../medicine/medicines-taken';
import { type MedicineReminders, type RemindDetail, ReminderKind, type TreatmentRemind } from '../reminder';
import { changesReminders } from '../reminders-changed';
import { examinationPlan, healthHabit, indicatorCheck, schedule } from '../reminder-kinds';

/**
 * The list is replaced, not changed in place, when one of its reminders is edited.
 */
interface KindGroup {
  type: ReminderKind;
  title: string;
  reportList: TreatmentRemind[];
}

/**
 * The page that edits each kind. A kind that is not entered here cannot be edited: edit returns
 * without doing anything.
 */
const editors = new Map<
  ReminderKind,
  (typeof indicatorCheck)['pages']['update'] | 'health-assistant/remind-medicine-info'
>([
  [ReminderKind.Medicine, 'health-assistant/remind-medicine-info'],
  ...[indicatorCheck, schedule, healthHabit, examinationPlan].map(({ type, pages }) => [type, pages.update] as const),
]);

/**
 * The reminders of a recommended plan, which the user may change before they are taken over, all or those of one kind.
 * Until then they stand on this page alone.
 */
@Component({
  selector: 'application-recommendation-detail-page',
  imports: [AppSharedModule],
  templateUrl: './application-recommendation-detail.page.html',
  styleUrl: './application-recommendation-detail.page.css',
})
export class ApplicationRecommendationDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();
  private readonly changesReminders = changesReminders();

  readonly ReminderKind = ReminderKind;
  readonly doseTime = doseTime;
  readonly takenBy = takenBy;

  private readonly id = this.appNavCtrl.getParams<'health-assistant/application-recommendation-detail'>()!.id;
  /**
   * The groups hold the only copy of the user's changes, so a further refresh would overwrite
   * them.
   */
  readonly groups = loaded(() => this.server.remindReportDetailList(this.id).pipe(map(byKind)));

  /** What the user takes, whose times a plan changes. */
  medicines: MedicineReminders[] = [];

  constructor() {
    void untilClosed()(medicinesKnown(this.server).pipe(tap((medicines) => (this.medicines = medicines))));
  }

  /** Only once: what the user has changed would be gone. */
  ionViewWillEnter(): void {
    if (!this.groups.value) void this.groups.refresh();
  }

  /** A medicine without times is given them there. */
  canEdit({ type }: KindGroup, { detailList }: TreatmentRemind): boolean {
    return type === ReminderKind.Medicine || !!detailList?.length;
  }

  /**
   * An empty content falls through to reminderContent, and a name that is missing altogether
   * becomes an empty text.
   */
  nameOf({ type, targetName, content, reminderContent }: TreatmentRemind): string {
    return (Number(type) === ReminderKind.Indicator ? targetName : content || reminderContent) ?? '';
  }

  /** "每周 一 08:00"; "单次 2027-05-01 08:00" of what rings once. */
  timeText({ frequencyUnit }: TreatmentRemind, { monthDay, weekDay, remindTime }: RemindDetail): string {
    // A missing unit counts as ringing once. With "月", day 5 and 08:00 the text is "每月 5日 08:00";
    // parts that are empty are dropped, so no double spaces arise.
    const period = frequencyUnit && frequencyUnit !== '单次' ? `每${frequencyUnit}` : '单次';
    const day = monthDay ? `${monthDay}日` : weekDayName(weekDay);
    return [period, day, remindTime].filter(Boolean).join(' ');
  }

  /**
   * The reminder must be the very object that stands in the group's list, as it is found again by
   * identity. Each edit puts a new object there, so one held from before would match nothing.
   */
  async edit(group: KindGroup, reminder: TreatmentRemind): Promise<void> {
    const editor = editors.get(Number(reminder.type));
    if (!editor) return;
    const { result } = await this.appNavCtrl.push(editor, { remindData: reminder });
    // Spreading an undefined answer adds nothing, so leaving the editor without one keeps the
    // reminder's content. Fields that the answer does not name keep their values too.
    const edited = { ...reminder, ...(await result) };
    group.reportList = group.reportList.map((other) => (other === reminder ? edited : other));
  }

  /**
   * Takes the groups to apply as an argument, so the same steps serve the whole plan or a single
   * kind.
   */
  async apply(groups: readonly KindGroup[]): Promise<void> {
    // Works on copies, so the groups on the page keep their ids and stay as they were if the check
    // or the request fails.
    const remindList = groups.flatMap(({ reportList }) => reportList.map(asNew));
    const medicinePlans = remindList.filter(({ type }) => Number(type) === ReminderKind.Medicine);
    // Medicines may still lack times at this point, so they are checked before anything is sent.
    // One failing medicine holds back the other kinds in the same call as well.
    if (!this.formChecks.pass(medicinePlans.flatMap(doseChecks))) return;
    const send = () => this.server.updateByReport(remindList).pipe(this.changesReminders());
    // The page stays open unless the request succeeds, as the edits exist nowhere else.
    if (await this.underLoading(send, { success: '保存成功' })) this.appNavCtrl.pop();
  }
}

/**
 * Kinds in ascending order, each once: types "3", 1 and 3 give the groups 1 and 3, the latter with
 * two reminders. Within a group the order received is kept.
 */
function byKind(reminders: TreatmentRemind[]): KindGroup[] {
  const types = [...new Set(reminders.map(({ type }) => Number(type)))].sort((one, other) => one - other);
  return types.map((type: ReminderKind) => ({
    type,
    title: getTitle(type),
    reportList: reminders.filter((reminder) => Number(reminder.type) === type),
  }));
}

/** Without the ids of the plan's own, which would be taken for reminders on file. */
const asNew = ({ id: _plan, detailList, ...reminder }: TreatmentRemind): TreatmentRemind => ({
  ...reminder,
  detailList: detailList?.map(({ id: _detail, ...detail }) => detail),
});
