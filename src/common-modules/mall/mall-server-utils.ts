import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import {
  type Outcome,
  type OutcomeTest,
  Refusal,
  type Sent,
  type ServerReply,
  required,
} from '@core/http/server-reply';
import { type Observable, map } from 'rxjs';

/** The mall's words for a failure without a reason. */
export const SERVER_ERROR = '服务器出错啦~~';

/**
 * For orders, memberships and examinations, which refuse with a code below 0, or with none:
 *
 *     cancelOrder(orderId: Id) {
 *       return this.outcome('POST', 'j', 'storeOrder/cancelOrder', { orderId }, isGranted);
 *     }
 */
export const isGranted: OutcomeTest = ({ code }) => Number(code) > -1;

/**
 * Asks the mall's server for goods, menus, the cart, addresses and goods orders, which all answer by one rule: `data` holds
 * what was asked for, with a code beside it that says whether it was granted.
 *
 *     @Injectable({ providedIn: 'root' })
 *     export class GoodsServerApis {
 *       private readonly serverUtils = inject(MallServerUtils);
 *
 *       searchCommodity(query: GoodsSearch) {
 *         return this.serverUtils.list<StoreCommodity>('storeCommodityDetail/searchCommodity', query);
 *       }
 *     }
 */
@Injectable({ providedIn: 'root' })
export class MallServerUtils extends ServerApis {
  /** What was found; null where there is nothing. */
  find<T extends Sent<T>>(url: string, params?: object): Observable<(T & Outcome) | null> {
    return this.reply<T & Outcome>('POST', 'j', url, params).pipe(map((reply) => this.getMallResponseParams(reply)));
  }

  /** The rows that were found, as many as there are. Without `data` the mall has not answered: no cart is empty for that. */
  list<T extends Sent<T>>(url: string, params?: object): Observable<T[]> {
    return this.find(url, params).pipe(map((found) => (required(found) as { list?: T[] | null }).list ?? []));
  }

  /** For what changes something: an answer that does not say so has changed nothing. */
  change<T extends Sent<T> = object>(url: string, params?: object): Observable<T> {
    return this.find<T>(url, params).pipe(map(required));
  }

  /** The reply's `data`, null where there is none. What the mall has not granted is a failure with its reason. */
  getMallResponseParams<T>({ data }: ServerReply<T>): T | null {
    if (!data) return null;
    const { code, msg } = data as Outcome;
    // Lists come without a code, and so do some records. One with a nameless field is a refusal, too.
    const isRefused = code === undefined ? Object.hasOwn(data, '') : Number(code) !== 0;
    if (isRefused) throw new Refusal({ msg: msg || SERVER_ERROR });
    return data;
  }
}
