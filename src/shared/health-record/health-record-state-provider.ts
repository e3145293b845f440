import { UserRoleType } from '@core/login/user-detail-info';
import { HealthRecordAccessPermission, type HealthRecordPageState } from './health-record-page-state';

const { NoPermission, Read, Write } = HealthRecordAccessPermission;

/**
 * Holds one record page's state and answers what its viewer may do. Every page makes its own, so that two pages never
 * share one.
 */
export class HealthRecordStateProvider {
  private state: HealthRecordPageState = {
    healthRecordUserId: null,
    viewerRoleType: UserRoleType.Patient,
    permissionUserAccount: Read,
    permissionReportIndex: Read,
  };

  initPageState(state?: HealthRecordPageState): void {
    this.state = { ...state };
    if (this.state.viewerRoleType === UserRoleType.All) this.state.viewerRoleType = UserRoleType.Patient;
  }

  /** A copy, to change freely or to hand on to the next page. */
  getPageState(): HealthRecordPageState {
    return { ...this.state };
  }

  permissionUserAccountRead(): boolean {
    return this.state.permissionUserAccount !== NoPermission;
  }

  permissionUserAccountWrite(): boolean {
    return this.state.permissionUserAccount === Write;
  }

  permissionReportIndexRead(): boolean {
    return this.state.permissionReportIndex !== NoPermission;
  }

  permissionReportIndexWrite(): boolean {
    return this.state.permissionReportIndex === Write;
  }
}
