import type { FormCheck } from '@shared/forms/form-checks';
import { doseTwice, inDayOrder } from '@shared/health-record/dosing';
import type { DrugSearchItem, TreatmentItem } from '@shared/health-record/server/treatment.server';
import { TreatmentType } from '@shared/health-record/treatment-types';
import { doseRowsOf } from './dose-rows';

export const newDrugItem = (): TreatmentItem => ({ type: TreatmentType.Drug, startTimeStr: '', endTimeStr: '' });

export const isDrug = ({ type }: TreatmentItem): boolean => Number(type) === TreatmentType.Drug;

export function chooseDrug(item: TreatmentItem, { id, showName }: DrugSearchItem): void {
  // How much was taken of another medicine would pass for the dose of this one.
  if (item.drugId && String(item.drugId) !== String(id)) {
    for (const taken of [item, ...(item.detailTreatmentArray ?? [])]) {
      taken.dose = null;
      taken.doseUnit = '';
    }
  }
  item.drugName = showName;
  item.drugId = id;
  item.content = `${showName}治疗`;
}

/** Of several doses a day each must be there: an empty or negative one would hide in the total. */
const hasDoses = (item: TreatmentItem) =>
  Number(item.dose) > 0 &&
  (!item.detailTreatmentArray?.length || doseRowsOf(item).every(({ dose }) => Number(dose) > 0));

/** A dose without a unit, or doses in one under a total in another: nobody but the user knows which one is meant. */
const hasOneUnit = (item: TreatmentItem) =>
  !!item.doseUnit && doseRowsOf(item).every(({ doseUnit }) => !doseUnit || doseUnit === item.doseUnit);

/** Item by item, as the user fills them in. */
export function planChecks(items: readonly TreatmentItem[]): FormCheck[] {
  return [
    [items.length, '请添加治疗方式！'],
    ...items.flatMap((item): FormCheck[] => [
      isDrug(item)
        ? [item.drugId && item.frequencyType && hasDoses(item), '药物信息未填写完整！']
        : [item.content, '请填写治疗内容！'],
      [!isDrug(item) || hasOneUnit(item), '请选择剂量单位！'],
      [item.startTimeStr, '治疗时间未填写！'],
    ]),
  ];
}

/** "他克莫司胶囊的第1次和第2次" where two doses of a medicine are to be taken at the same time. */
export const dosesTwice = (items: readonly TreatmentItem[]): string =>
  items
    .map((item) => [item.drugName, doseTwice(doseRowsOf(item).map(({ useTime }) => useTime))])
    .filter(([, twice]) => twice)
    .map((parts) => parts.join('的'))
    .join('，');

/** The items as they are sent, and from when to when they go together. The page's own stay as they are. */
export function datedPlan(items: readonly TreatmentItem[]) {
  const recTreatmentList = items.map((item) => ({
    ...item,
    ...(item.detailTreatmentArray && { detailTreatmentArray: inDayOrder(item.detailTreatmentArray) }),
    startTimeStr: item.startTimeStr.slice(0, 10),
    endTimeStr: item.endTimeStr?.slice(0, 10) ?? '',
  }));
  const starts = recTreatmentList.map(({ startTimeStr }) => startTimeStr).sort();
  const ends = recTreatmentList.map(({ endTimeStr }) => endTimeStr).sort();
  // An open end sorts before every day.
  return { recTreatmentList, startTimeStr: starts[0], endTimeStr: ends[0] && ends.at(-1)! };
}

/** Nothing that would be missed. */
export const isUntouched = (items: readonly TreatmentItem[]): boolean =>
  !items.some((item) => item.content || item.frequencyType || Number(item.dose) > 0 || item.startTimeStr);
