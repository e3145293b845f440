import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { type Observable, map, tap } from 'rxjs';
import { HttpClientZelkorin } from './http-client-zelkorin';
import { type Outcome, Refusal, type Sent, type ServerReply, accepted, reasonOf } from './server-reply';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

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
   * The whole reply: for what stands beside `data`, and for operations that need not give any. One that gives a reason in
   * place of data is a refusal, here as in all that follows.
   */
  protected reply<T extends Sent<T> = object>(
    method: Method,
    key: ServerKey,
    url: string,
    params?: object,
    context?: HttpContext,
  ): Observable<ServerReply<T>> {
    const serverUrl = settings.serverBaseAddresses[key];
    return this.httpClientZelkorin.request<T>({ method, serverUrl, url, params, context }).pipe(
      tap((reply) => {
        if (isRefusal(reply)) throw new Refusal(reply);
      }),
    );
  }

  /** The reply's `data`; null where the server has found nothing. */
  protected data<T extends Sent<T>>(
    method: Method,
    key: ServerKey,
    url: string,
    params?: object,
  ): Observable<T | null> {
    return this.reply<T>(method, key, url, params).pipe(map(({ data }) => data ?? null));
  }

  /** Those of `data`, whether it is the rows itself or has them as `list`; none where the server has found nothing. */
  protected rows<T extends Sent<T>>(method: Method, key: ServerKey, url: string, params?: object): Observable<T[]> {
    return this.data(method, key, url, params).pipe(map((data) => rowsOf(data as Rows<T>)));
  }

  /**
   * For operations that report inside `data` whether they have done what was asked: `success`, `code`, `msg`. Gives
   * `data`; a refusal is a failure like any other, which `underLoading` and its like tell the user.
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
}

/** What an envelope says beside missing data without refusing: nothing, that the work is done, or that there is none. */
const noRefusal =
  /^$|(^|[^未不])成功|^success$|^已(提交|发送|保存|删除)|^(暂无|没有|无|未查询到|未找到)(相关|更多)?(数据|记录|信息|内容|结果)/i;

/** Says why not, in place of data. For a server class whose records come in an envelope of their own inside `data`. */
export const isRefusal = (reply: Partial<ServerReply>): boolean =>
  (reply.data ?? null) === null && !noRefusal.test(reasonOf(reply) ?? '');

type Rows<T> = T[] | { list?: T[] | null } | null | undefined;

function rowsOf<T>(data: Rows<T>): T[] {
  return (Array.isArray(data) ? data : data?.list) ?? [];
}
