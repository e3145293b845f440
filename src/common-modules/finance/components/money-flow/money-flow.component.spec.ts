/*
 * Renders one account record at a time through the money flow component and compares its whole
 * visible text, so a wrong label, sign or amount fails its row.
 */
import { setStage } from '@core/testing/stage';
import type { MoneyFlowRecord } from '../../finance';
import { MoneyFlowComponent } from './money-flow.component';

const income: MoneyFlowRecord = { typeInt: 2, type: '图文咨询', createTime: '12:00', money: '1234.5', transferType: 1 };

it.each<[string, MoneyFlowRecord, string]>([
  ['money that came', { ...income, userName: '周建国' }, '图文咨询-周建国12:00+1,234.50'],
  ['money that went', { ...income, transferType: 2, managementExpense: 0 }, '图文咨询12:00-1,234.50'],
  ['a fee', { ...income, managementExpense: 3 }, '图文咨询管理费和税费：312:00+1,234.50'],
  ['a line without a state', { ...income, settleFlag: '未结算' }, '图文咨询12:00未结算+1,234.50未结算'],
  ['a line of an unknown kind', { ...income, typeInt: 6 }, ''],
  [
    'a settled month',
    { typeInt: 17, time: '12月', title: '结算', incomeTotalMonthly: 300, netIncomeTotalMonthly: 270, state: '已结算' },
    '12月结算累计收入：300管理费和税费累计：月预扣缴所得税：净收入：270已结算',
  ],
])('shows %s', (_case, item, text) => {
  const stage = setStage(MoneyFlowComponent);
  stage.page.items = [item];
  // Blanks are stripped from the rendered text, so template spacing does not matter: 1234.5 that
  // came must read +1,234.50, and a record of unknown kind must leave nothing at all.
  expect(stage.text.replaceAll(' ', '')).toBe(text);
});
