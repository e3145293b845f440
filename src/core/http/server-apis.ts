import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { type Observable, map } from 'rxjs';
import { HttpClientZelkorin } from './http-client-zelkorin';
import type { ServerReply } from './server-reply';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/**
 * The base of a feature's server class. One method an operation, which names the HTTP method, the server key, the path
 * and the parameters, and gives either the whole reply or its `data`:
 *
 *     @Injectable({ providedIn: 'root' })
 *     export class AddressServerApis extends ServerApis {
 *       addressList() {
 *         return this.data<Address[]>('POST', 'j', 'address/list');
 *       }
 *       saveAddress(address: Address) {
 *         return this.reply<Outcome>('PUT', 'j', 'address/save', address);
 *       }
 *     }
 */
export abstract class ServerApis {
  readonly httpClientZelkorin = inject(HttpClientZelkorin);

  protected reply<T = unknown>(
    method: Method,
    key: ServerKey,
    url: string,
    params?: object,
    context?: HttpContext,
  ): Observable<ServerReply<T>> {
    const serverUrl = settings.serverBaseAddresses[key];
    return this.httpClientZelkorin.request<T>({ method, serverUrl, url, params, context });
  }

  protected data<T>(method: Method, key: ServerKey, url: string, params?: object): Observable<T> {
    return this.reply<T>(method, key, url, params).pipe(map(({ data }) => data));
  }
}
