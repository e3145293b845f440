import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { CHANGES_SESSION } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';

@Injectable({ providedIn: 'root' })
export class UserRelationServerApis extends ServerApis {
  /** Makes the session that of a related account. */
  changeLoginUser(chooseRelationUnionId: string, selfUnionId: string | undefined) {
    const params = { chooseRelationUnionId, selfUnionId };
    const context = new HttpContext().set(CHANGES_SESSION, true);
    return this.reply('POST', 'h', 'userRelation/changeLoginUser', params, context);
  }
}
