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

/** The hospital's slots as the user reads them, the earliest first. */
export function shownSlots(
  slots: readonly HisSourceSlot[],
  isForToday: boolean,
  dateUtils: RegistrationDateUtils,
): ShownSlot[] {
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
  return dateUtils.sort(shown);
}
