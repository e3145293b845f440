import { amountText, frequencyText, inDayOrder, isDailyTotal } from '@shared/health-record/dosing';
import type { TreatmentItem } from '@shared/health-record/server/treatment.server';
import type { Fact, Facts } from '@shared/lists/fact-list.component';

/** When, from the first day on. */
export const periodFacts = ({ startTimeStr, endTimeStr }: TreatmentItem): Facts => [
  ['开始时间：', startTimeStr],
  endTimeStr && ['结束时间：', endTimeStr],
];

/** Which medicine, how often and how much. */
export function medicineFacts(item: TreatmentItem): Fact[] {
  const { drugName, doseUnit, detailTreatmentArray } = item;
  const rows = inDayOrder(detailTreatmentArray ?? []);
  // What is taken in a day must never pass for what is taken at once.
  const isTotal = rows.length > 0 || isDailyTotal(item);
  return [
    ['药物名称:', drugName],
    ['用药次数：', frequencyText(item)],
    [isTotal ? '每天总剂量：' : '每次剂量：', amountText(item)],
    ...rows.map(({ dose, useTime, doseUnit: ownUnit }): Fact => [
      '每次剂量：',
      `${amountText({ dose, doseUnit: ownUnit || doseUnit })}${'\u00a0'.repeat(5)} 用药时间：${useTime}`,
    ]),
  ];
}

export const remarkFact = ({ remark }: TreatmentItem): Facts => [remark && ['备注：', remark]];
