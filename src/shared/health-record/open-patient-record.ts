import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { HealthRecordPageState } from './health-record-page-state';
import { type Observable, map } from 'rxjs';
import { RecordAccessServerApis } from './server/record-access.server';

const closed = '由于患者授权设置，您暂时无法查看该患者健康档案。如您需要，请联系患者给您授权。';

type MayRead = (patientUserId: Id) => Observable<boolean>;

/**
 * Opens a patient's health record for a doctor, to read, or says that the patient has closed it to doctors:
 *
 *     readonly openPatientRecord = openPatientRecord();
 *
 *     <button (click)="openPatientRecord(member.userId)">…</button>
 *
 * A feature in which the patient has decided something of its own asks in its own way.
 */
export function openPatientRecord(mayRead: MayRead = asPatientOfDoctor()): (patientUserId: Id) => Promise<void> {
  const alertUtils = inject(AlertUtils);
  const appNavCtrl = inject(AppNavController);
  const asking = underLoading();

  return async (patientUserId) => {
    const isOpen = await asking(() => mayRead(patientUserId), { failure: '服务器出错啦~~', onlyReads: true });
    if (isOpen === undefined) return;
    if (!isOpen) {
      await alertUtils.showAlert({ message: closed, buttons: ['知道了'] });
      return;
    }
    const healthRecordPageState: HealthRecordPageState = {
      healthRecordUserId: patientUserId,
      viewerRoleType: UserRoleType.Doctor,
    };
    await appNavCtrl.push('health-record/health-record-overview', { healthRecordPageState });
  };
}

/** What the patient has decided for all doctors. */
export function asPatientOfDoctor(): MayRead {
  const server = inject(RecordAccessServerApis);
  return (patientUserId) =>
    server.checkHealthRecordPublic(patientUserId).pipe(map(({ data }) => Number(data?.result) !== -1));
}
