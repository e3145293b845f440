import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { type Observable, forkJoin, map, of, tap } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { MedicineReminders, RemindDetail, TreatmentRemind } from '../reminder';
import { changesReminders } from '../reminders-changed';
import { type Frequency, doseDays, frequencyColumns, frequencyName, inOrder } from './dose-times';
import { medicinesTaken, takenBy } from './medicines-taken';

interface Params extends Partial<Frequency> {
  /** The plan to change; missing for a new one, which may come with the frequency that it is wanted for. */
  remindId?: Id;
  /** The medicine on whose times the user has tapped. The doctor may have set others for it than the plan has. */
  drugId?: Id;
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
  private readonly appNavCtrl = inject(AppNavController);
  private readonly columnPicker = inject(ColumnPicker);
  private readonly formChecks = inject(FormChecks);
  private readonly toastUtils = inject(ToastUtils);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly underLoading = underLoading();
  private readonly changesReminders = changesReminders();

  readonly params: Params = this.appNavCtrl.getParams<Params>() ?? {};
  readonly plan = storedForm(
    {
      id: undefined as Id | undefined,
      content: '',
      frequency: 0,
      frequencyUnit: '',
      isSelected: 2,
      detailList: [] as RemindDetail[],
    },
    () => this.load(),
    // A doctor who changes the treatment changes its times, too.
    { isShared: true },
  );
  /** What the user takes. */
  private medicines: MedicineReminders[] = [];

  constructor() {
    if (!this.params.remindId) void untilClosed()(this.loadMedicines());
  }

  get form() {
    return this.plan.form;
  }

  /** By the times on file: those on the page may be about to change. */
  get takenBy(): string {
    return takenBy({ ...this.form, detailList: this.plan.stored.value?.detailList }, this.medicines);
  }

  /** Another plan is chosen from the list, another frequency of a new one from the wheels. */
  change(): void {
    if (this.form.id) this.appNavCtrl.pop();
    else void this.chooseFrequency();
  }

  async chooseFrequency(): Promise<void> {
    const { frequency, frequencyUnit } = this.form;
    const [code, unit] = frequencyUnit.startsWith('2') ? ['2', frequencyUnit.slice(1)] : ['1', frequencyUnit];
    const present = { code, frequencyUnit: unit, frequency: String(frequency) };
    const chosen = await this.columnPicker.pick(frequencyColumns, present, { title: '选择方案' });
    if (!chosen) return;

    const interval = chosen['code'].value === '2' ? '2' : '';
    const wanted = {
      frequency: Number(chosen['frequency'].value),
      frequencyUnit: `${interval}${chosen['frequencyUnit'].value}`,
    };
    const check = () => this.server.checkRemindFrequency({ ...wanted, frequency: String(wanted.frequency) });
    const answer = await this.underLoading(check, { onlyReads: true });
    if (answer?.checked) Object.assign(this.form, newPlan(wanted, this.form.detailList));
    else if (answer) void this.toastUtils.showToast('该方案已存在, 请重新选择');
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
    const { frequencyUnit } = this.form;
    const gaps = this.form.detailList.flatMap(({ weekDay, monthDay, remindTime }, place): FormCheck[] => [
      [weekDay || frequencyUnit !== '周', `请选择第${place + 1}次提醒星期`],
      [monthDay || frequencyUnit !== '月', `请选择第${place + 1}次提醒日期`],
      [remindTime, `请选择第${place + 1}次提醒时间`],
    ]);
    if (!this.formChecks.pass([[frequencyUnit, '请选择提醒方案'], ...gaps])) return;

    // The first dose of a day is the first one, whichever row it was written in: what is taken then may be more.
    const detailList = inOrder(this.form.detailList);
    if (this.params.remindData) {
      this.appNavCtrl.pop({ detailList });
      return;
    }
    const send = (plan: TreatmentRemind) =>
      this.server.getTreatmentRemind({ ...plan, detailList }).pipe(this.changesReminders());
    await this.plan.save(send, { success: '保存成功' });
  }

  private load(): Observable<TreatmentRemind | null> | undefined {
    const { remindData, remindId, drugId, frequencyUnit, frequency } = this.params;
    if (remindData) return of(remindData);
    if (!remindId) return frequencyUnit && frequency ? of(newPlan({ frequencyUnit, frequency })) : undefined;
    return forkJoin([this.server.getTreatmentRemindDetail(remindId), this.loadMedicines()]).pipe(
      map(([plan, medicines]) => {
        const tapped = medicines.find(
          ({ remindList, ...medicine }) => medicine.drugId === drugId && remindList?.[0]?.remindMainId === remindId,
        );
        const doses = (tapped?.remindList ?? plan?.detailList ?? []).map(sentDose);
        return plan && { ...plan, detailList: doses };
      }),
    );
  }

  private loadMedicines(): Observable<MedicineReminders[]> {
    return medicinesTaken(this.server).pipe(tap((medicines) => (this.medicines = medicines)));
  }
}

/** Without the server's own marks, which change with every save. */
const sentDose = ({ remindMainId, weekDay, monthDay, remindTime }: RemindDetail): RemindDetail => {
  return { remindMainId, weekDay, monthDay, remindTime };
};

/** The times of a former plan stay as far as there are as many doses; their days belong to its period. */
const newPlan = (frequency: Frequency, former: readonly RemindDetail[] = []) => ({
  ...frequency,
  content: frequencyName(frequency),
  detailList: Array.from({ length: frequency.frequency }, (_, place): RemindDetail => {
    return { weekDay: '', monthDay: '', remindTime: former[place]?.remindTime ?? '' };
  }),
});
