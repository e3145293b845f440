import { Injectable, inject } from '@angular/core';
import { backWithoutAnswer } from '@core/device/back-without-answer';
import { CommonLoginServerApis, type LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { defer, firstValueFrom, map, race } from 'rxjs';

/** Logs in with the user's WeChat account. */
@Injectable({ providedIn: 'root' })
export class WechatApis {
  private readonly backWithoutAnswer = backWithoutAnswer();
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

  private returnWithoutAnswer() {
    return this.backWithoutAnswer.pipe(
      map(() => {
        throw new Error('The user came back without an answer');
      }),
    );
  }
}
