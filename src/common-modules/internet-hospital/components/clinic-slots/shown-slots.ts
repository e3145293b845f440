import { CampusEntry } from '../../campuses';
import { gatewayDay } from '../../gateway-values';
import type { HisSourceSlot } from '../../his-records';
import type { RegistrationDateUtils } from '../../registration-date-utils';

export interface ShownSlot extends HisSourceSlot {
  /** "yyyy-MM-dd" */
  yyrq: string;
  /** Day and start, to sort by. */
  seq: string;
  /** Places left. */
  places: number;
}

export interface ClinicDay {
  /** "yyyy-MM-dd" */
  date: string;
  slots: ShownSlot[];
}

/** The hospital's slots as the user chooses from them: day by day, the earliest first. */
export function clinicDays(
  slots: readonly HisSourceSlot[],
  entry: CampusEntry | undefined,
  dateUtils: RegistrationDateUtils,
): ClinicDay[] {
  const isForToday = entry === CampusEntry.SameDay;
  const shown = slots.map((slot): ShownSlot => {
    const yyrq = dateUtils.formatDate(isForToday ? gatewayDay() : (slot.yyrq ?? ''));
    const zzlxmc = dateUtils.transferTime(slot.zzlxmc);
    return {
      ...slot,
      yyrq,
      zzlxmc,
      seq: `${yyrq} ${zzlxmc}`,
      places: Number(isForToday ? slot.kghys : slot.kyys) || 0,
    };
  });
  const days = new Map<string, ShownSlot[]>();
  for (const slot of dateUtils.sort(shown)) days.set(slot.yyrq, [...(days.get(slot.yyrq) ?? []), slot]);
  return [...days].map(([date, slots]) => ({ date, slots }));
}
