import { type HttpContext, HttpErrorResponse } from '@angular/common/http';
import { isCode } from './codes';

/** The envelope of every reply of the platform. Some operations put further fields beside these. */
export interface ServerReply<T = unknown> {
  /** 200 success, 401 not logged in, any other value a failure. */
  httpCode: number;
  msg?: string;
  /** Wins over `msg` where both are present. */
  message?: string;
  /** Missing or null where the operation has nothing to give, or has found nothing. */
  data?: T | null;
}

/**
 * What a server class may say of `data`: a list in it can come as null, or not at all, and its type has to allow for
 * that. Where it does not, the compiler names the field.
 */
export type Sent<T> = {
  [Field in keyof T]: T[Field] extends readonly unknown[]
    ? 'a list may be missing: write "?: … | null"'
    : unknown extends T[Field]
      ? unknown
      : Sent<T[Field]>;
};

/** Ids come as numbers or as texts. Compare them as texts, and send them as they came. */
export type Id = number | string;

/** What many operations answer in `data`: the reply says 200, and only this whether the server has done it. */
export interface Outcome {
  success?: boolean;
  /** 0 is a success. */
  code?: number | string;
  /** Why not. Some operations write it as `message` or `resultMsg`. */
  msg?: string | null;
  message?: string | null;
  resultMsg?: string | null;
}

export type OutcomeTest = (outcome: Outcome) => boolean;

/** For operations that say by `success` whether they have done what was asked. */
const isDone: OutcomeTest = ({ success }) => success === true;

/** For those that say it by their code. */
export const isCodeZero: OutcomeTest = ({ code }) => isCode(code, 0);

/** For the few that refuse with a negative code, and with nothing else. */
export const isNotRefused: OutcomeTest = ({ code }) => !(Number(code) < 0);

/**
 * Gives the `data` of an operation that has done what was asked, and makes a failure of every other reply, so that no
 * page takes a refusal for a success. `ServerApis.outcome` does it for a server class.
 *
 * The reason stands in `data`. The envelope's text speaks of the request, which has succeeded: it is the reason only where
 * there is no `data`, and for the operations that put it there.
 */
export function accepted<T extends Outcome>(
  reply: ServerReply<T>,
  test: (outcome: T & Outcome) => boolean = isDone,
  { inEnvelope = !reply.data } = {},
): T {
  const data = reply.data || ({} as T);
  if (test(data)) return data;
  const { msg, message, resultMsg } = data;
  throw new Refusal({ msg: msg || message || resultMsg || (inEnvelope ? reasonOf(reply) : undefined) });
}

/** The `data` of an operation that says why not in place of it: a reply without any is a refusal, in the words of its `msg`. */
export function dataOrRefusal<T>(reply: ServerReply<T>): T {
  if (reply.data === null || reply.data === undefined) throw new Refusal(reply);
  return reply.data;
}

/**
 * What the envelope gives as the reason, once something else has said that there is one to give. Decides nothing: every
 * server words its success in its own way, and these are just the commonest, with which no user is told of a failure.
 */
export function reasonOf({ message, msg }: Partial<ServerReply>): string | undefined {
  return [message, msg].find((text) => text && !/^(.{0,2}成功|OK)$/i.test(text));
}

/**
 * Makes a failure of a reply without data, where the caller can do nothing without it:
 *
 *     return this.data<Prepayment>('POST', 'j', 'payment/prepare', order).pipe(map(required));
 */
export function required<T>(data: T | null | undefined): T {
  if (data === null || data === undefined) throw new Error('The reply brought no data.');
  return data;
}

/** One operation of the platform, as a server class describes it. */
export interface RequestDescription {
  /** GET, POST, PUT or DELETE, in any letter case. */
  method: string;
  /** The base address of one server key. */
  serverUrl: string;
  /** The operation's path below that base, without a leading "/". */
  url: string;
  params?: object;
  /** Marks for the interceptor. */
  context?: HttpContext;
}

/** The `httpCode` of a reply to a session that has lapsed, or never was. */
export const NOT_LOGGED_IN = 401;

/** The failure of a request. `body` is the server's reply when there was one, else an empty record. */
export class RequestFailure extends Error {
  /** The phone had no network when the request was to leave it, so nothing was sent. */
  isUnsent = false;
  /** The session had lapsed, and could not be renewed: whatever was asked for was not done. */
  isShutOut = false;

  constructor(
    readonly body: Partial<ServerReply> = {},
    override readonly cause?: unknown,
  ) {
    super(body.message || body.msg || (cause instanceof Error ? cause.message : 'request failed'));
    this.name = 'RequestFailure';
  }

  /** The user knows already: the interceptor has shown the server's reason, an alert or the login. */
  get isTold(): boolean {
    const { httpCode } = this.body;
    if (httpCode === NOT_LOGGED_IN) return this.isShutOut;
    const isMissing = this.cause instanceof HttpErrorResponse && this.cause.status === 404;
    return isMissing || (httpCode !== undefined && !!this.reason);
  }

  /** In the server's words. */
  get reason(): string | undefined {
    return this.body.message || this.body.msg;
  }

  /** The platform has answered, and has not given or done what was asked for. */
  get isRefused(): boolean {
    return this.body.httpCode !== undefined;
  }

  /**
   * No word of the platform has come back, only silence or a gateway's page: what was asked for may have been done, also
   * where the network went while the answer was on its way.
   */
  get isUnanswered(): boolean {
    const status = this.cause instanceof HttpErrorResponse ? this.cause.status : undefined;
    return this.body.httpCode === undefined && (status === 0 || status! >= 500) && !this.isUnsent && !this.isShutOut;
  }

  /** What a `catch` caught, as a failure of a request. */
  static of(error: unknown): RequestFailure {
    return error instanceof RequestFailure ? error : new RequestFailure({}, error);
  }
}

/** The server has answered, and has not done what was asked. Nobody has told the user yet. */
export class Refusal extends RequestFailure {
  override get isTold(): boolean {
    return false;
  }

  override get isRefused(): boolean {
    return true;
  }

  override get reason(): string | undefined {
    return reasonOf(this.body);
  }
}
