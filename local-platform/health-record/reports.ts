import type { Id } from '../../src/core/http/server-reply';
import type { ReportProvider } from '../../src/shared/health-record/server/report.server';
import type { IndexValue } from '../../src/shared/health-record/server/index-value';
import { type Call, answersFor, operation, required } from '../framework/operation';
import { indexDefinition, judge, reportDefinition } from '../dictionary/examinations';
import { type HealthRecord, type Report, entryOf, ownRecordOf, recordOf } from './record';
import { savedReport, sheetOf, sheetsOf } from '../sheet-reading/sheets';
import { templatesOf } from './values';

const answer = answersFor<ReportProvider>();

interface SavedExam {
  newPatientUserId?: Id;
  examId?: Id;
  checkTime: string;
  reportImageUrl?: string;
  /** Missing where the patient copies single values. */
  hospitalId?: Id;
  hospitalName?: string;
  /** The photographed sheet that the values come from. */
  ocrId?: Id;
  /** 1 where the sheet is to be interpreted: whether it goes into the record as well is said later. */
  fromType?: number;
  examDetails: { basReportId: Id; dailyIndexInfoList: { indexId: Id; indexValue: string; indexUnit?: string }[] }[];
}

export const reportOperations = [
  /** Patients copy single values into their own records; a whole sheet names whose it is. */
  answer('saveExam', 'PUT', 'k', 'healthApp/', (exam: SavedExam, call) => {
    const ownerId = exam.newPatientUserId ?? (exam.hospitalId ? undefined : call.account.userId);
    saveExam(recordOf(call, ownerId, 'writeEntries'), exam, call);
    return { code: 0 };
  }),

  /** Changes the report `examId`. A photographed sheet that joins the examination `examMainId` leaves the others alone. */
  answer('updateExam', 'POST', 'k', 'recExam/', (exam: SavedExam & { examMainId?: Id }, call) => {
    const { examId = exam.examMainId, ocrId } = exam;
    if (exam.examMainId && ocrId) {
      saveExam(recordOf(call, exam.newPatientUserId, 'writeEntries'), exam, call);
      return { code: 0 };
    }
    const keptOut = savedReport(call, required({ examId }, 'examId'));
    // What was only to be interpreted goes into the record now.
    if (keptOut) addReport(ownRecordOf(call), keptOut);
    const { record, entry } = entryOf(call, 'reports', examId!, 'writeEntries');
    // The photographed sheet that it comes from knows it as well.
    Object.assign(entry, reportFrom(exam, entry.id));
    sortByDate(record.reports);
    return { code: 0 };
  }),

  /** One sheet, or what it holds of one template. */
  operation<{ examId: Id; basReportId?: Id }>(
    'POST',
    'k',
    'recExam/deleteExamByReport',
    ({ examId, basReportId }, call) => {
      const { record, entry } = entryOf(call, 'reports', examId, 'writeEntries');
      for (const { reportId } of basReportId ? [{ reportId: basReportId }] : templatesOf(entry)) {
        removeTemplate(record, entry, reportId);
      }
    },
  ),

  /** Everything that the record holds of one template. */
  operation<{ newPatientUserId?: Id; basReportId: Id }>('POST', 'k', 'recExam/deleteExamByReportId', (params, call) => {
    const template = required(params, 'basReportId');
    const record = recordOf(call, params.newPatientUserId, 'writeEntries');
    for (const report of [...record.reports]) removeTemplate(record, report, template);
  }),

  answer(
    'checkIndexAnomaly',
    'PUT',
    'k',
    'healthApp/',
    ({ indexList }: { indexList: (IndexValue & { indexId: Id; indexUnit?: string })[] }) => ({
      indexList: indexList.map(({ indexId, indexValue, indexUnit, unit }) => {
        const definition = indexDefinition(indexId);
        return { indexId, indexAnomaly: definition ? judge(definition, indexValue, indexUnit || unit) : '' };
      }),
    }),
  ),

  /** A user's complaint about a sheet that was read wrongly. */
  answer('feedBackProblemOcr', 'PUT', 'k', 'healthApp/saveReportEntry', () => undefined),
];

/** Removes what a sheet holds of one template; a sheet that holds nothing else goes with it. */
function removeTemplate(record: HealthRecord, report: Report, template: Id) {
  const kept = Object.entries(report.values).filter(([, { reportId }]) => String(reportId) !== String(template));
  report.values = Object.fromEntries(kept);
  if (!kept.length) record.reports.splice(record.reports.indexOf(report), 1);
}

function saveExam(record: HealthRecord, exam: SavedExam, call: Call) {
  const report = reportFrom(exam, call.world.newId());
  // The form that opens right after the photograph knows the sheet by its picture alone.
  const { ocrId, reportImageUrl } = exam;
  const sheet = ocrId ? sheetOf(call, ocrId) : sheetsOf(call).find(({ image }) => image === reportImageUrl);
  if (sheet) sheet.report = report;
  if (Number(exam.fromType) !== 1) addReport(record, report);
}

export const addExam = (record: HealthRecord, exam: SavedExam, id: number) => addReport(record, reportFrom(exam, id));

/** Once, however often it is asked for. */
export function addReport({ reports }: HealthRecord, report: Report) {
  if (reports.includes(report)) return;
  // Before an earlier one of the same day.
  reports.unshift(report);
  sortByDate(reports);
}

function reportFrom(exam: SavedExam, id: number): Report {
  const rows = exam.examDetails.flatMap(({ basReportId, dailyIndexInfoList }) =>
    dailyIndexInfoList.map(({ indexId, indexValue, indexUnit }) => {
      const unit = indexUnit ?? indexDefinition(indexId)?.unit ?? '';
      return [indexId, { reportId: reportDefinition(basReportId)!.reportId, indexValue, unit }] as const;
    }),
  );
  return {
    id,
    checkTime: exam.checkTime,
    hospitalId: Number(exam.hospitalId ?? 0),
    hospitalName: exam.hospitalName ?? '',
    reportImageUrl: exam.reportImageUrl ?? '',
    values: Object.fromEntries(rows),
  };
}

/** Newest first, as everything that reads them expects. */
function sortByDate(reports: Report[]) {
  reports.sort((one, other) => other.checkTime.localeCompare(one.checkTime));
}
