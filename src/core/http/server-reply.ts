import type { HttpContext } from '@angular/common/http';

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

/** What an operation answers in `data` when it reports an outcome of its own. */
export interface Outcome {
  code: number;
  msg?: string;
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

/** The failure of a request. `body` is the server's reply when there was one, else an empty record. */
export class RequestFailure extends Error {
  constructor(
    readonly body: Partial<ServerReply> = {},
    override readonly cause?: unknown,
  ) {
    super(body.message || body.msg || (cause instanceof Error ? cause.message : 'request failed'));
    this.name = 'RequestFailure';
  }

  /** The interceptor has already shown the server's reason to the user. */
  get isTold(): boolean {
    const { httpCode, message, msg } = this.body;
    return httpCode !== undefined && !!(message || msg);
  }

  /** What a `catch` caught, as a failure of a request. */
  static of(error: unknown): RequestFailure {
    return error instanceof RequestFailure ? error : new RequestFailure({}, error);
  }
}
