import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';

/** Whose record it is. Missing where a page was opened without saying so. */
export type OwnerId = Id | null | undefined;

export enum HealthRecordAccessPermission {
  NoPermission = 0,
  Read = 1,
  Write = 2,
}

/**
 * Whose record a page shows, who looks at it, and what the viewer may change. It travels as the navigation parameter
 * `healthRecordPageState` from page to page. A missing permission reads and does not write.
 */
export interface HealthRecordPageState {
  healthRecordUserId?: OwnerId;
  /** `Patient`: the viewer looks at the record as its owner. */
  viewerRoleType?: UserRoleType;
  /** The owner's own data: the basic information, and switching to a related account. */
  permissionUserAccount?: HealthRecordAccessPermission;
  /** The record's entries: reports, indexes, histories, operations, treatments, files, links. */
  permissionReportIndex?: HealthRecordAccessPermission;
  /** The concern that the viewer has chosen for the overview. Without one the server chooses. */
  concernModuleId?: Id;
}

/** How the owner opens the own record: everything may be changed. */
export function ownRecordState(userId: Id | undefined): HealthRecordPageState {
  return {
    healthRecordUserId: userId,
    viewerRoleType: UserRoleType.Patient,
    permissionUserAccount: HealthRecordAccessPermission.Write,
    permissionReportIndex: HealthRecordAccessPermission.Write,
  };
}

/** What a page of a record is opened with: beside its own parameters, whose record it is. */
export type OfRecord<Params extends object = object> = Params & { healthRecordPageState?: HealthRecordPageState };
