/*
 * Takes photographed lab sheets from upload to interpretation. ocrAnalysis has the pictures read
 * and keeps a sheet for each paper in them; the app then lists, corrects or deletes these by
 * ocrId. Once reports are saved from them, they can be interpreted together, which closes their
 * batch. The anonymous operation reads pictures as well but keeps no sheet.
 */
import type { Id } from '../../src/core/http/server-reply';
import type {
  AnonymousSheets,
  ReportAnalyserServerApis,
} from '../../src/common-modules/report-analyser/report-analyser.server';
import { Refusal, answersFor, openOperation, operation, required } from '../framework/operation';
import { addReport } from '../health-record/reports';
import { ownRecordOf } from '../health-record/record';
import { interpretAndKeep } from '../interpretation/history';
import { readPicture } from './reading';
import { batchItem, closeBatch, deleteSheets, photograph, resultOf, savedReportsOf, sheetOf, sheetsOf } from './sheets';

const answer = answersFor<ReportAnalyserServerApis>();

/** Photographed lab sheets on their way to an interpretation. */
export const sheetReadingOperations = [
  answer('ocrAnalysis', 'POST', 'b', 'ocrAPPReport/', (params: { imageUrls: string; examMainId?: Id }, call) => {
    const images = required(params, 'imageUrls').split(',');
    // An empty id becomes undefined, since batchItem falls back to the saved report's id with ??,
    // which would let an empty string through.
    const sheets = photograph(call, images, params.examMainId || undefined);
    // There can be more ids than pictures: one picture of two papers gives two.
    return { ocrIds: sheets.map(({ ocrId }) => ocrId).join() };
  }),

  /** A sheet leaves with its interpretation. */
  answer('ocrList', 'POST', 'b', 'ocrAPPReport/', (_params, call) => ({
    list: sheetsOf(call)
      .filter(({ isInterpreted }) => !isInterpreted)
      .map(batchItem),
    healthRecordUserId: call.account.userId,
  })),

  answer('ocrDetail', 'POST', 'b', 'ocrAPPReport/', ({ ocrId }, call) => resultOf(call, ocrId)),

  answer('deleteOcrById', 'POST', 'b', 'ocrAPPReport/', ({ ocrId }, call) => {
    deleteSheets(call, [ocrId]);
    return { code: 0 };
  }),

  answer('deleteOcrByIds', 'POST', 'b', 'ocrAPPReport/', ({ ocrIds }, call) => {
    // Deleted one by one, and each id is looked up among the caller's own sheets.
    deleteSheets(call, ocrIds.split(','));
    return { code: 0 };
  }),

  /** Of saved reports, whether they stand in the record or not. */
  answer('appOneKeyInterpretation', 'POST', 'b', 'ocrAPPReport/', (params: { examIds: string }, call) => {
    const examIds = String(required(params, 'examIds')).split(',');
    const record = ownRecordOf(call);
    // The Set drops a report that both lists hold as the same object, so it is not interpreted
    // twice.
    const reports = [...new Set([...record.reports, ...savedReportsOf(call)])]
      .filter(({ id }) => examIds.includes(String(id)))
      .sort((one, other) => other.checkTime.localeCompare(one.checkTime));
    // Comes before closeBatch, so a request that finds no report leaves the batch open.
    if (!reports.length) throw new Refusal('没有可解读的报告单');
    closeBatch(call, examIds);
    return interpretAndKeep(call.world, call.account.userId, reports);
  }),

  /** For somebody without an account, and at once: the first legible sheet on the pictures. */
  openOperation<AnonymousSheets, ReportAnalyserServerApis['ocrBatchAnalysisImagesAnon']>(
    'POST',
    'b',
    'ocrWebReport/ocrBatchAnalysisImagesAnon',
    (params, { world }) => {
      // All pictures are read before the first result is picked, so one missing picture refuses
      // the whole request, even if another is legible.
      const readings = required(params, 'imageUrls')
        .split(',')
        .flatMap((image) => readPicture(world, image));
      const ocrResult = readings.find(({ result }) => result)?.result;
      // Finding no lab values is an ordinary reply with code 1, not a refusal.
      return ocrResult ? { code: 0, batchNumber: world.newId(), ocrResult } : { code: 1, msg: '未识别到化验单' };
    },
  ),

  /** What was saved from the sheet goes into its owner's health record. */
  operation<{ ocrId: Id }>('POST', 'b', 'ocrAPPReport/confirmSaveOcrToHealth', ({ ocrId }, call) => {
    const { report } = sheetOf(call, ocrId);
    // A reading alone is not enough: report is what the owner has saved from the sheet, while
    // result is what was read.
    if (!report) throw new Refusal('请先保存该报告单');
    addReport(ownRecordOf(call), report);
  }),
];
