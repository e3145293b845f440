import { Injectable, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { readJson } from '@core/http/read-json';
import { ServerApis } from '@core/http/server-apis';
import { RequestFailure, type Sent, type ServerReply } from '@core/http/server-reply';
import { type Observable, map } from 'rxjs';

/** What goes to the hospital about a patient, and what comes back, is covered by the cipher of the request signature. */
@Injectable({ providedIn: 'root' })
export class EncodeParamsProvider {
  getEncodeParams(body: object): { encodeString: string } {
    return this.getEncodedText(JSON.stringify(body));
  }

  /** For a body that is written as JSON already. */
  getEncodedText(json: string): { encodeString: string } {
    return { encodeString: strEncode(json, ...settings.signatureKeys) };
  }

  /** The same reply with readable `data`. One that cannot be read counts as a request without an answer. */
  getDecodeParams<T>(reply: ServerReply): ServerReply<T> {
    if (!reply.data) return reply as ServerReply<T>;
    try {
      return { ...reply, data: readJson(strDecode(reply.data as string, ...settings.signatureKeys)) };
    } catch (error) {
      throw new RequestFailure({}, error);
    }
  }
}

/** The base of the server classes some of whose operations are enciphered. */
export abstract class EncipheredServerApis extends ServerApis {
  readonly encodeParamsProviders = inject(EncodeParamsProvider);

  /** Enciphered both ways. */
  protected enciphered<T extends Sent<T>>(
    method: 'POST' | 'PUT',
    key: ServerKey,
    url: string,
    params: object,
  ): Observable<ServerReply<T>> {
    return this.deciphered<T>(method, key, url, this.encodeParamsProviders.getEncodeParams(params));
  }

  /** Only the answer is enciphered. */
  protected deciphered<T extends Sent<T>>(
    method: 'POST' | 'PUT',
    key: ServerKey,
    url: string,
    params?: object,
  ): Observable<ServerReply<T>> {
    return this.reply(method, key, url, params).pipe(
      map((reply) => this.encodeParamsProviders.getDecodeParams<T>(reply)),
    );
  }
}
