import { HttpClient, HttpContext, HttpParams, type HttpParameterCodec } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import type { Observable } from 'rxjs';
import { strEncode } from './block-cipher';
import { TIME_LIMIT } from './request-marks';
import type { RequestDescription, ServerReply } from './server-reply';

/** The one way to the platform's servers: adds the common parameters and the signature, and sends the session cookie. */
@Injectable({ providedIn: 'root' })
export class HttpClientZelkorin {
  private readonly httpClient = inject(HttpClient);
  private readonly stateService = inject(StateService);
  private readonly environment = inject(ENVIRONMENT);

  request<T = unknown>({
    method,
    serverUrl,
    url,
    params,
    context = new HttpContext(),
  }: RequestDescription): Observable<ServerReply<T>> {
    const verb = method.toUpperCase();
    const signed = this.getRequestParamsWithExtras(this.getEncodedRequestParam(url, params));
    const options = { ...this.getRequestOptions(), context, timeout: context.get(TIME_LIMIT) };
    switch (verb) {
      case 'GET':
        return this.httpClient.get<ServerReply<T>>(serverUrl + url, { ...options, params: queryOf(signed) });
      case 'DELETE':
        return this.httpClient.delete<ServerReply<T>>(serverUrl + url, { ...options, body: signed });
      case 'POST':
      case 'PUT':
        return this.httpClient.request<ServerReply<T>>(verb, serverUrl + url, { ...options, body: signed });
      default:
        throw new Error('HttpClientZelkorin: 请求类型必须为: GET|POST|PUT|DELETE');
    }
  }

  getRequestOptions() {
    return { withCredentials: true };
  }

  /** The caller's parameters, then the time stamp and the signature over path and time stamp. */
  getEncodedRequestParam(url: string, params: object = {}) {
    const _timestamp = Date.now();
    const _h = strEncode(url + _timestamp, ...settings.signatureKeys);
    return { ...params, _timestamp, _h };
  }

  /** The common parameters, which a caller's parameter of the same name replaces. */
  getRequestParamsWithExtras(params: object) {
    return {
      appPublishVersion: settings.appPublishVersion,
      orgId: this.stateService.getState(orgInfoState.stateName).orgId,
      projectId: this.environment.project.projectId,
      platform: this.environment.platform.buildTarget,
      ...params,
    };
  }
}

/** The framework's own codec leaves "+" as it is, which a server reads as a blank. */
const codec: HttpParameterCodec = {
  encodeKey: encodeURIComponent,
  encodeValue: encodeURIComponent,
  decodeKey: decodeURIComponent,
  decodeValue: decodeURIComponent,
};

/** Fields without a value are left out, or the server would read the words "null" and "undefined". */
function queryOf(params: object): HttpParams {
  const present = Object.entries(params).filter(([, value]) => value !== null && value !== undefined);
  return new HttpParams({ encoder: codec, fromObject: Object.fromEntries(present) });
}
