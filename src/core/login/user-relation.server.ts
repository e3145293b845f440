import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { WITHOUT_RELOGIN } from '@core/http/request-marks';

@Injectable({ providedIn: 'root' })
export class UserRelationServerApis {
  private readonly httpClientZelkorin = inject(HttpClientZelkorin);

  /**
   * Makes the session that of a related account. During a re-login (`withoutRelogin`) a lapsed session must not wait
   * for the very re-login that it is a part of.
   */
  changeLoginUser(chooseRelationUnionId: string, selfUnionId: string | undefined, withoutRelogin = false) {
    return this.httpClientZelkorin.request({
      method: 'POST',
      serverUrl: settings.serverBaseAddresses.h,
      url: 'userRelation/changeLoginUser',
      params: { chooseRelationUnionId, selfUnionId },
      context: new HttpContext().set(WITHOUT_RELOGIN, withoutRelogin),
    });
  }
}
