/*
 * Works out how many places a hospital has left on each of the next 60 days, and refuses an order
 * for a day that has none. Nothing is counted in advance: numberPool goes through the purchases of
 * all users each time, so an order that is canceled or refunded gives its place back by itself.
 */
import type { NumberPoolDay } from '../../src/common-modules/mall/modules/medical-exam-package/medical-exam-package.server';
import { OrderState } from '../../src/core/payment/payment';
import { daysAgo } from '../framework/days';
import { Refusal } from '../framework/operation';
import type { World } from '../framework/world';
import type { StoredExamHospital } from './exam-hospitals';
import { purchases, shownState } from './purchases';

/** Appointments are made for two months at most. */
const DAYS = 60;

export function numberPool(
  world: World,
  { id, places, hours: [startTime, endTime] }: StoredExamHospital,
): NumberPoolDay[] {
  const gone = [OrderState.Canceled, OrderState.Invalid, OrderState.Refunded];
  const booked = purchases(world)
    .filter((purchase) => purchase.exam?.hospitalId === id && !gone.includes(shownState(purchase)))
    .map(({ exam }) => exam!.examDate);
  return Array.from({ length: DAYS }, (_, index) => {
    // Index 0 is tomorrow; nobody can book for today.
    const appointmentTime = daysAgo(-1 - index);
    const taken = booked.filter((day) => day === appointmentTime).length;
    // The time makes this local midnight. A date alone would be read as UTC, and could fall on
    // another weekday.
    const free = places[new Date(`${appointmentTime}T00:00`).getDay()] - taken;
    return { appointmentTime, number: Math.max(0, free), startTime, endTime };
  });
}

/** Refuses a day that somebody else has taken meanwhile. */
export function checkDay(world: World, hospital: StoredExamHospital, day: string): void {
  // A day outside the 60 gives undefined and a full one 0; both are refused.
  const free = numberPool(world, hospital).find(({ appointmentTime }) => appointmentTime === day)?.number;
  if (!free) throw new Refusal('所选日期已约满，请返回重新选择日期');
}
