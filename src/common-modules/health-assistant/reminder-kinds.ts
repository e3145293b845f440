import type { FormCheck } from '@shared/forms/form-checks';
import type { Observable } from 'rxjs';
import type { HealthAssistantServerApis } from './health-assistant.server';
import { ReminderKind, type ReminderList, type TreatmentRemind } from './reminder';
import {
  type Cycle,
  type ReminderForm,
  cycleChecks,
  cycleOf,
  detailsOf,
  habitDetailsOf,
  habitTimesOf,
} from './reminder-form';

/** A text that the user writes. */
interface ReminderText {
  field: 'content' | 'reminderContent';
  label: string;
  placeholder: string;
  maxlength?: number;
  /** 3 unless it says otherwise. */
  rows?: number;
}

type KindName = 'indicator-detection' | 'schedule' | 'health-habit' | 'examination-plan';

/** In what the kinds of reminders differ. All else is the same in their lists, details and editors. */
export interface KindOfReminder {
  type: ReminderKind;
  title: string;
  pages: { [Page in 'list' | 'detail' | 'update']: `health-assistant/${KindName}-${Page}` };
  /** The parameter by which its pages name a reminder. */
  idName: 'remindId' | 'remindMainId' | 'examinationId';
  load: (server: HealthAssistantServerApis) => Observable<ReminderList | null>;
  /** What its card in the list is called by. */
  heading: 'targetName' | 'content' | 'reminderContent';
  /** Its switches are on at the number 1, and off at "1". */
  onByNumberAlone?: boolean;
  /** How it can repeat. */
  cycles: readonly Cycle[];
  texts: readonly ReminderText[];
  /** What has to be filled in, in this order. */
  checks: (form: ReminderForm) => FormCheck[];
  /** What a recommended plan takes over as soon as it is written, also by a step back. */
  keeps?: readonly ('content' | 'reminderContent' | 'targetName')[];
  /** What is saved of the form. */
  sent: (form: ReminderForm) => TreatmentRemind;
  /** What is said in words of its own. */
  says?: { add?: string; delete?: string; switched?: string; form?: string };
}

const allCycles = ['单次', '天', '周', '月', '年'] as const;

const theme = (field: ReminderText['field']): ReminderText => ({
  field,
  label: '主题',
  placeholder: '在此输入主题（不可超过50字）',
  maxlength: 50,
});

export const indicatorCheck: KindOfReminder = {
  type: ReminderKind.Indicator,
  title: '指标监测',
  pages: {
    list: 'health-assistant/indicator-detection-list',
    detail: 'health-assistant/indicator-detection-detail',
    update: 'health-assistant/indicator-detection-update',
  },
  idName: 'remindId',
  load: (server) => server.indexRemindDetail(),
  heading: 'targetName',
  onByNumberAlone: true,
  cycles: allCycles,
  texts: [],
  checks: (form) => [[form.targetName, '请选择监测指标'], ...cycleChecks(form)],
  sent: (form) => ({
    targetName: form.targetName,
    targetId: form.targetId,
    ...cycleOf(form),
    detailList: detailsOf(form),
  }),
  says: { add: '去打开', delete: '删除方案' },
};

export const schedule: KindOfReminder = {
  type: ReminderKind.Schedule,
  title: '日程提醒',
  pages: {
    list: 'health-assistant/schedule-list',
    detail: 'health-assistant/schedule-detail',
    update: 'health-assistant/schedule-update',
  },
  idName: 'remindMainId',
  load: (server) => server.otherRemindDetail(),
  heading: 'reminderContent',
  cycles: allCycles,
  texts: [{ field: 'reminderContent', label: '日程内容', placeholder: '在此输入内容' }],
  checks: (form) => [[form.reminderContent, '请填写内容'], ...cycleChecks(form)],
  sent: (form) => ({ reminderContent: form.reminderContent, ...cycleOf(form), detailList: detailsOf(form) }),
  says: { switched: '保存成功' },
};

export const healthHabit: KindOfReminder = {
  type: ReminderKind.Habit,
  title: '健康习惯',
  pages: {
    list: 'health-assistant/health-habit-list',
    detail: 'health-assistant/health-habit-detail',
    update: 'health-assistant/health-habit-update',
  },
  idName: 'remindMainId',
  load: (server) => server.healthRemindDetail(),
  heading: 'content',
  cycles: ['周', '天'],
  texts: [theme('content'), { field: 'reminderContent', label: '内容', placeholder: '在此输入内容' }],
  keeps: ['content', 'reminderContent'],
  checks: (form) => [
    [form.content, '请填写主题'],
    [form.reminderContent, '请填写内容'],
    [form.frequencyUnit, '请选择提醒周期'],
    [habitTimesOf(form).length, '请添加提醒'],
  ],
  sent: (form) => ({
    content: form.content,
    reminderContent: form.reminderContent,
    frequencyUnit: form.frequencyUnit,
    detailList: habitDetailsOf(form),
  }),
};

export const examinationPlan: KindOfReminder = {
  type: ReminderKind.Examination,
  title: '体检方案',
  pages: {
    list: 'health-assistant/examination-plan-list',
    detail: 'health-assistant/examination-plan-detail',
    update: 'health-assistant/examination-plan-update',
  },
  idName: 'examinationId',
  load: (server) => server.physicalRemindDetail(),
  heading: 'reminderContent',
  onByNumberAlone: true,
  cycles: ['单次'],
  texts: [{ ...theme('reminderContent'), rows: 6 }],
  keeps: ['reminderContent', 'targetName'],
  checks: (form) => [
    [form.reminderContent, '请填写主题'],
    [form.remindTime, '请选择提醒时间'],
    [form.remindDay, '请选择提醒日期'],
    [form.targetName, '请选择体检项目'],
  ],
  sent: (form) => ({
    reminderContent: form.reminderContent,
    targetName: form.targetName,
    detailList: detailsOf(form),
  }),
  says: { form: '体检项目' },
};
