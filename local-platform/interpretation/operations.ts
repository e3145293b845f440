/*
 * Answers questions about laboratory reports: interpretations of recent ones, lists and details of
 * single reports, and interpretations kept earlier. New interpretations are stored in the history
 * under an owner, either a user id or an identity number. The list of kept interpretations also
 * notes which identity number a user has named, and the detail can be read for such a number only
 * after that. A sheet sent without an account is first rebuilt as a report and then takes the same
 * way as the others.
 */
import type {
  AnonymousValues,
  ReportAnalyserServerApis,
} from '../../src/common-modules/report-analyser/report-analyser.server';
import type { Id } from '../../src/core/http/server-reply';
import type { ReadReportApis } from '../../src/shared/health-record/server/read-report.server';
import { type ReportDefinition, reportDefinition } from '../dictionary/examinations';
import { daysAgo } from '../framework/days';
import { type Call, Refusal, answersFor, openOperation, operation, required } from '../framework/operation';
import { type Report, entryOf, ownRecordOf } from '../health-record/record';
import { shownValue, templatesOf, valuesOf } from '../health-record/values';
import { interpretAndKeep, interpretationsOf, keptInterpretation, nameNumber } from './history';
import { isDailyNote, isImaging, isLabSheet, promptOf } from './interpret';
import { physicalExaminationOperations } from './physical-examinations';

const answer = answersFor<ReportAnalyserServerApis>();

/** The caller's reports since then; none where no lab sheet is among them. */
function recentReports(call: Call, days: number): Report[] {
  // Dates are compared as text. The limit itself is left out: a report from exactly that many days
  // ago is not recent.
  const recent = ownRecordOf(call).reports.filter(({ checkTime }) => checkTime > daysAgo(days));
  // A single laboratory sheet lets all recent reports through, images included, since the
  // interpretation lists those as well.
  return recent.some(isLabSheet) ? recent : [];
}

export const interpretationOperations = [
  ...physicalExaminationOperations,

  operation<{ type: number }, ReadReportApis['appOCRRecentBatch']>(
    'POST',
    'b',
    'ocrAPPReport/appOCRRecentBatch',
    (params, call) => {
      // The type may come as text or as a number; whatever is not 1 asks for the year.
      const isLastMonth = Number(required(params, 'type')) === 1;
      const reports = recentReports(call, isLastMonth ? 30 : 365);
      // Each request with a laboratory sheet makes a new interpretation and puts it in front of
      // the user's list, so asking twice leaves two. Without such a sheet the answer is an empty
      // object and nothing is kept.
      const interpretation = reports.length ? interpretAndKeep(call.world, call.account.userId, reports) : {};
      return isLastMonth ? { once: interpretation } : { year: interpretation };
    },
  ),

  answer('getLastOcrReportCount', 'POST', 'b', 'ocrAPPReport/', (_params, call) => ({
    ocrReportCount: recentReports(call, 30).filter(isLabSheet).length,
  })),

  answer('getReportState', 'POST', 'b', 'ocrAPPReport/', (_params, call) => ({
    reportState: ownRecordOf(call).reports.some(isLabSheet) ? 1 : 0,
  })),

  answer('queryReport', 'POST', 'b', 'ocrAPPReport/appUnscrambleList', (params, call) => {
    const [beginDate, endDate] = [required(params, 'beginDate'), required(params, 'endDate')];
    // Both days belong to the period. What people note at home is left out, but images stay.
    const reports = ownRecordOf(call).reports.filter(
      (report) => report.checkTime >= beginDate && report.checkTime <= endDate && !isDailyNote(report),
    );
    return {
      reportList: reports.map((report) => ({
        reportId: report.id,
        reportName: templatesOf(report)
          .map(({ reportName }) => reportName)
          .join('、'),
        exam_date: report.checkTime,
        isDicom: isImaging(report) ? '1' : '0',
      })),
      examIds: reports.map(({ id }) => id).join(),
    };
  }),

  answer('getIndexList', 'POST', 'b', 'ocrAPPReport/', (params: { examIds: unknown; reportId: Id }, call) => {
    // Has to be sent but is not used further; the report is found by its own id.
    required(params, 'examIds');
    const { entry: report } = entryOf(call, 'reports', required(params, 'reportId'));
    const jcxx = { tjrq: report.checkTime };
    // Images and laboratory sheets answer under different keys, yxjcxm and ybjcxm, and only one of
    // them is present.
    if (isImaging(report)) {
      const [template] = templatesOf(report);
      // The last value of an image is its conclusion; without values it is empty.
      const jcjl = valuesOf(report).at(-1)?.indexValue ?? '';
      // The first two characters of the name serve as the part of the body, so 胸部CT would give 胸部.
      return { jcxx, yxjcxm: [{ jcbw: template.reportName.slice(0, 2), jcmc: template.reportName, jcjl }] };
    }
    // One sheet may belong to several templates and then gives one item for each.
    return { jcxx, ybjcxm: templatesOf(report).map((template) => labItem(template, report)) };
  }),

  answer('hisMedicalReportList', 'POST', 'b', 'medicalReport/', ({ sfzh }, { world, account }) => {
    const number = numberOf(sfzh);
    // Without this the user could see the list for the number but not open an entry, as the detail
    // checks what has been named.
    if (number) nameNumber(world, account.userId, number);
    // For the user's own id the first request fills the list from the record; for an identity
    // number it starts empty.
    return interpretationsOf(world, number || account.userId).map(({ id, createTime }) => ({ id, createTime }));
  }),

  answer(
    'medicalReportInterpretDetail',
    'POST',
    'b',
    'medicalReport/',
    (params, { world, account }) =>
      keptInterpretation(world, account.userId, required(params, 'medicalReportId'))?.interpretation,
  ),

  openOperation<AnonymousValues, ReportAnalyserServerApis['ocrInterpretationAnon']>(
    'POST',
    'b',
    'ocrWebReport/ocrInterpretationAnon',
    (params, { world }) => {
      // Runs before the identity number is looked at, so a sheet without usable rows is refused
      // first and nothing is stored.
      const report = sheetOf(required(params, 'ocrResult'), world.newId());
      return interpretAndKeep(world, numberOf(params.ocrResult.sfzh), [report]);
    },
  ),
];

/** Interpretations are kept by user id, too, and nobody reads or writes another user's by giving it for an identity number. */
function numberOf(sfzh = ''): string {
  // Seventeen digits and then a digit or X. A user id such as 1001 does not fit and is refused
  // instead of opening that user's list. A missing number passes and comes back empty.
  if (sfzh && !/^\d{17}[\dX]$/i.test(sfzh)) throw new Refusal('身份证号不正确');
  return sfzh;
}

function labItem({ reportName, indexes }: ReportDefinition, report: Report) {
  // Keeps the order of the template and drops indexes for which the sheet has no value.
  const values = indexes.map((index) => shownValue(index, report)).filter((value) => !!value);
  return {
    xmmc: reportName,
    nodes: values.map((value) => ({
      xmmc: value.indexName,
      xmjg: value.indexValue,
      xmdw: value.unit,
      prompt: promptOf(value).prompt,
      indexAnomaly: value.indexAnomaly,
      xmckz: value.referenceValue,
      clinicalSignificance: value.clinicalSignificance,
    })),
  };
}

/** The corrected values of a photographed sheet that is in nobody's record. */
function sheetOf({ checkTime, hospitalName = '', indexDetailArray }: AnonymousValues['ocrResult'], id: number): Report {
  // The field index_id carries the index code, while the record is keyed by the numeric id, so
  // each row is translated here. Rows with an unknown template, an unknown code or no value are
  // skipped silently. If an index comes twice, the later row wins when the object is built.
  const rows = indexDetailArray.flatMap(({ basReportId, index_id, value, unit }) => {
    const template = reportDefinition(basReportId);
    const index = template?.indexes.find(({ indexCode }) => indexCode === String(index_id));
    if (!template || !index || !value) return [];
    return [[index.indexId, { reportId: template.reportId, indexValue: value, unit: unit ?? index.unit }] as const];
  });
  // Refuses only when no row is left; a sheet that is known in part is interpreted with the rows
  // that remain.
  if (!rows.length) throw new Refusal('报告单为空');
  return {
    id,
    checkTime: String(checkTime),
    hospitalId: 0,
    hospitalName,
    reportImageUrl: '',
    values: Object.fromEntries(rows),
  };
}
