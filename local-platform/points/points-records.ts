import type { Id } from '../../src/core/http/server-reply';
import { daysAgo, now } from '../framework/days';
import { type World, worldPart } from '../framework/world';

/** Points that came to somebody, or were spent. */
interface Entry {
  userId: number;
  /** "yyyy-MM-dd HH:mm:ss" */
  time: string;
  /** Below zero for what was spent. */
  points: number;
  subject: string;
}

const SIGNED_IN = '每日签到';
const A_WEEK = 7;
const POINTS = { registration: 20, signIn: 10, wholeWeek: 50, invitation: 30 };

/** Oldest first: what everybody has, and for how many days they have signed in, follows from it. */
const entries = worldPart((): Entry[] => [
  registered(1001, `${daysAgo(91)} 10:05:00`),
  { userId: 1001, time: `${daysAgo(90)} 10:20:00`, points: 200, subject: '完善健康档案' },
  ...[88, 83, 79, 75, 70, 66, 61].map((day) => invited(1001, `${daysAgo(day)} 16:05:00`)),
  { userId: 1001, time: `${daysAgo(40)} 20:31:00`, points: -60, subject: '兑换礼品：七天分装药盒' },
  { userId: 1001, time: `${daysAgo(35)} 11:12:00`, points: -80, subject: '兑换礼品：三层口罩 50只' },
  { userId: 1001, time: `${daysAgo(31)} 15:40:00`, points: 80, subject: '礼品退回：三层口罩 50只' },
  ...[6, 5, 4, 3, 2, 1].map((day) => signedIn(1001, `${daysAgo(day)} 08:0${day}:00`, POINTS.signIn)),
  registered(2001, `${daysAgo(31)} 08:30:00`),
  { userId: 2001, time: `${daysAgo(30)} 09:00:00`, points: 100, subject: '医生认证' },
]);

function registered(userId: number, time: string): Entry {
  return { userId, time, points: POINTS.registration, subject: '注册' };
}

function invited(userId: number, time: string): Entry {
  return { userId, time, points: POINTS.invitation, subject: '邀请好友加入' };
}

function signedIn(userId: number, time: string, points: number): Entry {
  return { userId, time, points, subject: SIGNED_IN };
}

const own = (world: World, userId: number) => entries(world).filter((entry) => entry.userId === userId);

export const pointsOf = (world: World, userId: number): number =>
  own(world, userId).reduce((sum, { points }) => sum + points, 0);

export function addPoints(world: World, userId: number, points: number, subject: string): void {
  entries(world).push({ userId, time: now(), points, subject });
}

/** Thanks whoever has registered, and the one whose invitation has led there. */
export function welcome(world: World, userId: number, recommenderUserId?: Id): void {
  entries(world).push(registered(userId, now()));
  if (recommenderUserId) entries(world).push(invited(Number(recommenderUserId), now()));
}

/** Days in a row up to today, or up to yesterday as long as today is open. After seven, a new week begins. */
export function signInsOf(world: World, userId: number): { isToday: boolean; days: number } {
  const days = new Set(
    own(world, userId)
      .filter(({ subject }) => subject === SIGNED_IN)
      .map(({ time }) => time.slice(0, 10)),
  );
  const isToday = days.has(daysAgo(0));
  let count = 0;
  while (days.has(daysAgo(count + (isToday ? 0 : 1)))) count++;
  return { isToday, days: count && ((count - 1) % A_WEEK) + 1 };
}

/** Gives today's points, and more at the end of a week. */
export function signIn(world: World, userId: number): string {
  const isWeek = signInsOf(world, userId).days === A_WEEK - 1;
  const points = isWeek ? POINTS.wholeWeek : POINTS.signIn;
  entries(world).push(signedIn(userId, now(), points));
  return isWeek ? `已连续签到七天，获得${points}积分` : `签到成功，获得${points}积分`;
}

/** Newest first, each with what the user had after it. */
export function pointsFlowOf(world: World, userId: number) {
  let userPoints = 0;
  const flow = own(world, userId).map(({ time, points, subject }) => {
    userPoints += points;
    return {
      time,
      pointsTemplate: subject,
      transferType: points > 0 ? 1 : 2,
      itemPoints: Math.abs(points),
      userPoints,
    };
  });
  return flow.reverse();
}
