import { Injectable, inject } from '@angular/core';
import { CommonLoginServerApis, type LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { Platform } from '@ionic/angular/platform';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { defer, delay, firstValueFrom, map, race, take } from 'rxjs';

/** WeChat answers when the user comes back to the app. If nothing has come this long after that, nothing will. */
const ANSWER_AFTER_RETURN = 3000;

/** Logs in with the user's WeChat account. */
@Injectable({ providedIn: 'root' })
export class WechatApis {
  private readonly platform = inject(Platform);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);

  /** The messages of the failures that this class raises itself. */
  readonly wechatLoginMessage = {
    WECHAT_NOT_INSTALLED: 'wechat not installed',
    GET_CODE_FAILED: 'get code failed',
  };

  async isWechatInstalled(): Promise<boolean> {
    try {
      return await phoneBridge().wechat.isInstalled();
    } catch (error) {
      console.warn('WechatApis.isWechatInstalled', error);
      return false;
    }
  }

  /** Asks the user in WeChat, and gives the code by which the server finds the account. */
  async wechatAuth(): Promise<string> {
    try {
      const { code } = await firstValueFrom(race(this.answer(), this.returnWithoutAnswer()));
      return code;
    } catch (error) {
      console.error('WechatApis.wechatAuth', error);
      throw new Error(this.wechatLoginMessage.GET_CODE_FAILED);
    }
  }

  async loginWithWechatAuth(): Promise<LoginReply> {
    if (!(await this.isWechatInstalled())) throw new Error(this.wechatLoginMessage.WECHAT_NOT_INSTALLED);
    const code = await this.wechatAuth();
    return this.loginStateProvider.logIn(() => this.commonLoginServerApis.appFastLoginWithCode(code));
  }

  private answer() {
    return defer(() => phoneBridge().wechat.auth('snsapi_userinfo', `_${Date.now()}`));
  }

  /** WeChat never answers when the user leaves it through the task switcher; the login would wait for ever. */
  private returnWithoutAnswer() {
    return this.platform.resume.pipe(
      take(1),
      delay(ANSWER_AFTER_RETURN),
      map(() => {
        throw new Error('The user came back without an answer');
      }),
    );
  }
}
