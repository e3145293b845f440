/*
 * Checks how medicines new to a plan are picked out, how doses of one medicine that share a day
 * are told within a plan, and how such doses in other plans get their last day. The clock stands
 * at 2026-03-01 in each case, since whether a dose is over depends on today. Where a server is
 * needed, it is a bare object with just the two calls that ending a dose makes.
 */
import type { TreatmentItem, TreatmentPlan, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import { firstValueFrom, of } from 'rxjs';
import { begunMedicines, dosesAtOnce, endDosesBefore } from './doses-before';

describe('the doses that a new one takes the place of', () => {
  beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 1, 9) }));
  afterEach(() => vi.useRealTimers());

  const taken = (startTimeStr: string, endTimeStr = ''): TreatmentItem => ({
    type: 2,
    drugId: 7,
    startTimeStr,
    endTimeStr,
  });

  it('are looked for when a medicine is taken up again, too', () => {
    const [over, underway] = [taken('2025-11-01', '2025-12-31'), taken('2025-11-01', '2026-12-31')];
    // The former dose ended on 2025-12-31, before today, so drug 7 is not known any more and
    // counts as begun. With a former dose that runs until 2026-12-31 it is known, and nothing is
    // begun.
    expect([...begunMedicines([underway], [over])]).toEqual([['7', '2025-11-01']]);
    expect([...begunMedicines([underway], [underway])]).toEqual([]);
  });

  // The second dose runs from 2026-03-01 to 2026-04-01. Ends are compared strictly, so a dose that
  // ends on 2026-03-01 or begins on 2026-04-01 shares a border day without counting as taken
  // beside it.
  it.each([
    ['left without its end', taken('2026-01-01'), '他克莫司 5mg /次、他克莫司 4mg /次'],
    ['that ends later', taken('2026-01-01', '2026-03-02'), '他克莫司 5mg /次、他克莫司 4mg /次'],
    ['that ends when the next begins', taken('2026-01-01', '2026-03-01'), ''],
    ['that begins when the next has ended', taken('2026-04-01'), ''],
    ['of another medicine', { ...taken('2026-01-01'), drugId: 8 }, ''],
  ])('are told from those beside it in a plan: one %s', (_title, former, text) => {
    const dosing = { drugName: '他克莫司', doseUnit: 'mg' };
    const items = [
      { ...former, ...dosing, dose: 5 },
      { ...taken('2026-03-01', '2026-04-01'), ...dosing, dose: 4 },
    ];
    expect(dosesAtOnce(items)).toBe(text);
  });

  // In the last row the former dose began after the new one, so the day before today is taken
  // instead: 2026-02-28, not 2026-01-31.
  it.each([
    ['before the new one', '2026-02-01', '2026-03-05', '2026-03-04'],
    ['before the new one, which is entered late', '2026-01-01', '2026-02-15', '2026-02-14'],
    ['after the new one', '2026-02-15', '2026-02-01', '2026-02-28'],
  ])('end on the day before, but never before they began: begun %s', async (_title, former, begun, end) => {
    const plan = { id: 9, recTreatmentList: [taken(former)] } as TreatmentPlan;
    const saved: TreatmentPlan[] = [];
    const server = {
      getTreatmentDetail: () => of(plan),
      updateTreatment: (changed: TreatmentPlan) => of(saved.push(changed)),
    } as unknown as TreatmentServerApis;
    // Both server calls answer at once through of(), so the changed plan is in the array before
    // the next line looks.
    endDosesBefore(server, 1, new Map([['7', begun]]), { plans: [plan], text: '' }).subscribe();
    expect(saved).toMatchObject([{ recTreatmentList: [{ startTimeStr: former, endTimeStr: end }] }]);
  });

  it('are not ended by a plan without medicines, where that is all that has come', async () => {
    const updateTreatment = vi.fn(() => of({}));
    const server = { getTreatmentDetail: () => of(null), updateTreatment } as unknown as TreatmentServerApis;
    const plans = [{ id: 9, recTreatmentList: [taken('2026-01-01')] } as TreatmentPlan];
    const ended = endDosesBefore(server, 1, new Map([['7', '2026-02-01']]), { plans, text: '' });
    // A null plan has no list of medicines, which raises an error before anything is sent.
    await expect(firstValueFrom(ended)).rejects.toThrow();
    expect(updateTreatment).not.toHaveBeenCalled();
  });
});
