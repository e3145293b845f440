import type { ServerKey } from '../../src/core/environment/settings.type';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import type { Account } from '../people/accounts';
import type { World } from './world';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export interface OpenCall {
  world: World;
  /** The session cookie's token. */
  session: string;
}

export interface Call extends OpenCall {
  /** Whose account the session is: the one in use, which may be a relative's. */
  account: Account;
}

export interface Operation {
  method: Method;
  key: ServerKey;
  path: string;
  /** Answers without a login. */
  open: boolean;
  /** Answers without the app's signature. */
  unsigned?: boolean;
  handle: (params: never, call: Call) => unknown;
}

/** An operation for whoever is logged in. What the handler returns is the reply's `data`. */
export function operation<P = object>(
  method: Method,
  key: ServerKey,
  path: string,
  handle: (params: P, call: Call) => unknown,
): Operation {
  return { method, key, path, open: false, handle };
}

/** An operation for everybody. */
export function openOperation<P = object>(
  method: Method,
  key: ServerKey,
  path: string,
  handle: (params: P, call: OpenCall) => unknown,
): Operation {
  return { method, key, path, open: true, handle };
}

/** An operation that another service calls and not the app, such as a payment service with news of a payment. */
export function callback<P = object>(
  method: Method,
  key: ServerKey,
  path: string,
  handle: (params: P, call: OpenCall) => unknown,
): Operation {
  return { ...openOperation(method, key, path, handle), unsigned: true };
}

/** Thrown by a handler to answer with another code than 200. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly httpCode = 500,
  ) {
    super(message);
  }
}

/** Returned by a handler whose reply has fields of its own beside `data`. */
export class WholeReply {
  constructor(readonly fields: object) {}
}

/** One page of a list, as most lists are asked for. */
export function pageOf<T>(list: T[], { pageNum = 1, pageSize = 10 }: Partial<PageRequest>): T[] {
  return list.slice((pageNum - 1) * pageSize, pageNum * pageSize);
}

/** What the request client adds to every request is no part of what a handler stores. */
export function withoutMarks<T extends object>(fields: T): T {
  const marks = ['_timestamp', '_h', 'appPublishVersion', 'orgId', 'projectId', 'platform'];
  return Object.fromEntries(Object.entries(fields).filter(([name]) => !marks.includes(name))) as T;
}
