import { Injectable, inject } from '@angular/core';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { WechatApis } from '@core/login/wechat-apis';
import { firstValueFrom } from 'rxjs';
import { UnionIdBindServer } from './union-id-bind.server';

/** Binds the user's WeChat identity to the account in use, which then also opens by a WeChat login. */
@Injectable({ providedIn: 'root' })
export class AppBindWechatProvider {
  private readonly wechatApis = inject(WechatApis);
  private readonly unionIdBindServer = inject(UnionIdBindServer);
  private readonly loginStateProvider = inject(LoginStateProvider);

  isWechatInstalled(): Promise<boolean> {
    return this.wechatApis.isWechatInstalled();
  }

  async bindWechatAccount(): Promise<void> {
    const code = await this.wechatApis.wechatAuth();
    const identity = await firstValueFrom(this.unionIdBindServer.bindUnionidInApp(code));
    // Not the reply itself: its id alone logs in.
    console.log('app绑定微信返回');
    this.loginStateProvider.saveNewUnionId(identity);
  }
}
