import { Injectable, inject } from '@angular/core';
import { StateService } from '@core/state/state.service';
import { firstValueFrom } from 'rxjs';
import { CommonLoginServerApis, type LoginReply } from './common-login.server';
import { LoginState, loginState, phoneLoginCacheState, unionIdState } from './login-state';
import { OwnAccount } from './own-account';
import { Session } from './session';
import { AuthenticationState, type SignedInUser, pickUserDetailInfo, userDetailInfoState } from './user-detail-info';

const DAY = 86_400_000;

interface Identity {
  mainUnionId?: string;
  roleUnionId: string;
  openId: string;
}

/** The user of an account that has just come into use. */
export interface AccountInUse extends SignedInUser {
  /** By which a renewed session is that account's again. */
  unionId?: string;
}

/** Knows who is signed in. The one place that stores it. */
@Injectable({ providedIn: 'root' })
export class LoginStateProvider {
  private readonly stateService = inject(StateService);
  private readonly session = inject(Session);
  private readonly ownAccount = inject(OwnAccount);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);

  private detailsOnTheirWay?: Promise<SignedInUser>;

  /**
   * The signed-in user with all details, for whatever cannot do without them. Waits for details that are on their way and
   * asks for missing ones again, so a page calls it under its loading overlay:
   *
   *     const user = await this.underLoading(() => this.loginStateProvider.user(), { failure: '加载失败' });
   *     if (user) await this.appNavCtrl.push('mall/order-list', { userId: user.userId });
   *
   * Rejects when the server does not give them.
   */
  async user(): Promise<SignedInUser> {
    const { userId, ...details } = this.stateService.getState(userDetailInfoState.stateName);
    if (userId) return { ...details, userId };
    if (this.detailsOnTheirWay) return this.detailsOnTheirWay;
    const loaded = await this.loadDetails();
    // Pages read the details when they hear of a login.
    if (this.isLoggedIn()) this.updateLoginState();
    return loaded;
  }

  /** Loads the user's details anew. Never rejects: a failure leaves the former details and a warning. */
  async initUserDetailInfo(): Promise<void> {
    try {
      await this.loadDetails();
    } catch (error) {
      console.warn('LoginStateProvider.initUserDetailInfo', error);
    }
  }

  /**
   * The platform looks at what a doctor has sent, and tells nobody else when it has done so. What a verified doctor can do
   * shows as soon as the details say so: asked when the doctor may have news of it.
   */
  async followVerification(): Promise<void> {
    const { authentication } = this.stateService.getState(userDetailInfoState.stateName);
    if (Number(authentication) === AuthenticationState.Verifying) await this.initUserDetailInfo();
  }

  /** From now on whoever needs the details waits for new ones. */
  forgetUserDetailInfo(): void {
    this.detailsOnTheirWay = undefined;
    this.stateService.updateState(userDetailInfoState.stateName, userDetailInfoState.defaultValue);
  }

  /** Runs a login in its turn, and stores whose session it has made. Pages hear of it by `updateLoginState`. */
  logIn(request: () => Promise<LoginReply>): Promise<LoginReply> {
    return this.session.change(async () => {
      const reply = await request();
      const { unionId, openId } = reply;
      this.saveUnionIdState({ mainUnionId: unionId, roleUnionId: unionId, openId });
      return reply;
    });
  }

  /** Stores whose session it is. The details of another user than before go with the former identity. */
  saveUnionIdState(identity: Identity, days = 3): void {
    const { mainUnionId, roleUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    const isOther = identity.roleUnionId !== roleUnionId;
    if (identity.roleUnionId === (identity.mainUnionId ?? mainUnionId)) this.ownAccount.forget();
    else this.ownAccount.remember();
    if (isOther) this.forgetUserDetailInfo();
    this.storeIdentity(identity, days);
    // The first user of all finds pages that were built for nobody.
    if (isOther && roleUnionId) this.session.changeOwner();
  }

  /** The session is another account's of the same user, and the server has said at once whose. */
  saveAccountInUse({ unionId, ...user }: AccountInUse): void {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    const isOther = String(userId) !== String(user.userId);
    this.detailsOnTheirWay = undefined;
    this.ownAccount.remember();
    if (isOther && unionId) this.storeIdentity({ roleUnionId: unionId, openId: '' });
    this.stateService.updateState(userDetailInfoState.stateName, user);
    if (isOther) this.session.changeOwner();
  }

  /** The account in use goes by another id from now on, as after a binding to WeChat. Nobody else has come in. */
  saveNewUnionId({ unionId, openId }: Pick<LoginReply, 'unionId' | 'openId'>): void {
    this.storeIdentity({ mainUnionId: unionId, roleUnionId: unionId, openId });
  }

  /** Keeps the phone number for the next login, never the password. */
  savePhoneLoginForm(phone: string, _password?: string): void {
    this.stateService.updateState(phoneLoginCacheState.stateName, { phone, password: '' });
  }

  updateLoginState(): void {
    this.stateService.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  }

  /**
   * The pages below the login dialog go on asking the server. Without the main account's id no renewal of the session
   * logs the user in again; the id of the account in use stays, to recognise a user who comes back.
   */
  updateLogoutState(): void {
    const stored = this.stateService.getState(unionIdState.stateName);
    this.stateService.updateState(unionIdState.stateName, { ...stored, mainUnionId: '' });
    this.stateService.updateState(loginState.stateName, { state: LoginState.NotLoggedIn });
  }

  private storeIdentity({ mainUnionId, roleUnionId, openId }: Identity, days = 3): void {
    const stored = this.stateService.getState(unionIdState.stateName);
    this.stateService.updateState(unionIdState.stateName, {
      expire: Date.now() + days * DAY,
      mainUnionId: mainUnionId || stored?.mainUnionId || roleUnionId,
      roleUnionId,
      mainOpenId: openId,
    });
  }

  private async loadDetails(): Promise<SignedInUser> {
    const loading = firstValueFrom(this.commonLoginServerApis.userDetailInfo()).then((data) => {
      if (!data?.userId) throw new Error('The reply names no user');
      return { ...pickUserDetailInfo(data), userId: data.userId };
    });
    this.detailsOnTheirWay = loading;
    try {
      const details = await loading;
      // An earlier answer says less, and may be about somebody else.
      if (loading === this.detailsOnTheirWay) this.storeDetails(details);
      return details;
    } finally {
      if (loading === this.detailsOnTheirWay) this.detailsOnTheirWay = undefined;
    }
  }

  private storeDetails(details: SignedInUser): void {
    const before = this.stateService.getState(userDetailInfoState.stateName);
    const { phone } = this.stateService.getState(phoneLoginCacheState.stateName);
    this.stateService.updateState(userDetailInfoState.stateName, details);
    // Who has changed the phone number logs in by the new one.
    const isSamePerson = before.userId === details.userId && phone && phone === before.phone;
    if (isSamePerson && details.phone) this.savePhoneLoginForm(details.phone);
  }

  private isLoggedIn(): boolean {
    return this.stateService.getState(loginState.stateName).state === LoginState.LoggedIn;
  }
}
