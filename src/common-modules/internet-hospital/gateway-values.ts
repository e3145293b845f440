import { dateText } from '@shared/dates/date-text';
import type { DayWindow } from './his-gateway.server';

/** A day as the hospital writes it, counted from today on the phone's calendar: "yyyyMMdd". */
export function gatewayDay(daysFromToday = 0): string {
  const day = new Date();
  day.setDate(day.getDate() + daysFromToday);
  return dateText(day, 'yyyyMMdd');
}

/** From today to a day ahead, or from a day in the past until today. */
export function dayWindow(days: number): DayWindow {
  return { ksrq: gatewayDay(Math.min(days, 0)), jsrq: gatewayDay(Math.max(days, 0)) };
}

/** Flags come as number or as text. An empty one is not 0. */
export const isFlag = (value: unknown, flag: number): boolean => String(value ?? '').trim() === String(flag);
