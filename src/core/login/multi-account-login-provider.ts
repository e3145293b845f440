import { Injectable, inject } from '@angular/core';
import { StateService } from '@core/state/state.service';
import { firstValueFrom } from 'rxjs';
import { unionIdState } from './login-state';
import { LoginStateProvider } from './login-state-provider';
import { UserRelationServerApis } from './user-relation.server';

/** Lets the user act for a relative. */
@Injectable({ providedIn: 'root' })
export class MultiAccountLoginProvider {
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly serverApis = inject(UserRelationServerApis);

  /** Always resolves; a failure is logged, and what was written before it stays. */
  async switchAccount(roleUnionId: string): Promise<void> {
    try {
      const { mainUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
      await firstValueFrom(this.serverApis.changeLoginUser(roleUnionId, mainUnionId));
      this.loginStateProvider.forgetOtherUser(roleUnionId);
      await this.loginStateProvider.initUserDetailInfo();
      this.loginStateProvider.saveUnionIdState({ roleUnionId, openId: '' });
      this.loginStateProvider.updateLoginState();
    } catch (error) {
      console.error('MultiAccountLoginProvider.switchAccount', error);
    }
  }
}
