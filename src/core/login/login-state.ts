import type { Id } from '@core/http/server-reply';
import { persistedState } from '@core/state/state-config';

export enum LoginState {
  NotLoggedIn = 0,
  LoggedIn = 1,
}

interface LoginStateRecord {
  state: LoginState;
  /** It was the server that ended the session, and not the user, who mostly comes back. */
  hasLapsed?: boolean;
}

export const loginState = persistedState<LoginStateRecord>('login-state', { state: LoginState.NotLoggedIn });

/** What the phone login form is filled with at the next login. The password is never kept: it is always empty. */
export interface PhoneLoginCache {
  phone: string;
  password: string;
}

export const phoneLoginCacheState = persistedState<PhoneLoginCache>('phone-login-cache', { phone: '', password: '' });

/** Who is logged in. */
export interface UnionIdState {
  /** When the record was to run out, in milliseconds since the epoch. */
  expire: number;
  /** The account that logged in; the automatic re-login uses it. */
  mainUnionId: string;
  /** The account in use: the main one, or a relative's that the user switched to. */
  roleUnionId: string;
  mainOpenId: string;
}

export const unionIdState = persistedState<Partial<UnionIdState>>('UnionIdState', {});

/** The health house knows accounts by their user ids alone. */
export interface OwnAccountState {
  /** Of the account that has logged in, once the user has left it for a relative's. */
  userId?: Id;
  /** Of the relative to whose account the health house has switched. */
  relativeUserId?: Id;
}

export const ownAccountState = persistedState<OwnAccountState>('own-account', {});
