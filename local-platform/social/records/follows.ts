/*
 * Keeps for each person the set of those they follow, and works out followers by searching all the
 * sets.
 */
import { worldPart } from '../../framework/world';

/** Who follows whom, the latest last. */
const samples: Record<number, number[]> = {
  1001: [2001, 2005, 1010, 1003],
  1003: [1001, 1007],
  1004: [2001, 1011, 1020],
  1010: [1001, 2005],
  2001: [2002, 2005, 2003, 1004, 1015],
  2002: [2001],
  2005: [2001, 2002],
  1011: [1004, 2001],
  1015: [2001],
};

/**
 * `Object.entries` gives the keys as text, while the map is asked by number.
 */
const follows = worldPart(() => new Map(Object.entries(samples).map(([id, list]) => [Number(id), new Set(list)])));

type World = Parameters<typeof follows>[0];

/** Whom somebody follows: to read and to change. */
export function followedBy(world: World, userId: number): Set<number> {
  let followed = follows(world).get(userId);
  // The new set is stored as well, or a first follow added to it would be lost.
  if (!followed) follows(world).set(userId, (followed = new Set()));
  return followed;
}

export const followersOf = (world: World, userId: number): number[] =>
  [...follows(world)].filter(([, followed]) => followed.has(userId)).map(([follower]) => follower);
