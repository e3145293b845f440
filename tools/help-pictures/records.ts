/*
 * Taps through the health record, its export and authorization, and the medicine reminders, and
 * names the pictures to take on the way. Each entry pairs a role with a function that drives a
 * phone. A tap relies on the screen that the step before has opened, so steps can't be reordered
 * freely. The two reminder walks share one function and differ in user and picture names.
 */
import type { Locator } from '@playwright/test';
import { ask } from '../../e2e/start-as';
import { TreatmentType } from '../../src/shared/health-record/treatment-types';
import type { Phone, Walks } from './phone';

/** To the ways in which a lab sheet comes into the record. */
async function addSheet(phone: Phone) {
  await phone.tap('健康档案');
  await phone.tap('新增信息');
  await phone.tap('报告单');
}

/**
 * The points of `setReminder` where a picture can be taken. A walk names just those it wants: the
 * patient's leaves out `time`, the doctor's `frequency` and `chosen`.
 */
type Stop = 'entry' | 'list' | 'plans' | 'frequency' | 'chosen' | 'time' | 'toggle' | 'result';

/** From the medicine reminders of somebody who takes a medicine that has none yet, to those of all. */
async function setReminder(phone: Phone, userId: number, names: Partial<Record<Stop, string>>) {
  // The last step finds the card in the list by this drug name, so the two texts must change
  // together.
  const drug = { type: TreatmentType.Drug, drugId: 2, drugName: '甲泼尼龙片', dose: 4, doseUnit: 'mg' };
  // Posted before the first tap, so that the plan to choose further down already exists for this
  // user.
  await ask(phone.page, 'POST', 'k/recTreatment', {
    name: '激素治疗',
    newPatientUserId: userId,
    recTreatmentList: [{ ...drug, frequencyType: '隔天一次qod', startTimeStr: '2026-10-01' }],
  });
  // A stop without a name takes no picture, yet the taps around it still run, so both roles go the
  // same way.
  const show = async (stop: Stop, control: string | Locator) => {
    if (names[stop]) await phone.show(names[stop], control);
  };
  await phone.tap('我的');
  await show('entry', '健康助手');
  await phone.tap('健康助手');
  await phone.tap('用药提醒');
  await show('list', '新增');
  await phone.tap('新增');
  await show('plans', '添加更多');
  await phone.tap('添加更多');
  await phone.tap('选择方案');
  // Searching the first column alone keeps a 2 elsewhere on the screen from matching.
  await phone.tap(phone.page.locator('column-picker-dialog ion-picker-column').first().getByText('2'));
  await show('frequency', '确定');
  await phone.tap('确定');
  await show('chosen', '第1次用药时间');
  await phone.tap('第1次用药时间');
  // Accepts the time as the dialog offers it; nothing turns it beforehand.
  await phone.tap('确定');
  await show('time', '保存');
  await phone.tap('保存');
  await show('toggle', '开启用药提醒');
  await phone.tap('返回');
  await show('result', phone.page.locator('remind-medicine-list-page .card', { hasText: '甲泼尼龙片' }));
}

/**
 * Both reminder walks use the prefix `settingRemind-`, told apart by their endings:
 * `settingRemind-3-1` is the patient's, `settingRemind-3-1-1` the doctor's. A new name must be
 * free in both.
 */
export const records: Walks = {
  healthUpload: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('新增信息');
      await phone.show('healthUpload-1', '新增信息', '报告单');
      await phone.tap('报告单');
      await phone.showAndTap('healthUpload-2', '手动录入');
      await phone.showAndTap('healthUpload-3', '血脂');
      await phone.tap('检查日期');
      await phone.tap('确定');
      await phone.tap('检查医院');
      await phone.tap(/^江州市第一人民医院/);
      await phone.fill('总胆固醇', '6.2');
      await phone.fill('甘油三酯', '1.3');
      // The mark has to be there before the picture is taken. `waitFor` accepts a single match, so
      // 6.2 and 1.3 together must bring up exactly one.
      await phone.page.getByAltText('偏高').waitFor();
      await phone.show('healthUpload-4', '保存');

      // The first phone stays on the form filled in by hand; the way by photograph starts again
      // from the record on another.
      const other = await phone.beside('patient');
      await addSheet(other);
      await other.showAndTap('healthUpload-5', '拍照录入');
      await other.showAndTap('healthUpload-6', '拍照上传');
      await other.tap('拍照');
      await other.tap('肾功能化验单');
      await other.showAndTap('healthUpload-7', '开始解析');
      await other.show('healthUpload-8', '保存');
    },
  ],
  setUpHealth: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('完整版健康档案');
      await phone.showAndTap('setUpHealth-1', '切换账号');
      await phone.show('setUpHealth-2', '新增');
    },
  ],
  healthInfo: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('完整版健康档案');
      await phone.showAndTap('healthInfo-1', '切换模板');
      await phone.tap('肾移植');
      await phone.showAround('healthInfo-2', phone.page.locator('concern-module-component').getByText('肌酐'));
    },
  ],
  export: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('完整版健康档案');
      await phone.showAndTap('export-1', '导出健康档案');
      await phone.fill('电子邮件地址', 'zhoujianguo@mail.example');
      await phone.tap('pdf');
      await phone.show('export-2', '提交');
    },
  ],
  authorize: [
    'patient',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAndTap('authorize-1', '健康档案授权');
      // Counted from zero, so this is the second switch.
      await phone.show('authorize-2', phone.page.getByRole('switch').nth(1));
    },
  ],
  settingRemind: [
    'patient',
    (phone) =>
      setReminder(phone, 1001, {
        entry: 'settingRemind-1',
        list: 'settingRemind-2',
        plans: 'settingRemind-3',
        frequency: 'settingRemind-3-1',
        chosen: 'settingRemind-4',
        toggle: 'settingRemind-5',
        result: 'settingRemind-6',
      }),
  ],
  doctorsettingRemind: [
    'doctor',
    (phone) =>
      setReminder(phone, 2001, {
        entry: 'settingRemind-1-1',
        list: 'settingRemind-2-1',
        plans: 'settingRemind-3-1-1',
        time: 'settingRemind-5-1',
        toggle: 'settingRemind-6-1',
        result: 'settingRemind-7',
      }),
  ],
};
