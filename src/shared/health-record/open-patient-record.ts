import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { HealthRecordPageState } from './health-record-page-state';
import { RecordAccessServerApis } from './server/record-access.server';

const closed = '由于患者授权设置，您暂时无法查看该患者健康档案。如您需要，请联系患者给您授权。';

/**
 * Opens a patient's health record for a doctor, to read, or says that the patient has closed it to doctors:
 *
 *     readonly openPatientRecord = openPatientRecord();
 *
 *     <button (click)="openPatientRecord(member.userId)">…</button>
 */
export function openPatientRecord(): (patientUserId: Id) => Promise<void> {
  const server = inject(RecordAccessServerApis);
  const alertUtils = inject(AlertUtils);
  const appNavCtrl = inject(AppNavController);
  const asking = underLoading();

  return async (patientUserId) => {
    const check = () => server.checkHealthRecordPublic(patientUserId);
    const reply = await asking(check, { failure: '服务器出错啦~~', onlyReads: true });
    if (!reply) return;
    if (Number(reply.data?.result) === -1) {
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
