import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { type Observable, forkJoin, map, of, tap } from 'rxjs';
import { doseTwice } from '@shared/health-record/dosing';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { type MedicineReminders, type RemindDetail, type TreatmentRemind, inOrder } from '../reminder';
import { changesReminders } from '../reminders-changed';
import {
  type Dose,
  type Frequency,
  doseChecks,
  doseDays,
  doseTime,
  dosesOf,
  frequencyColumns,
  frequencyName,
  recordedDosesOf,
  wholeDoses,
} from './dose-times';
import { medicinesKnown, medicinesTaken, takenBy } from './medicines-taken';

export interface RemindMedicineInfoParams {
  frequency?: number | string | null;
  frequencyUnit?: string | null;
  /** The plan to change; missing for a new one, which may come with the frequency that it is wanted for. */
  remindId?: Id;
  /**
   * The medicine that the user has tapped on, whose amounts are shown. The doctor may have set other times for it than the
   * plan has.
   */
  drugId?: Id;
  /** Which of them, where it is taken in two doses at once. */
  treatmentId?: Id;
  /** Opened by the list of the plans. */
  isAdd?: boolean;
  /** A recommended plan's reminder: the page answers with what has been changed, and saves nothing. */
  remindData?: TreatmentRemind;
}

/** Sets the times of a medicine plan, or makes one for another frequency. */
@Component({
  selector: 'remind-medicine-info-page',
  imports: [AppSharedModule],
  templateUrl: './remind-medicine-info.page.html',
})
export class RemindMedicineInfoPage {
  private readonly alertUtils = inject(AlertUtils);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly columnPicker = inject(ColumnPicker);
  private readonly formChecks = inject(FormChecks);
  private readonly toastUtils = inject(ToastUtils);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly underLoading = underLoading();
  private readonly changesReminders = changesReminders();

  readonly params: RemindMedicineInfoParams =
    this.appNavCtrl.getParams<'health-assistant/remind-medicine-info'>() ?? {};
  readonly plan = storedForm(
    {
      id: undefined as Id | undefined,
      content: '',
      frequency: 0,
      frequencyUnit: '',
      isSelected: 2,
      detailList: [] as DoseRow[],
    },
    () => this.load(),
    // A doctor who changes the treatment changes its times, too.
    { isShared: true },
  );
  /** What the user takes. */
  private medicines: MedicineReminders[] = [];

  constructor() {
    if (!this.params.remindId && !this.params.drugId) void untilClosed()(this.loadMedicines());
  }

  get form() {
    return this.plan.form;
  }

  /** By the times on file: those on the page may be about to change. */
  get takenBy(): string {
    return takenBy({ ...this.form, detailList: this.plan.stored.value?.detailList }, this.medicines);
  }

  /** Another plan is chosen from the list; where that has none, another frequency from the wheels. */
  async change(): Promise<void> {
    const plans = await this.underLoading(() => this.server.getRemindReadList(), { onlyReads: true });
    if (plans?.list?.length) this.appNavCtrl.pop();
    else if (plans !== undefined) await this.chooseFrequency();
  }

  async chooseFrequency(): Promise<void> {
    const { frequency, frequencyUnit } = this.form;
    const [code, unit] = frequencyUnit.startsWith('2') ? ['2', frequencyUnit.slice(1)] : ['1', frequencyUnit];
    const present = { code, frequencyUnit: unit, frequency: String(frequency) };
    const chosen = await this.columnPicker.pick(frequencyColumns, present, { title: '选择方案' });
    if (!chosen) return;

    const interval = chosen.code.value === '2' ? '2' : '';
    const wanted = {
      frequency: Number(chosen.frequency.value),
      frequencyUnit: `${interval}${chosen.frequencyUnit.value}`,
    };
    const check = () => this.server.checkRemindFrequency({ ...wanted, frequency: String(wanted.frequency) });
    const answer = await this.underLoading(check, { onlyReads: true });
    if (!answer?.checked) {
      if (answer !== undefined) void this.toastUtils.showToast('该方案已存在, 请重新选择');
      return;
    }
    Object.assign(this.form, newPlan(wanted));
  }

  /** "第1次用药时间 · 2mg" of a medicine that was tapped on. */
  nameOf({ amount }: Dose, place: number): string {
    return [`第${place + 1}次用药时间`, amount].filter(Boolean).join(' · ');
  }

  /** Missing where the doses have no days of their own. */
  get days() {
    return doseDays[this.form.frequencyUnit];
  }

  dayText(dose: RemindDetail): string {
    const { field, options } = this.days!;
    return options.find(({ value }) => value === Number(dose[field]))?.text ?? '';
  }

  async chooseDay(dose: RemindDetail): Promise<void> {
    const { field, title, options } = this.days!;
    dose[field] = (await this.columnPicker.pickOne(options, Number(dose[field]) || 1, { title })) ?? dose[field];
  }

  async save(): Promise<void> {
    if (!this.formChecks.pass([[this.form.frequencyUnit, '请选择提醒方案'], ...doseChecks(this.form)])) return;

    const twice = doseTwice(this.form.detailList.map(doseTime));
    if (
      twice &&
      !(await this.alertUtils.confirm({ message: `${twice}用药时间相同，仍要保存吗？`, okText: '仍要保存' }))
    )
      return;

    // As they will be on file: where only the answer is lost, the next look must not take that for somebody else's change.
    this.form.detailList = inOrder(this.form.detailList);
    const detailList = sentRows(this.form.detailList);
    if (this.params.remindData) {
      this.appNavCtrl.pop({ detailList });
      return;
    }
    const { treatmentId } = this.params;
    const send = (plan: TreatmentRemind) =>
      this.server.getTreatmentRemind({ ...plan, detailList, treatmentId }).pipe(this.changesReminders());
    // A new plan would be made a second time.
    await this.plan.save(send, { success: '保存成功', onlySets: !!this.form.id });
  }

  private load(): Observable<TreatmentRemind | null> | undefined {
    const { remindData, remindId, frequencyUnit, frequency } = this.params;
    if (remindData) return of({ ...remindData, detailList: wholeRows(remindData) });
    if (!remindId) {
      if (!frequencyUnit || !frequency) return undefined;
      const wanted = { frequencyUnit, frequency: Number(frequency) };
      return this.loadMedicines().pipe(
        map((medicines) => {
          const tapped = this.tappedOf(medicines.filter((medicine) => medicine.frequencyUnit === frequencyUnit));
          return newPlan(wanted, tapped && shownRows(recordedDosesOf(tapped)));
        }),
      );
    }
    return forkJoin([this.server.getTreatmentRemindDetail(remindId), this.loadMedicines()]).pipe(
      map(([plan, medicines]) => {
        const isOfPlan = ({ remindList }: MedicineReminders) =>
          String(remindList?.[0]?.remindMainId) === String(remindId);
        const tapped = this.tappedOf(medicines.filter(isOfPlan));
        return (
          plan && {
            ...plan,
            frequency: Number(plan.frequency),
            detailList: wholeRows(tapped ? { ...plan, detailList: dosesOf(tapped) } : plan),
          }
        );
      }),
    );
  }

  private tappedOf(medicines: readonly MedicineReminders[]): MedicineReminders | undefined {
    const { drugId, treatmentId } = this.params;
    const alike = medicines.filter((medicine) => String(medicine.drugId) === String(drugId));
    return alike.find(({ id }) => String(id) === String(treatmentId)) ?? alike[0];
  }

  /** Other times than those of the medicine that was tapped on must not pass for its own. */
  private loadMedicines(): Observable<MedicineReminders[]> {
    const medicines = this.params.drugId ? medicinesTaken(this.server) : medicinesKnown(this.server);
    return medicines.pipe(tap((taken) => (this.medicines = taken)));
  }
}

interface DoseRow extends Dose {
  /** Of the dose in the record: whatever its time is now, it is still that dose. Missing where none stood behind the row. */
  place?: number;
}

/** As the doses follow one another, and without the server's own marks, which change with every save. */
const shownRows = (doses: readonly Dose[]): DoseRow[] =>
  inOrder(
    doses.map(({ remindMainId, weekDay, monthDay, remindTime, amount }, place) => {
      return { remindMainId, weekDay, monthDay, remindTime, amount, place };
    }),
  );

/** Which dose a row stands for is only known where there are as many. */
function wholeRows(plan: TreatmentRemind): DoseRow[] {
  const rows = shownRows(plan.detailList ?? []);
  const whole = wholeDoses({ ...plan, detailList: rows });
  return whole.length === rows.length ? rows : whole.map((row) => ({ ...row, place: undefined }));
}

/** In the order of the record. How much is taken is for the treatment to say. */
const sentRows = (rows: readonly DoseRow[]): RemindDetail[] =>
  inOrder(rows)
    .sort((one, other) => (one.place ?? 0) - (other.place ?? 0))
    .map(({ amount: _amount, place: _place, ...detail }) => detail);

/** Its doses have the times that are recorded of the medicine for which it is wanted, or none yet. */
const newPlan = (frequency: Frequency, recorded: readonly DoseRow[] = []) => ({
  id: undefined,
  isSelected: 2,
  ...frequency,
  content: frequencyName(frequency),
  detailList: Array.from({ length: Number(frequency.frequency) }, (_, row): DoseRow => {
    const { remindTime = '', amount, place } = recorded[row] ?? {};
    return { weekDay: '', monthDay: '', remindTime, amount, place };
  }),
});
