import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { LoginReply } from '@core/login/common-login.server';
import { map } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class UnionIdBindServer extends ServerApis {
  /** Takes the code of a WeChat authorisation, and gives the ids that the account goes by from then on. */
  bindUnionidInApp(code: string) {
    return this.reply('POST', 'h', 'user/bindUnionidInApp', { code }).pipe(
      map((reply) => {
        // They stand beside `data`, as after a login. Without one the user could not log in again.
        const { unionId, openId } = reply as LoginReply;
        if (!unionId) throw new Error('The reply names no account');
        return { unionId, openId };
      }),
    );
  }
}
