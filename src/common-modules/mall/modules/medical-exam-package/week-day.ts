import { readDate } from '@shared/dates/date-text';

/** "星期五"; empty for what is no date. */
export function weekDayText(date: string | null | undefined): string {
  const day = readDate(date)?.getDay();
  return day === undefined ? '' : `星期${'日一二三四五六'[day]}`;
}
