import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { of } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { RemindDetail, TreatmentRemind } from '../reminder';
import { changesReminders } from '../reminders-changed';
import { doseDays, frequencyColumns } from './dose-times';

interface Params {
  /** The plan to change; missing for a new one. */
  remindId?: Id;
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
    () => {
      const { remindData, remindId } = this.params;
      if (remindData) return of(remindData);
      return remindId ? this.server.getTreatmentRemindDetail(remindId) : undefined;
    },
  );

  get form() {
    return this.plan.form;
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

    const content = Object.values(chosen)
      .map(({ text }) => text)
      .join('');
    const interval = chosen['code'].value === '2' ? '2' : '';
    const wanted = {
      frequency: String(chosen['frequency'].value),
      frequencyUnit: `${interval}${chosen['frequencyUnit'].value}`,
    };
    const check = () => this.server.checkRemindFrequency(wanted);
    const answer = await this.underLoading(check, { onlyReads: true });
    if (answer?.checked) this.begin(content, wanted);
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
    const { frequencyUnit, detailList } = this.form;
    const gaps = detailList.flatMap(({ weekDay, monthDay, remindTime }, place): FormCheck[] => [
      [weekDay || frequencyUnit !== '周', `请选择第${place + 1}次提醒星期`],
      [monthDay || frequencyUnit !== '月', `请选择第${place + 1}次提醒日期`],
      [remindTime, `请选择第${place + 1}次提醒时间`],
    ]);
    if (!this.formChecks.pass([[frequencyUnit, '请选择提醒方案'], ...gaps])) return;

    if (this.params.remindData) {
      this.appNavCtrl.pop({ detailList });
      return;
    }
    const doses = detailList.map(({ remindMainId, weekDay, monthDay, remindTime }) => {
      return { remindMainId, weekDay, monthDay, remindTime };
    });
    const send = (plan: TreatmentRemind) =>
      this.server.getTreatmentRemind({ ...plan, detailList: doses }).pipe(this.changesReminders());
    await this.plan.save(send, { success: '保存成功' });
  }

  /** The times stay as far as there are as many doses; their days belong to the former period. */
  private begin(content: string, { frequency, frequencyUnit }: { frequency: string; frequencyUnit: string }): void {
    const { detailList } = this.form;
    const doses = Array.from({ length: Number(frequency) }, (_, place) => ({
      weekDay: '' as const,
      monthDay: '' as const,
      remindTime: detailList[place]?.remindTime ?? '',
    }));
    Object.assign(this.form, { content, frequency: Number(frequency), frequencyUnit, detailList: doses });
  }
}
