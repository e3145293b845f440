import type { Observable } from 'rxjs';
import type { ServerKey } from '../../src/core/environment/settings.type';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import type { Account } from '../people/accounts';
import type { World } from './world';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** What the app's request client adds to every request. Handlers get their parameters without it. */
export interface CommonParams {
  appPublishVersion?: string;
  orgId?: number | null;
  projectId?: number;
  platform?: number;
}

export interface OpenCall {
  world: World;
  /** The session cookie's token. */
  session: string;
  common: CommonParams;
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

/**
 * The `data` that the app expects: a record of its own, or whatever a method of one of its server classes gives. A method
 * that changes the reply before it hands it on needs the record.
 */
type DataOf<Reply> = Reply extends (...args: never[]) => Observable<infer Given>
  ? Given extends { httpCode: number; data?: infer Data }
    ? Data
    : Given
  : Reply;

/** Some operations send their rows as the field `list`; the app reads both. */
type Rows<Data> = Data extends readonly (infer Row)[] ? { list: readonly Row[] | null } : never;

/** Nothing found is `null`; a handler that returns nothing at all answers with the bare envelope. */
type Nothing = null | undefined | void;

/** A method that looks for its outcome inside `data` takes nothing for a refusal: it gets at least `{ success: true }`. */
type Answer<Reply> =
  DataOf<Reply> | Rows<DataOf<Reply>> | WholeReply | ('success' extends keyof DataOf<Reply> ? never : Nothing);

/** What a method sends: the record that it takes, or a record of the bare values that it takes, under whatever names. */
type ParamsOf<Method> = Method extends (...args: infer Args) => unknown
  ? Args extends [record?: infer Sent]
    ? NonNullable<Sent> extends readonly unknown[] | string | number | boolean
      ? Record<string, NonNullable<Sent>>
      : NonNullable<Sent>
    : Record<string, NonNullable<Args[number]>>
  : never;

/**
 * Answers the operations of a server class of the app, for whoever is logged in. The name of the method gives the types:
 * the handler gets what the method sends, and returns the `data` that it reads. A path that ends in "/" goes on with the
 * name.
 *
 *     const answer = answersFor<AddressServerApis>();
 *
 *     answer('saveAddress', 'PUT', 'j', 'address/', (address, { world }) => void addresses(world).push(address)),
 *     answer('addressDetail', 'POST', 'j', 'address/detail', ({ id }, { world, account }) =>
 *       findOrRefuse(addresses(world), { id, userId: account.userId }, '该地址不存在'),
 *     ),
 *
 * Where the method sends something else than it takes, the handler says what: `({ id }: { id: Id }, { world }) => …`.
 */
export function answersFor<Server>() {
  return <Name extends keyof Server & string, P = ParamsOf<Server[Name]>>(
    name: Name,
    method: Method,
    key: ServerKey,
    path: string,
    handle: (params: P, call: Call) => Answer<Server[Name]>,
  ): Operation => operation(method, key, path.endsWith('/') ? path + name : path, handle);
}

/**
 * An operation for whoever is logged in, where no method of the app gives its reply as it comes: `P` is what it gets,
 * `Reply` its `data`.
 */
export function operation<P = object, Reply = unknown>(
  method: Method,
  key: ServerKey,
  path: string,
  handle: (params: P, call: Call) => Answer<Reply>,
): Operation {
  return { method, key, path, open: false, handle };
}

/** An operation for everybody. */
export function openOperation<P = object, Reply = unknown>(
  method: Method,
  key: ServerKey,
  path: string,
  handle: (params: P, call: OpenCall) => Answer<Reply>,
): Operation {
  return { method, key, path, open: true, handle };
}

/** The same operation without a login: `account` is missing then. */
export const forEverybody = (item: Operation): Operation => ({ ...item, open: true });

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

/** The app forgot to say something that it has to. */
export class MissingParameter extends Refusal {
  constructor(name: string) {
    super(`请求缺少参数：${name}`, 400);
  }
}

/** Returned by a handler whose reply has fields of its own beside `data`. */
export class WholeReply {
  constructor(readonly fields: object) {}
}

/**
 * A parameter that the app has to send, such as whose record it edits. Nobody guesses it: without one there is no answer.
 *
 *     const patient = accountOf(world, required(params, 'patientUserId'));
 */
export function required<P extends object, K extends keyof P & string>(params: P, name: K): NonNullable<P[K]> {
  const value = params[name];
  if (value == null || ['', 'undefined', 'null', 'NaN'].includes(String(value))) throw new MissingParameter(name);
  return value;
}

/** What is to be found, by field. Ids come as numbers and as texts. */
type Sought<T> = { [K in keyof T]?: number | string | boolean | null };

/** The record with these values, or a refusal that tells the user why. */
export function findOrRefuse<T extends object>(records: Iterable<T>, sought: Sought<T>, reason = '该记录不存在'): T {
  const fields = Object.entries(sought) as [keyof T, unknown][];
  for (const record of records) {
    const isIt = ([field, value]: [keyof T, unknown]) => value != null && String(record[field]) === String(value);
    if (fields.every(isIt)) return record;
  }
  throw new Refusal(reason);
}

/** No page has more, whatever is asked for. */
const MOST_ROWS = 500;

/** One page of a list, as most lists are asked for. */
export function pageOf<T>(list: readonly T[], { pageNum = 1, pageSize = 10 }: Partial<PageRequest>): T[] {
  const size = Math.min(pageSize, MOST_ROWS);
  return list.slice((pageNum - 1) * size, pageNum * size);
}
