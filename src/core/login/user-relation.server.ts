import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { WITHOUT_RELOGIN } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';

@Injectable({ providedIn: 'root' })
export class UserRelationServerApis extends ServerApis {
  /**
   * Makes the session that of a related account. During a re-login (`withoutRelogin`) a lapsed session must not wait
   * for the very re-login that it is a part of.
   */
  changeLoginUser(chooseRelationUnionId: string, selfUnionId: string | undefined, withoutRelogin = false) {
    const params = { chooseRelationUnionId, selfUnionId };
    const context = new HttpContext().set(WITHOUT_RELOGIN, withoutRelogin);
    return this.reply('POST', 'h', 'userRelation/changeLoginUser', params, context);
  }
}
