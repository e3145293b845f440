import { randomUUID } from 'node:crypto';

/**
 * Everything the platform knows for one browser. A world starts as a copy of the samples, so that tests and visitors
 * run side by side; browsers that share the cookie share the world.
 */
export class World {
  /** Session token to the union id of the account in use. */
  readonly sessions = new Map<string, string>();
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
