import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import close from '@icons/close-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { chosenDate, dateColumns } from '@shared/forms/date-columns';
import type { QuestionnaireTemplate } from '../../../../questionnaires/questionnaire';
import { RemindRelationType } from '../../reminder';
import { saveItems } from '../../save-items';

/** A template with the time at which the patient is to get it: a day, or so many days later. */
export interface TimedTemplate extends QuestionnaireTemplate {
  realTime?: string;
  intervalDays?: number;
  /** The time is chosen by a count of days. */
  showIntervalDays?: boolean;
}

const dayCounts = Array.from({ length: 31 }, (_, index) => ({ text: `${index + 1}天后`, value: index + 1 }));

/** Says when each of the chosen questionnaires goes out, and adds them to the reminder. */
@Component({
  selector: 'questionnaire-set-time-page',
  imports: [AppSharedModule],
  templateUrl: './questionnaire-set-time.page.html',
  styleUrl: './questionnaire-set-time.page.css',
})
export class QuestionnaireSetTimePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  private readonly columnPicker = inject(ColumnPicker);
  private readonly saveItems = saveItems(RemindRelationType.Questionnaire);

  readonly closeIcon = close;
  /** The records of the page before, which keep their times while the doctor goes back and forth. */
  list = [...this.appNavCtrl.getParams<'group/tovr/questionnaire-set-time'>()!.list];

  timeOf({ intervalDays, realTime }: TimedTemplate): string {
    return intervalDays ? `${intervalDays}天后` : (realTime ?? '');
  }

  remove(template: TimedTemplate): void {
    this.list = this.list.filter((other) => other !== template);
  }

  async chooseTime(template: TimedTemplate): Promise<void> {
    const { showIntervalDays, intervalDays, realTime = '' } = template;
    let isOther = false;
    const texts = {
      cancelText: showIntervalDays ? '切换具体时间（2020-10-10）' : '切换几天后（7天后）',
      okText: '保存',
      onCancel: () => (isOther = true),
    };
    const today = new Date();
    const days = showIntervalDays && (await this.columnPicker.pickOne(dayCounts, intervalDays, texts));
    const date =
      !showIntervalDays &&
      (await this.columnPicker.pick(
        dateColumns('yyyy-MM-dd', today, new Date(today.getFullYear(), 11, 31)),
        chosenDate(realTime, 'yyyy-MM-dd'),
        texts,
      ));
    if (isOther) {
      template.showIntervalDays = !showIntervalDays;
      return this.chooseTime(template);
    }
    if (days) Object.assign(template, { intervalDays: days, realTime: '' });
    if (date) {
      const realTime = Object.values(date)
        .map(({ value }) => value)
        .join('-');
      Object.assign(template, { intervalDays: 0, realTime });
    }
  }

  async save(): Promise<void> {
    if (!this.list.every((template) => this.timeOf(template))) {
      void this.toastUtils.showToast('请选择对应问卷的发送时间');
      return;
    }
    const items = this.list.map(({ id, intervalDays, realTime, tagList, name, templateType }) => ({
      relationId: id,
      intervalDays,
      realTime,
      otherJsonContent: JSON.stringify({ tagList, name, templateType }),
    }));
    // Past the page where the questionnaires were chosen.
    await this.saveItems(items, () => this.appNavCtrl.backPages(2));
  }
}
