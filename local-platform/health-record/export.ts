import type { ExportRequest } from '../../src/common-modules/health-record/modules/export-health-record/export-health-record.server';
import { Refusal, operation } from '../framework/operation';
import { recordOf } from './record';

/** The staff look at each request before anything is mailed, so there is nothing to see here yet. */
export const exportOperations = [
  operation<ExportRequest>('PUT', 'k', 'healthRecords/emailHealthExcel', (request, call) => {
    const { patientUserIds, email, fileType } = request;
    for (const userId of patientUserIds?.split(',') ?? [call.account.userId]) recordOf(call, userId);
    if (!email?.includes('@') || !['0', '1'].includes(fileType)) throw new Refusal('请填写邮箱地址和导出格式');
  }),
];
