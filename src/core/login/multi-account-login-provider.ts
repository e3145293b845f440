import { Injectable, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { type Id, NOT_LOGGED_IN, RequestFailure, required } from '@core/http/server-reply';
import { tellFailure } from '@core/overlays/tell-failure';
import { StateService } from '@core/state/state.service';
import { firstValueFrom } from 'rxjs';
import { CommonLoginProvider } from './common-login-provider';
import { unionIdState } from './login-state';
import { LoginStateProvider } from './login-state-provider';
import { Session, UserHasLeft } from './session';
import { UserRelationServerApis } from './user-relation.server';

/** Lets the user act for a relative. */
@Injectable({ providedIn: 'root' })
export class MultiAccountLoginProvider {
  private readonly stateService = inject(StateService);
  private readonly session = inject(Session);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly commonLoginProvider = inject(CommonLoginProvider);
  private readonly serverApis = inject(UserRelationServerApis);
  private readonly calendar = inject(CalendarUtils);
  private readonly tell = tellFailure();

  /**
   * Always resolves; after a failure, which the user has been told, the former account stays in use. So it does where the
   * user rather stays with it.
   */
  async switchAccount(roleUnionId: string): Promise<void> {
    if (!(await this.calendar.mayLeaveOwn())) return;
    try {
      await this.changeSession(async (mainUnionId) => {
        await firstValueFrom(this.serverApis.changeLoginUser(roleUnionId, mainUnionId));
        this.loginStateProvider.saveUnionIdState({ roleUnionId, openId: '' });
      });
      const { owner } = this.session;
      await this.loginStateProvider.initUserDetailInfo();
      if (owner === this.session.owner) this.loginStateProvider.updateLoginState();
    } catch (error) {
      console.error('MultiAccountLoginProvider.switchAccount', error);
      this.tell(error, { failure: '切换失败，请检查网络后重试' });
    }
  }

  /** For an account of the health house. Fails where the server refuses; the former account stays in use. */
  async switchToUser(userId: Id): Promise<void> {
    if (!(await this.calendar.mayLeaveOwn())) return;
    await this.changeSession(async () => {
      const { examUserInfo } = await firstValueFrom(this.serverApis.changeAccount(userId));
      this.loginStateProvider.saveUserInUse(required(examUserInfo));
    });
    this.loginStateProvider.updateLoginState();
  }

  /** Once more with a new session, where the server has forgotten the former one. */
  private async changeSession(change: (mainUnionId: string) => Promise<void>): Promise<void> {
    const inTurn = () =>
      this.session.change(async () => {
        const { mainUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
        if (!mainUnionId) throw new UserHasLeft();
        await change(mainUnionId);
      });
    await inTurn().catch(async (error) => {
      if (RequestFailure.of(error).body.httpCode !== NOT_LOGGED_IN) throw error;
      await firstValueFrom(this.commonLoginProvider.autoRelogin());
      await inTurn();
    });
  }
}
