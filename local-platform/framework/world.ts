import { randomUUID } from 'node:crypto';

/** Whose a session is, by union id. */
interface Session {
  /** The account that has logged in. */
  main: string;
  /** The account in use: the same, or a relative's that it has switched to. */
  inUse: string;
}

/**
 * Everything the platform knows for one browser. A world starts as a copy of the samples, so that tests and visitors
 * run side by side; browsers that share the cookie share the world.
 */
export class World {
  /** By their tokens. */
  readonly sessions = new Map<string, Session>();
  /** So many days have passed here beyond those of the calendar, for what takes days: "/?days=2" adds two. */
  daysAhead = 0;
  private lastId = 100_000;

  constructor(readonly id: string) {}

  newId(): number {
    return ++this.lastId;
  }
}

/** More than any test run needs; the longest unused world goes first. */
const MOST_WORLDS = 500;

const worlds = new Map<string, World>();

export function findWorld(id: string | undefined): World {
  const world = (id && worlds.get(id)) || new World(id || randomUUID());
  worlds.delete(world.id);
  worlds.set(world.id, world);
  if (worlds.size > MOST_WORLDS) worlds.delete(worlds.keys().next().value!);
  return world;
}

/**
 * A feature's records, made from the samples when a world first needs them:
 *
 *     const addresses = worldPart(() => structuredClone(sampleAddresses));
 *     addresses(world).push(address);
 */
export function worldPart<T>(create: (world: World) => T): (world: World) => T {
  const parts = new WeakMap<World, T>();
  return (world) => {
    let part = parts.get(world);
    if (part === undefined) parts.set(world, (part = create(world)));
    return part;
  };
}
