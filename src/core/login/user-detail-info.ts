import { type Code, isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { persistedState } from '@core/state/state-config';

export enum UserRoleType {
  Doctor = 'doctor',
  Assistant = 'assistant',
  Patient = 'patient',
  /** The account has not chosen its role yet. */
  All = 'all',
}

/** How far a doctor's verification has come. */
export enum AuthenticationState {
  NotVerified = 0,
  VerifiedEstablished = 1,
  VerifiedNotEstablished = 2,
  Verifying = 3,
  Failed = 4,
}

export const isVerified = (authentication: Code): boolean =>
  isCode(authentication, AuthenticationState.VerifiedEstablished, AuthenticationState.VerifiedNotEstablished);

/** The signed-in user. Every field may be missing: before the first login the record is empty. */
export interface UserDetailInfo {
  authentication?: AuthenticationState;
  faceUrl?: string;
  name?: string;
  phone?: string;
  userId?: Id;
  roleType?: UserRoleType;
  jmessageUsername?: string;
  healthScore?: number | string;
  healthScoreState?: string;
  departmentId?: Id;
  departmentValue?: string;
  doctorId?: Id;
  hospitalId?: Id;
  hospitalValue?: string;
  positionId?: Id;
  positionValue?: string;
  workExperience?: string;
  incomeTaxTotal?: number;
  incomeTotal?: number;
  netIncomeTotal?: number;
  withdrawableTotal?: number;
  withdrawalsTotal?: number;
  doctorBalance?: number;
  doctorTotalIncome?: number;
  doctorTotalWithdraw?: number;
}

/** The details as the server gives them: whose they are is known. */
export type SignedInUser = UserDetailInfo & { userId: Id };

export const userDetailInfoState = persistedState<UserDetailInfo>('UserDetailInfo', {});

const keptFields: (keyof UserDetailInfo)[] = [
  'authentication',
  'faceUrl',
  'name',
  'phone',
  'userId',
  'roleType',
  'jmessageUsername',
  'healthScore',
  'healthScoreState',
  'departmentId',
  'departmentValue',
  'doctorId',
  'hospitalId',
  'hospitalValue',
  'positionId',
  'positionValue',
  'workExperience',
  'incomeTaxTotal',
  'incomeTotal',
  'netIncomeTotal',
  'withdrawableTotal',
  'withdrawalsTotal',
  'doctorBalance',
  'doctorTotalIncome',
  'doctorTotalWithdraw',
];

/** The fields of the server's record that the app keeps, and no others. */
export function pickUserDetailInfo(data: UserDetailInfo): UserDetailInfo {
  return Object.fromEntries(keptFields.map((field) => [field, data[field]]));
}
