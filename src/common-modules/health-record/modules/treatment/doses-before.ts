import { type Id, required } from '@core/http/server-reply';
import { dateText, readDate } from '@shared/dates/date-text';
import { doseText } from '@shared/health-record/dosing';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { TreatmentItem, TreatmentPlan, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import { type Observable, concatMap, forkJoin, from, map, of, switchMap, toArray } from 'rxjs';
import { datedPlan, isDrug } from './treatment-plan';

/** From which day on a plan has medicines taken, by their ids. */
type BegunMedicines = ReadonlyMap<string, string>;

const isOver = ({ endTimeStr }: TreatmentItem) => !!endTimeStr && endTimeStr < dateText(new Date());

/** What a plan adds to the medicines that are taken already; those that it has had taken until now are no news. */
export function begunMedicines(items: readonly TreatmentItem[], former: readonly TreatmentItem[]): BegunMedicines {
  const known = new Set(former.filter((item) => !isOver(item)).map(({ drugId }) => String(drugId)));
  const begun = items.filter((item) => isDrug(item) && !isOver(item) && !known.has(String(item.drugId)));
  const latestFirst = begun.sort((one, other) => other.startTimeStr.localeCompare(one.startTimeStr));
  return new Map(latestFirst.map(({ drugId, startTimeStr }) => [String(drugId), startTimeStr]));
}

/**
 * "他克莫司胶囊 5mg /次、他克莫司胶囊 4mg /次" where a plan has both taken on one day: most often the former dose was left
 * without its end. The next one may begin on the last day of the one before.
 */
export function dosesAtOnce(items: readonly TreatmentItem[]): string {
  const doses = items.filter((item) => isDrug(item) && !isOver(item));
  const beginsWithin = (one: TreatmentItem, other: TreatmentItem) =>
    one.startTimeStr >= other.startTimeStr && (!other.endTimeStr || one.startTimeStr < other.endTimeStr);
  const isBeside = (one: TreatmentItem, other: TreatmentItem) =>
    one !== other &&
    String(one.drugId) === String(other.drugId) &&
    (beginsWithin(one, other) || beginsWithin(other, one));
  return textOf(doses.filter((one) => doses.some((other) => isBeside(one, other))));
}

const textOf = (items: readonly TreatmentItem[]) =>
  items.map((item) => `${item.drugName} ${doseText(item)}`).join('、');

/** Doses of the same medicines in the other plans of a record, which would be taken, and ring, beside the new ones. */
interface DosesBefore {
  plans: TreatmentPlan[];
  /** "他克莫司胶囊 6mg /天、…" */
  text: string;
}

export function dosesBefore(
  server: TreatmentServerApis,
  ownerId: OwnerId,
  begun: BegunMedicines,
  planId?: Id,
): Observable<DosesBefore> {
  const isTaken = (item: TreatmentItem) => !isOver(item) && begun.has(String(item.drugId));
  return forkJoin([server.getTreatmentList(ownerId), server.getRecTreatmentList(ownerId)]).pipe(
    switchMap(([treatments, programs]) => {
      const present = programs.filter(({ isUnderway }) => Number(isUnderway) === 1);
      // The list of the programs has their stages alone.
      const whole = present.map(({ treatmentMainId }) => server.getTreatmentDetail(treatmentMainId));
      return whole.length ? forkJoin(whole).pipe(map((found) => [treatments, found] as const)) : of([treatments, []]);
    }),
    map(([treatments, programs]) => {
      const all = [
        ...treatments.map((plan) => ({ ...plan, immunizationProgram: false })),
        ...programs.flatMap((plan) => (plan ? { ...plan, immunizationProgram: true } : [])),
      ];
      const plans = all.filter(
        ({ id, recTreatmentList }) => String(id) !== String(planId) && recTreatmentList?.some(isTaken),
      );
      const items = plans.flatMap(({ recTreatmentList }) => recTreatmentList!.filter(isTaken));
      return { plans, text: textOf(items) };
    }),
  );
}

/**
 * Ends them on the day before the new ones begin; yesterday, where they have begun later than those. What else the plans
 * hold stays as it is on file by now.
 */
export const endDosesBefore = (
  server: TreatmentServerApis,
  newPatientUserId: OwnerId,
  begun: BegunMedicines,
  { plans }: DosesBefore,
): Observable<unknown> =>
  from(plans).pipe(
    concatMap(({ id, immunizationProgram }) =>
      server.getTreatmentDetail(id).pipe(
        switchMap((plan) => {
          // Without its medicines, a plan would be sent back empty.
          const items = required(plan?.recTreatmentList).map((item) => {
            const start = isOver(item) ? undefined : begun.get(String(item.drugId));
            if (!start) return item;
            return { ...item, endTimeStr: dayBefore(item.startTimeStr < start ? start : dateText(new Date())) };
          });
          return server.updateTreatment({ ...plan, id, immunizationProgram, newPatientUserId, ...datedPlan(items) });
        }),
      ),
    ),
    toArray(),
  );

function dayBefore(day: string): string {
  const date = readDate(day)!;
  date.setDate(date.getDate() - 1);
  return dateText(date);
}
