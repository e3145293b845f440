import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { type Observable, map } from 'rxjs';
import { HttpClientZelkorin } from './http-client-zelkorin';
import { type Outcome, type Sent, type ServerReply, accepted, dataOrRefusal, required } from './server-reply';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** What a server is asked for. The context marks the request for the interceptor. */
type Operation = [method: Method, key: ServerKey, url: string, params?: object, context?: HttpContext];

/**
 * The base of a feature's server class. One method an operation, which names the HTTP method, the server key, the path
 * and the parameters, and gives what its pages need of the reply:
 *
 *     @Injectable({ providedIn: 'root' })
 *     export class AddressServerApis extends ServerApis {
 *       addressList() {
 *         return this.rows<Address>('POST', 'j', 'address/list');
 *       }
 *       addressDetail(id: Id) {
 *         return this.data<Address>('POST', 'j', 'address/detail', { id });
 *       }
 *       saveAddress(address: Address) {
 *         return this.reply('PUT', 'j', 'address/saveAddress', address);
 *       }
 *     }
 */
export abstract class ServerApis {
  readonly httpClientZelkorin = inject(HttpClientZelkorin);

  /**
   * The whole reply: for what stands beside `data`, and for operations that need not give any. A reply that comes here is a
   * success, whatever its `msg` says; what is not, `HttpClientZelkorin` gives as a failure.
   */
  protected reply<T extends Sent<T> = object>(...operation: Operation): Observable<ServerReply<T>> {
    const [method, key, url, params, context] = operation;
    const serverUrl = settings.serverBaseAddresses[key];
    return this.httpClientZelkorin.request<T>({ method, serverUrl, url, params, context });
  }

  /** The reply's `data`; null where the server has found nothing. */
  protected data<T extends Sent<T>>(...operation: Operation): Observable<T | null> {
    return this.reply<T>(...operation).pipe(map(({ data }) => data ?? null));
  }

  /** Those of `data`, whether it is the rows itself or has them as `list`; none where the server has found nothing. */
  protected rows<T extends Sent<T>>(...operation: Operation): Observable<T[]> {
    return this.data(...operation).pipe(map((data) => rowsOf(data as Rows<T>)));
  }

  /** As `rows`, for lists that keep what they show where a reply has no `data`: that fails, and its `msg` gives no reason. */
  protected requiredRows<T extends Sent<T>>(...operation: Operation): Observable<T[]> {
    return this.data(...operation).pipe(map((data) => rowsOf(required(data) as Rows<T>)));
  }

  /** As `data`, for operations that say why not in place of it: a reply without any is a refusal, in the words of its `msg`. */
  protected dataOrRefusal<T extends Sent<T>>(...operation: Operation): Observable<T> {
    return this.reply<T>(...operation).pipe(map(dataOrRefusal));
  }

  /** As `rows`, for the same operations. */
  protected rowsOrRefusal<T extends Sent<T>>(...operation: Operation): Observable<T[]> {
    return this.reply(...operation).pipe(map((reply) => rowsOf(dataOrRefusal(reply) as Rows<T>)));
  }

  /**
   * For operations that report inside `data` whether they have done what was asked: by `success`, or with the `test`
   * for another sign. Gives `data`; a refusal is a failure like any other, which `underLoading` and its like tell the user.
   */
  protected outcome<T extends Sent<T> = object>(
    method: Method,
    key: ServerKey,
    url: string,
    params?: object,
    test?: (outcome: T & Outcome) => boolean,
  ): Observable<T & Outcome> {
    return this.reply(method, key, url, params).pipe(map((reply) => accepted(reply as ServerReply<T & Outcome>, test)));
  }

  /** The same for operations that may put their reason into the envelope, beside the sign in `data`. */
  protected outcomeOrMsg<T extends Sent<T> = object>(
    method: Method,
    key: ServerKey,
    url: string,
    params?: object,
    test?: (outcome: T & Outcome) => boolean,
  ): Observable<T & Outcome> {
    return this.reply(method, key, url, params).pipe(
      map((reply) => accepted(reply as ServerReply<T & Outcome>, test, { inEnvelope: true })),
    );
  }
}

type Rows<T> = T[] | { list?: T[] | null } | null | undefined;

function rowsOf<T>(data: Rows<T>): T[] {
  return (Array.isArray(data) ? data : data?.list) ?? [];
}
