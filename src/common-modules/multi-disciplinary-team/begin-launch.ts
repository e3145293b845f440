import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import {
  HealthRecordAccessPermission,
  type HealthRecordPageState,
} from '@shared/health-record/health-record-page-state';
import type { MDTLaunchSubmitData } from './mdt-launch';

/** Who the patient of a launch is to the platform: one whom it knows, or one who has just got an account. */
type LaunchType = '0' | '1';

/**
 * Begins to launch a consultation, with the patient's record. That may be completed there, and leads on to the further
 * steps with the launch, which each of them fills in:
 *
 *     private readonly beginLaunch = beginLaunch();
 *
 *     <button (click)="beginLaunch(patient.userId, '0')">…</button>
 */
export function beginLaunch(): (patientUserId: Id, type: LaunchType) => Promise<unknown> {
  const appNavCtrl = inject(AppNavController);

  return (userId, type) => {
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: userId,
      viewerRoleType: UserRoleType.Doctor,
      permissionReportIndex: HealthRecordAccessPermission.Write,
    };
    const MDTLaunchSubmitData: MDTLaunchSubmitData = { type, userId, chiefComplaint: '' };
    const steps = { healthRecordPageState, MDTLaunchSubmitData };
    return appNavCtrl.startModule('health-record/health-record-overview-mdt', steps);
  };
}
