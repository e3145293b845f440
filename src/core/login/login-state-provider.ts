import { Injectable, inject } from '@angular/core';
import { StateService } from '@core/state/state.service';
import { type Observable, firstValueFrom } from 'rxjs';
import { CommonLoginServerApis } from './common-login.server';
import { LoginState, loginState, phoneLoginCacheState, unionIdState } from './login-state';
import { type UserDetailInfo, pickUserDetailInfo, userDetailInfoState } from './user-detail-info';

const DAY = 86_400_000;

/** The one place that changes who is logged in. */
@Injectable({ providedIn: 'root' })
export class LoginStateProvider {
  private readonly stateService = inject(StateService);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);

  private latestDetails?: Observable<UserDetailInfo | null>;

  /** Loads the user's details. Never rejects: a failure leaves the former details and a warning. */
  async initUserDetailInfo(): Promise<void> {
    try {
      const details = (this.latestDetails = this.commonLoginServerApis.userDetailInfo());
      const data = await firstValueFrom(details);
      // A late reply may be about who was logged in before.
      if (details !== this.latestDetails || !data) return;
      this.stateService.updateState(userDetailInfoState.stateName, pickUserDetailInfo(data));
    } catch (error) {
      console.warn('LoginStateProvider.initUserDetailInfo', error);
    }
  }

  /** Fetches the details of a user who is already logged in, and announces the login once more. */
  async completeLogin(): Promise<void> {
    await this.initUserDetailInfo();
    if (this.isLoggedIn()) this.updateLoginState();
  }

  /** At start: the details may have failed to load after the last login, and nothing else asks for them again. */
  async resumeLogin(): Promise<void> {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    if (this.isLoggedIn() && !userId) await this.completeLogin();
  }

  /**
   * Empties the user's details when another account than the stored one comes in, so that no page works with the
   * former account's id while the new details are on their way. Tells whether there was such an account.
   */
  forgetOtherUser(unionId: string): boolean {
    const former = this.stateService.getState(unionIdState.stateName)?.roleUnionId;
    if (former === unionId) return false;
    this.stateService.updateState(userDetailInfoState.stateName, userDetailInfoState.defaultValue);
    return !!former;
  }

  saveUnionIdState(identity: { mainUnionId?: string; roleUnionId: string; openId: string }, days = 3): void {
    const stored = this.stateService.getState(unionIdState.stateName);
    this.stateService.updateState(unionIdState.stateName, {
      expire: Date.now() + days * DAY,
      mainUnionId: identity.mainUnionId || stored?.mainUnionId || identity.roleUnionId,
      roleUnionId: identity.roleUnionId,
      mainOpenId: identity.openId,
    });
  }

  /**
   * For a logout. The pages below the login dialog go on asking the server, and the renewal of the session would
   * quietly log the user in again.
   */
  forgetMainUnionId(): void {
    const stored = this.stateService.getState(unionIdState.stateName);
    this.stateService.updateState(unionIdState.stateName, { ...stored, mainUnionId: '' });
  }

  /** Keeps the phone number for the next login, never the password. */
  savePhoneLoginForm(phone: string, _password?: string): void {
    this.stateService.updateState(phoneLoginCacheState.stateName, { phone, password: '' });
  }

  updateLoginState(): void {
    this.stateService.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  }

  updateLogoutState(): void {
    this.stateService.updateState(loginState.stateName, { state: LoginState.NotLoggedIn });
  }

  private isLoggedIn(): boolean {
    return this.stateService.getState(loginState.stateName).state === LoginState.LoggedIn;
  }
}
