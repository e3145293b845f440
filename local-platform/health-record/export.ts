import { Refusal, answersFor } from '../framework/operation';
import type { ExportHealthRecordServerApis } from '../../src/common-modules/health-record/modules/export-health-record/export-health-record.server';
import { recordOf } from './record';

const answer = answersFor<ExportHealthRecordServerApis>();

/** The staff look at each request before anything is mailed, so there is nothing to see here yet. */
export const exportOperations = [
  answer('emailHealthExcel', 'PUT', 'k', 'healthRecords/', (request, call) => {
    const { patientUserIds, email, fileType } = request;
    for (const userId of patientUserIds?.split(',') ?? [call.account.userId]) recordOf(call, userId);
    if (!email?.includes('@') || !['0', '1'].includes(fileType)) throw new Refusal('请填写邮箱地址和导出格式');
  }),
];
