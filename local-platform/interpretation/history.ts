import type { Id } from '../../src/core/http/server-reply';
import type { ReportInterpretation } from '../../src/shared/health-record/report-interpretation';
import { now } from '../framework/days';
import { type World, worldPart } from '../framework/world';
import { type Report, findRecord } from '../health-record/record';
import { interpret, isLabSheet } from './interpret';

interface StoredInterpretation {
  id: number;
  createTime: string;
  interpretation: ReportInterpretation;
}

/** By whose they are: a user id, or the identity number of somebody without a record. The newest come first. */
const storedInterpretations = worldPart(() => new Map<string, StoredInterpretation[]>());

/** What a person has in the record from before: one interpretation for each of the last days with lab sheets. */
function earlierInterpretations(world: World, userId: number): StoredInterpretation[] {
  const { reports } = findRecord(world, userId);
  const days = [...new Set(reports.filter(isLabSheet).map(({ checkTime }) => checkTime))].slice(1, 4);
  return days.map((day) => {
    const id = world.newId();
    const interpretation = interpret(
      reports.filter(({ checkTime }) => checkTime === day),
      id,
    );
    return { id, createTime: `${day} 16:20:00`, interpretation };
  });
}

export function interpretationsOf(world: World, owner: number | string): StoredInterpretation[] {
  const all = storedInterpretations(world);
  let list = all.get(String(owner));
  if (!list) all.set(String(owner), (list = typeof owner === 'number' ? earlierInterpretations(world, owner) : []));
  return list;
}

/** Interprets reports, the newest first, and keeps the result for whoever they are of. */
export function interpretAndKeep(world: World, owner: number | string, reports: Report[]): ReportInterpretation {
  const id = world.newId();
  const interpretation = interpret(reports, id);
  interpretationsOf(world, owner).unshift({ id, createTime: now(), interpretation });
  return interpretation;
}

/** The identity numbers that users have named, as "user id/number". Their owners have no accounts here. */
const namedNumbers = worldPart(() => new Set<string>());

export const nameNumber = (world: World, userId: number, number: string): void =>
  void namedNumbers(world).add(`${userId}/${number}`);

/** One that the user may read: an own one, or one of an identity number that the user has named. */
export function keptInterpretation(world: World, userId: number, id: Id): StoredInterpretation | undefined {
  const isReadable = (owner: string) => owner === String(userId) || namedNumbers(world).has(`${userId}/${owner}`);
  return [...storedInterpretations(world)]
    .flatMap(([owner, list]) => (isReadable(owner) ? list : []))
    .find((item) => String(item.id) === String(id));
}
