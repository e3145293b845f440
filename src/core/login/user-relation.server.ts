import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { CHANGES_SESSION } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type Outcome, accepted } from '@core/http/server-reply';
import { map } from 'rxjs';
import type { SignedInUser } from './user-detail-info';

export interface ChangedAccount extends Outcome {
  /** Who takes the place of the one so far. */
  examUserInfo?: SignedInUser | null;
}

@Injectable({ providedIn: 'root' })
export class UserRelationServerApis extends ServerApis {
  private readonly changesSession = new HttpContext().set(CHANGES_SESSION, true);

  /** Makes the session that of a related account. */
  changeLoginUser(chooseRelationUnionId: string, selfUnionId: string | undefined) {
    const params = { chooseRelationUnionId, selfUnionId };
    return this.reply('POST', 'h', 'userRelation/changeLoginUser', params, this.changesSession);
  }

  /** The same for an account of the health house. */
  changeAccount(targetUserId: Id) {
    const params = { targetUserId };
    return this.reply<ChangedAccount>('POST', 'r', 'subAccount/changeAccount', params, this.changesSession).pipe(
      map((reply) => accepted(reply, ({ code }) => Number(code) > -1, { inEnvelope: true })),
    );
  }
}
