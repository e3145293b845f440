/*
 * Reads the reports of a health record in the ways its pages need: grouped by template, sheet by
 * sheet, and as the course of an index over time. `recordOf` or `entryOf` first settles access,
 * then the dictionary's templates and indexes give names and order, and the helpers for values do
 * the reading. Much of it relies on the reports standing newest first. Nothing here changes the
 * record.
 */
import type { Id } from '../../src/core/http/server-reply';
import type { IndexReportServerApis } from '../../src/common-modules/health-record/modules/index-report/index-report.server';
import {
  type IndexDefinition,
  indexDefinition,
  isLabReport,
  numberOf,
  referenceValue,
  reportDefinitions,
} from '../dictionary/examinations';
import { answersFor, operation } from '../framework/operation';
import { savedReport } from '../sheet-reading/sheets';
import { type HealthRecord, type Report, type TreatmentItem, entryOf, recordOf } from './record';
import { changesOn } from './treatment-days';
import { comparableValue, latestValues, shownValue, templatesOf, valuesOf } from './values';

const answer = answersFor<IndexReportServerApis>();

interface OfRecord {
  /**
   * Optional as sent, but `recordOf` passes it on to `required`; the caller's own id is not filled
   * in.
   */
  healthRecordUserId?: Id;
}

/** The reports of a record as its pages read them: by template, one by one, and each index over time. */
export const reportReadingOperations = [
  /** `type` 0 for the record's home, which shows what is worth a look; 1 for the whole list, with a search text. */
  operation<OfRecord & { type: number; indexName?: string }>(
    'POST',
    'k',
    'recExamDetail/getExamDetailGroupByReport',
    ({ healthRecordUserId, type, indexName = '' }, call) => {
      const groups = labGroups(recordOf(call, healthRecordUserId));
      // The home gets shortened groups, and the search text plays no part.
      if (Number(type) === 0) return { reportList: groups.map(worthALook) };
      // An empty text is contained in every name, so a search without words returns all groups.
      const text = indexName.trim().toLowerCase();
      // A hit on one index keeps the whole group with all its indexes, not just the one that
      // matched.
      const isFound = ({ reportName, indexList }: LabGroup) =>
        [reportName, ...indexList.map((index) => index.indexName)].some((name) => name.toLowerCase().includes(text));
      return { reportList: groups.filter(isFound) };
    },
  ),

  operation<OfRecord, { reportList: { reportId: Id; reportName: string }[] }>(
    'POST',
    'k',
    'recExamDetail/getCTExamDetailGroupByReport',
    ({ healthRecordUserId }, call) => {
      const { reports } = recordOf(call, healthRecordUserId);
      // The set holds template objects and compares by identity, so `templatesOf` has to hand out
      // the very objects of `reportDefinitions`.
      const held = new Set(reports.flatMap(templatesOf));
      // Going through the dictionary gives each template once and in its order, however many
      // reports hold it. Kinds are compared as text: '3' passes, '2' does not.
      const reportList = reportDefinitions
        .filter((template) => template.kind > '2' && held.has(template))
        .map(({ reportId, reportName }) => ({ reportId, reportName }));
      return { reportList };
    },
  ),

  /** The newest first. */
  operation<OfRecord & { indexId?: Id; reportId?: Id }>(
    'PUT',
    'k',
    'recExam/getExamIdsByReportId',
    ({ healthRecordUserId, indexId, reportId }, call) =>
      recordOf(call, healthRecordUserId)
        .reports.filter((report) => !indexId || report.values[indexId])
        .filter((report) => !reportId || holdsTemplate(report, reportId))
        .map(({ id }) => ({ examId: id })),
  ),

  answer(
    'getReportDetails',
    'PUT',
    'k',
    'recExam/getIndexListByReportIdAndExamIds',
    ({ healthRecordUserId, examIds, reportId }: OfRecord & { examIds: string; reportId?: Id }, call) => {
      // The ids serve as a filter only: the answer follows the order of the record, and an id that
      // is not in it is passed over.
      const ids = examIds.split(',');
      return recordOf(call, healthRecordUserId)
        .reports.filter(({ id }) => ids.includes(String(id)))
        .map((report) => {
          const templates = templatesOf(report);
          // `reportId` in the answer is the id of the sheet, while the `reportId` asked for is
          // that of a template and narrows the index list.
          return {
            reportId: report.id,
            checkTime: report.checkTime,
            examTemplateIds: templates.map((template) => template.reportId).join(),
            examTemplateNames: templates.map((template) => template.reportName).join(),
            indexList: valuesOf(report).filter(
              ({ indexId }) => !reportId || String(report.values[indexId].reportId) === String(reportId),
            ),
            reportImageUrl: report.reportImageUrl,
          };
        });
    },
  ),

  operation<OfRecord & { indexId: Id }>(
    'PUT',
    'k',
    'healthApp/getDateIndexMapListNew',
    ({ healthRecordUserId, indexId }, call) => {
      const record = recordOf(call, healthRecordUserId);
      // Several indexes may come in one text: '12,15' asks for two courses. An id that the
      // dictionary lacks yields an empty array, which `flatMap` drops.
      const indexes = String(indexId)
        .split(',')
        .flatMap((id) => indexDefinition(id) ?? []);
      return { list: indexes.map((index) => courseOf(record, index)) };
    },
  ),

  operation<{ examId: Id }>('POST', 'k', 'recExamDetail/getExamDetailByExamGroupByReport', ({ examId }, call) => {
    // A sheet from `savedReport` goes first; only without one is the id sought among the records,
    // where `entryOf` refuses if it finds nothing.
    const report = savedReport(call, examId) ?? entryOf(call, 'reports', examId).entry;
    return {
      examDate: report.checkTime,
      hospitalId: report.hospitalId,
      hospitalName: report.hospitalName,
      reportImageUrl: report.reportImageUrl,
      examList: templatesOf(report).map(({ reportId, indexes }) => ({
        reportId,
        detailList: indexes.flatMap((index) => shownValue(index, report) ?? []),
      })),
    };
  }),

  /** The immunization programmes as they were on a day, with what that day changed. */
  answer(
    'getTreatmentListByQueryTime',
    'PUT',
    'k',
    'recTreatment/treatmentListByQueryTime',
    ({ queryTime: day, newPatientUserId }: { queryTime: string; newPatientUserId?: Id }, call) =>
      recordOf(call, newPatientUserId)
        .treatments.filter(({ immunizationProgram }) => immunizationProgram)
        .map(({ id, recTreatmentList }) => ({ id, recTreatmentList: takenOn(day, recTreatmentList) }))
        .filter(({ recTreatmentList }) => recTreatmentList.length),
  ),
];

/** As that list has it: an item without a medicine goes by what is done. */
const takenOn = (day: string, items: TreatmentItem[]) =>
  changesOn(day, items).map((item) => ({ ...item, drugName: item.drugName ?? item.content ?? '' }));

type LabGroup = ReturnType<typeof labGroups>[number];

function labGroups(record: HealthRecord) {
  // `find` stops at the first match, which is the newest only as long as the reports stand newest
  // first.
  return reportDefinitions
    .filter(isLabReport)
    .map((template) => ({
      template,
      newest: record.reports.find((report) => holdsTemplate(report, template.reportId)),
    }))
    .flatMap(({ template, newest }) => {
      // A template without a report leaves no group behind.
      if (!newest) return [];
      const { reportId, reportName } = template;
      // With a time but no zone the date is read as local midnight; a bare date would be read as
      // UTC and could fall on another day.
      const lastCheckTime = new Date(`${newest.checkTime}T00:00`).getTime();
      return { reportId, reportName, lastCheckTime, indexList: latestValues(record, template) };
    });
}

/** The values out of range, or the first two where all is well. */
function worthALook(group: LabGroup): LabGroup {
  // Of five values with one marked, that one is shown; with none marked, the first two. The group
  // is copied, so the full list stays whole.
  const abnormal = group.indexList.filter(({ indexAnomaly }) => indexAnomaly);
  return { ...group, indexList: abnormal.length ? abnormal : group.indexList.slice(0, 2) };
}

/**
 * Ids may be numbers or text, hence the conversion on both sides. One value of the template is
 * enough.
 */
const holdsTemplate = ({ values }: Report, template: Id) =>
  Object.values(values).some(({ reportId }) => String(reportId) === String(template));

/** A word has its place in the list of possible ones for a value, so that it can be drawn. */
function courseOf({ reports }: HealthRecord, index: IndexDefinition) {
  const { indexId, indexName, unit, words } = index;
  // Sheets with an empty value are dropped here, which is what the `!` on `comparableValue` below
  // leans on.
  const measured = reports.filter(({ values }) => values[indexId]?.indexValue);
  // One value a day: the one that was saved last.
  const byDay = new Map([...measured].reverse().map((report) => [report.checkTime, report]));
  // Sheets B and A of 2 May and C of 1 May, newest first, are reversed to C, A, B. In the Map B
  // overwrites A, and reversing again gives B, C. The template is found by identity, so `index`
  // has to be an object from the dictionary that some template holds.
  return {
    indexId,
    indexName,
    indexUnit: unit,
    indexValueFlag: words ? 0 : 1,
    referenceValue: referenceValue(index),
    reportId: reportDefinitions.find(({ indexes }) => indexes.includes(index))!.reportId,
    values: [...byDay.values()].reverse().map((report) => {
      const { id, checkTime } = report;
      const indexValue = comparableValue(index, report)!;
      // An index without words gets -1, as does a word that is not in the list.
      const place = words?.indexOf(indexValue) ?? -1;
      // With the words ['阴性', '阳性'], '阳性' becomes 1. Without a place the number is taken, or the
      // text itself where `numberOf` gives none.
      const value = place < 0 ? (numberOf(indexValue) ?? indexValue) : place;
      // For words the reader sees what stands on the sheet, not the form used for comparing.
      const displayString = words ? report.values[indexId].indexValue : indexValue;
      return { date: checkTime, value, displayString, examId: id };
    }),
  };
}
