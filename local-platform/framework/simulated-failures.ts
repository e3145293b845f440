import type { ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import { type World, worldPart } from './world';

/**
 * Simulates failures: what befalls the next request to an operation, once asked for in the web address, as by
 * "/?lost=h/article":
 *
 * - `lost`: the work is done, and its answer never arrives
 * - `late`: the answer takes three seconds
 * - `refused`: nothing is done, and the answer says so
 */
const kinds = ['lost', 'late', 'refused'] as const;
type Failure = (typeof kinds)[number];

const failures = worldPart(() => new Map<string, Failure>());

export function simulateFailures(world: World, address: URLSearchParams): void {
  for (const kind of kinds) for (const operation of address.getAll(kind)) failures(world).set(operation, kind);
}

/** Answers an operation by what `work` gives, unless something has been asked to come between. */
export async function answerThrough(
  world: World,
  operation: string,
  response: ServerResponse,
  work: () => Promise<object>,
): Promise<object | undefined> {
  const failure = failures(world).get(operation);
  failures(world).delete(operation);
  if (failure === 'refused') return { httpCode: 500, msg: '服务繁忙，请稍后再试' };
  const reply = await work();
  if (failure === 'late') await setTimeout(3000);
  if (failure !== 'lost') return reply;
  // Without the head of an answer, the browser would by itself send the request once more.
  response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
  response.socket?.destroySoon();
  return undefined;
}
