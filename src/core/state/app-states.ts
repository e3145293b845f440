import { loginState, ownAccountState, phoneLoginCacheState, unionIdState } from '@core/login/login-state';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { orgInfoState } from './org-info';
import type { StateConfig } from './state-config';

/** Every named state of the app. */
export const appStates = [
  orgInfoState,
  loginState,
  phoneLoginCacheState,
  userDetailInfoState,
  unionIdState,
  ownAccountState,
] as StateConfig<unknown>[];
