import { VtqQueueState, type VtqQueueType } from '../../src/common-modules/quarnel-vtq/kiosk-queue';
import { linesTo } from '../framework/lines';
import { type World, worldPart } from '../framework/world';
import { type Account, accountOf } from '../people/accounts';
import type { MeasuredItem } from './examinations';
import { machinesOf, measure } from './machines';

const { NotQueued, Waiting, Called, Measuring, Measured } = VtqQueueState;

/** Milliseconds. Whoever is called types the code soon, and no machine takes as long as a real one. */
const PATIENCE = { untilTyped: 8000, eachMachine: 2000, stranger: 5000 };

/** Somebody's place in a queue. It stays known when it is over, so that the owner hears of it. */
export interface QueuePlace {
  examQueueId: number;
  orderNumber: string;
  queueType: VtqQueueType;
  /** Missing for somebody without the app. */
  userId?: number;
  state: VtqQueueState;
  /** Typed into the machine, from the own turn on. */
  accessCode?: string;
  measured: MeasuredItem[];
  /** Takes back what the place has cost. */
  refund?: () => void;
}

const places = worldPart((): QueuePlace[] => []);

/** Whether somebody types the codes who is no part of the platform. */
export const typing = worldPart(() => ({ isByHand: false }));

const isOpen = ({ state }: QueuePlace) => state !== NotQueued;
const isAtMachine = ({ state }: QueuePlace) => state === Called || state === Measuring;
/** Whoever has been measured makes room for the next one. */
const isInLine = (place: QueuePlace) => place.state === Waiting || isAtMachine(place);

const queueOf = (world: World, queueType: VtqQueueType) =>
  places(world).filter((place) => place.queueType === queueType && isInLine(place));

/** How many are before a place, or before whoever comes now. */
export function countAhead(world: World, queueType: VtqQueueType, place?: QueuePlace): number {
  const queue = queueOf(world, queueType);
  return place && isInLine(place) ? queue.indexOf(place) : queue.length;
}

export const queuePlaceOf = (world: World, queueType: VtqQueueType, { userId }: Account): QueuePlace | undefined =>
  places(world)
    .filter((place) => place.queueType === queueType && place.userId === userId)
    .at(-1);

export const openPlaceOf = (...asked: Parameters<typeof queuePlaceOf>): QueuePlace | undefined => {
  const place = queuePlaceOf(...asked);
  return place && isOpen(place) ? place : undefined;
};

/** Everybody hears that something has changed, and asks what. */
const tell = (world: World, { queueType }: QueuePlace) =>
  linesTo(world, 'u', '').forEach((line) => line.send({ queueType }));

/** Without a user, it is somebody without the app who stands at the machine already. */
export function joinQueue(world: World, queueType: VtqQueueType, userId?: number, refund?: () => void): QueuePlace {
  const examQueueId = world.newId();
  const orderNumber = `${queueType === 1 ? 'A' : 'B'}${examQueueId % 1000}`;
  const state = userId ? Waiting : Measuring;
  const place: QueuePlace = { examQueueId, orderNumber, queueType, userId, state, measured: [], refund };
  places(world).push(place);
  if (!userId) setTimeout(() => leaveQueue(world, place), PATIENCE.stranger).unref();
  moveOn(world, place);
  return place;
}

/** The place is over: given up, missed, or closed after the examination. */
export function leaveQueue(world: World, place: QueuePlace): void {
  if (!place.measured.length) place.refund?.();
  Object.assign(place, { state: NotQueued, accessCode: undefined });
  moveOn(world, place);
}

/** What the machine does with a code. */
export function typeCode(world: World, accessCode: string): boolean {
  const place = places(world).find((other) => other.state === Called && other.accessCode === accessCode);
  if (!place) return false;
  place.state = Measuring;
  measureNext(world, place);
  return true;
}

/** Nobody has typed the code in time. */
export function missTurns(world: World): void {
  for (const place of places(world).filter(({ state }) => state === Called)) leaveQueue(world, place);
}

function moveOn(world: World, changed: QueuePlace): void {
  const queue = queueOf(world, changed.queueType);
  const next = queue.some(isAtMachine) ? undefined : queue[0];
  if (next) {
    const accessCode = String((next.examQueueId * 7919) % 1_000_000).padStart(6, '0');
    Object.assign(next, { state: Called, accessCode });
    if (!typing(world).isByHand) setTimeout(() => typeCode(world, accessCode), PATIENCE.untilTyped).unref();
  }
  tell(world, changed);
}

/** One machine after the other. */
function measureNext(world: World, place: QueuePlace): void {
  tell(world, place);
  const work = () => {
    if (place.state !== Measuring) return;
    const all = machinesOf(place.queueType);
    place.measured.push(measure(all[place.measured.length], accountOf(world, place.userId), place.examQueueId));
    if (place.measured.length < all.length) return measureNext(world, place);
    place.state = Measured;
    moveOn(world, place);
  };
  setTimeout(work, PATIENCE.eachMachine).unref();
}
