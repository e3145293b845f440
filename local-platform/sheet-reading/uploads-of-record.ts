import type { UploadListServerApis } from '../../src/common-modules/my-info/modules/upload-management/upload-list.server';
import type { OcrResult } from '../../src/shared/health-record/ocr-records';
import { answersFor, operation, required } from '../framework/operation';
import { readPicture } from './reading';
import { batchItem, deleteSheets, photograph, resultOf, sheetsOf } from './sheets';

const answer = answersFor<UploadListServerApis>();

/** Photographed lab sheets on their way into a health record. */
export const recordSheetOperations = [
  /** Answers once the first sheet in the picture has been read; without values where it cannot be. */
  operation<{ path: string }>('PUT', 'k', 'healthApp/ocrListForAppNew', async (params, call) => {
    const path = required(params, 'path');
    const [{ result, seconds }] = readPicture(call.world, path);
    // A doctor reads the sheets of patients, which do not belong among the doctor's own.
    const { roleType } = call.account;
    const isListed = sheetsOf(call).some(({ image }) => image === path);
    if (!isListed && roleType !== 'doctor' && roleType !== 'assistant') {
      // It is in nobody's batch to be interpreted.
      for (const sheet of photograph(call, [path])) sheet.isInterpreted = true;
    }
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return result ?? ({ reportImageUrl: path } satisfies OcrResult);
  }),

  /** The newest first. */
  answer('getEcOcrList', 'POST', 'h', 'question/ecOcrList', (_params, call) => sheetsOf(call).map(batchItem).reverse()),

  answer('getEcOcrDetail', 'POST', 'h', 'question/ecOcrDetail', ({ ocrId }, call) => resultOf(call, ocrId)),

  answer('delEcOcrList', 'POST', 'h', 'question/', ({ ocrId }, call) => deleteSheets(call, [ocrId])),
];
