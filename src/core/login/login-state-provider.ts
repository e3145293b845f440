import { Injectable, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { StateService } from '@core/state/state.service';
import { firstValueFrom } from 'rxjs';
import { CommonLoginServerApis, type LoginReply } from './common-login.server';
import {
  LoginState,
  type OwnAccountState,
  type UnionIdState,
  loginState,
  ownAccountState,
  phoneLoginCacheState,
  unionIdState,
} from './login-state';
import { OwnAccount } from './own-account';
import { Session } from './session';
import { AuthenticationState, type SignedInUser, pickUserDetailInfo, userDetailInfoState } from './user-detail-info';
import { UserRelationServerApis } from './user-relation.server';

const DAY = 86_400_000;

interface Identity {
  mainUnionId?: string;
  roleUnionId: string;
  openId: string;
}

interface LapsedAccount {
  identity: Partial<UnionIdState>;
  ownAccount: OwnAccountState;
}

/** Knows who is signed in. The one place that stores it. */
@Injectable({ providedIn: 'root' })
export class LoginStateProvider {
  private readonly stateService = inject(StateService);
  private readonly session = inject(Session);
  private readonly ownAccount = inject(OwnAccount);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly userRelationServerApis = inject(UserRelationServerApis);

  private detailsOnTheirWay?: Promise<SignedInUser>;
  /** Who acted for a relative when the session lapsed. Never stored: either id logs in without a password. */
  private lapsed?: LapsedAccount;

  /** Somebody is in, and the details that say who are missing. */
  get isUserUnknown(): boolean {
    return this.isLoggedIn() && this.stateService.getState(userDetailInfoState.stateName).userId === undefined;
  }

  get areDetailsOnTheirWay(): boolean {
    return !!this.detailsOnTheirWay;
  }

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
    if (!this.isLoggedIn()) this.session.cutOff();
    return this.session.change(async () => {
      const reply = await request();
      const { unionId, openId } = reply;
      if (this.lapsed?.identity.mainUnionId === unionId) await this.goOnForRelative(this.lapsed);
      else this.saveUnionIdState({ mainUnionId: unionId, roleUnionId: unionId, openId });
      return reply;
    });
  }

  /**
   * The new session is the main account's. While a relative's account is on the screen, whatever is saved next would go to
   * the wrong person.
   */
  async returnToRelative(): Promise<void> {
    const { mainUnionId, roleUnionId = mainUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    const { relativeUserId } = this.stateService.getState(ownAccountState.stateName);
    const server = this.userRelationServerApis;
    try {
      if (relativeUserId !== undefined) await firstValueFrom(server.changeAccount(relativeUserId));
      else if (roleUnionId !== mainUnionId) await firstValueFrom(server.changeLoginUser(roleUnionId!, mainUnionId));
    } catch (error) {
      if (!RequestFailure.of(error).isRefused) throw error;
      this.loseRelative();
    }
  }

  /** Stores whose session it is. The details of another user than before go with the former identity. */
  saveUnionIdState(identity: Identity, days = 3): void {
    const { mainUnionId = this.stateService.getState(unionIdState.stateName)?.mainUnionId, roleUnionId } = identity;
    const former = this.ownAccount.inUse ?? this.session.who;
    if (roleUnionId === mainUnionId) this.ownAccount.enter();
    else this.ownAccount.leave();
    // Before the ids: whoever hears of them looks at the details, too.
    if (former !== roleUnionId) this.forgetUserDetailInfo();
    this.storeIdentity(identity, days);
    // A login may still be given up, and the former user come back to the pages below it.
    if (this.isLoggedIn()) this.session.enter();
  }

  /** The health house has gone on as another account of the user's, and has said at once whose. */
  saveUserInUse(user: SignedInUser): void {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    if (this.ownAccount.isOf(user.userId)) this.enterOwnAccount();
    else if (String(userId) !== String(user.userId)) this.ownAccount.leave(user.userId);
    this.detailsOnTheirWay = undefined;
    this.stateService.updateState(userDetailInfoState.stateName, user);
    this.session.enter();
  }

  /** The account in use goes by another id from now on, as after a binding to WeChat. Nobody else has come in. */
  saveNewUnionId({ unionId, openId }: Pick<LoginReply, 'unionId' | 'openId'>): void {
    this.storeIdentity({ mainUnionId: unionId, roleUnionId: unionId, openId });
    this.session.stay();
  }

  /** Keeps the phone number for the next login, never the password. */
  savePhoneLoginForm(phone: string, _password?: string): void {
    this.stateService.updateState(phoneLoginCacheState.stateName, { phone, password: '' });
  }

  updateLoginState(): void {
    this.lapsed = undefined;
    this.session.enter();
    this.stateService.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  }

  /** The server has ended the session. Who acted for a relative goes on doing so, on the same pages, after the next login. */
  loseSession(): void {
    const identity = this.stateService.getState(unionIdState.stateName);
    const ownAccount = this.stateService.getState(ownAccountState.stateName);
    // Several requests may find out. After the first one, nothing is stored of a relative any more.
    if (!this.ownAccount.isInUse) this.lapsed = { identity, ownAccount };
    // They may find out after a logout, too, which stays one.
    const { hasLapsed } = this.stateService.getState(loginState.stateName);
    this.leave(hasLapsed || this.isLoggedIn());
  }

  updateLogoutState(): void {
    this.lapsed = undefined;
    this.leave(false);
  }

  /** Whoever logs in after a start of the app finds pages that were built for nobody. */
  forgetFormerUser(): void {
    if (this.isLoggedIn()) return;
    this.forgetUserDetailInfo();
    // Earlier versions of the app kept them.
    this.stateService.updateState(unionIdState.stateName, unionIdState.defaultValue);
  }

  /** Behind the login, whose session is the user's own by now. */
  private async goOnForRelative({ identity, ownAccount }: LapsedAccount): Promise<void> {
    this.stateService.updateState(unionIdState.stateName, identity);
    this.stateService.updateState(ownAccountState.stateName, ownAccount);
    try {
      await this.returnToRelative();
    } catch (error) {
      this.forgetIdentity();
      throw error;
    }
  }

  private leave(hasLapsed: boolean): void {
    this.forgetIdentity();
    this.stateService.updateState(loginState.stateName, { state: LoginState.NotLoggedIn, hasLapsed });
  }

  /** With the ids, the next request of a page below the login dialog would log the user in again. */
  private forgetIdentity(): void {
    this.stateService.updateState(unionIdState.stateName, unionIdState.defaultValue);
    this.ownAccount.enter();
  }

  /** The server no longer lets the user act for the relative. The pages that are open go, or they would go on as the user's. */
  private loseRelative(): void {
    this.enterOwnAccount();
    this.forgetUserDetailInfo();
    this.session.stay();
    this.session.changeOwner();
    this.session.relativeLost.next();
  }

  private enterOwnAccount(): void {
    const { mainUnionId, roleUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    this.ownAccount.enter();
    if (mainUnionId && roleUnionId !== mainUnionId) this.storeIdentity({ roleUnionId: mainUnionId, openId: '' });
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
