import { type UserDetailInfo, UserRoleType } from '@core/login/user-detail-info';
import { ownRecordState } from './health-record-page-state';

/**
 * Where the signed-in user finds the own record, and with which parameters. Patients, and whoever has not chosen a role
 * yet, get the simplified record; doctors and assistants the whole one.
 */
export function ownRecord(user: UserDetailInfo) {
  const isSimple = user.roleType === UserRoleType.All || user.roleType === UserRoleType.Patient;
  return isSimple ? { ...ownWholeRecord(user), url: 'health-record/health-record-lite' } : ownWholeRecord(user);
}

/** The whole record, whatever the user's role. */
export function ownWholeRecord({ userId }: UserDetailInfo) {
  return { url: 'health-record', params: { healthRecordPageState: ownRecordState(userId) } };
}
