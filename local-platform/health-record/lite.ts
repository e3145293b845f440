/*
 * Builds the lists of the simplified health record out of reports and four kinds of entries. Both
 * are first turned into cards with a common `time`, so that they can be mixed and sorted whatever
 * their own date field is called. The lists start from the caller's own record, whereas the exam
 * detail finds a report by its id and leaves the access check to `entryOf`.
 */
import type {
  LiteServerApis,
  RecordItem,
  RecordType,
} from '../../src/common-modules/health-record/modules/health-record-lite/lite.server';
import { answersFor, pageOf } from '../framework/operation';
import { type HealthRecord, type Report, entryOf, ownRecordOf } from './record';
import { isUnderway } from './treatment-days';
import { templatesOf, valuesOf } from './values';

const answer = answersFor<LiteServerApis>();

/**
 * `time` is the sort key, and has to be a string even where the entry has no date.
 */
type Card = RecordItem & { time: string };

/** The simplified record's lists, always of the caller's own record. */
export const liteOperations = [
  answer('getRecentUpdates', 'POST', 'k', 'healthAppForPatient/recentUpdates', (_params, call) => {
    const record = ownRecordOf(call);
    const reports = sheetsOf(record).map((report) => ({ type: kindOf(report), detail: reportCard(report) }));
    const entries = entryTypes.flatMap((type) => cardsOf(record, type).map((detail) => ({ type, detail })));
    // Lifts the time out of the card, since the sort and the answer need it beside `type`.
    const all = [...reports, ...entries].map((item) => ({ time: item.detail.time, ...item }));
    // Newest first, cut to five only after mixing. An entry without a date has '' and sorts last.
    return { list: all.sort((one, other) => other.time.localeCompare(one.time)).slice(0, 5) };
  }),

  answer('examFiles', 'POST', 'k', 'healthAppForPatient/', (paging, call) => {
    // A Map keeps the order in which days first appear, so the days follow the order of the
    // reports.
    const days = new Map<string, { type: RecordType; detail: Card }[]>();
    // Pages count reports, not days: a day whose reports straddle two pages turns up on both.
    for (const report of pageOf(sheetsOf(ownRecordOf(call)), paging)) {
      const list = days.get(report.checkTime) ?? [];
      days.set(report.checkTime, [...list, { type: kindOf(report), detail: reportCard(report) }]);
    }
    return { list: [...days].map(([time, list]) => ({ time, list })) };
  }),

  answer('recordFiles', 'POST', 'k', 'healthAppForPatient/', (_params, call) => {
    // At most three cards a kind; `recordFilesMore` pages through the rest.
    const groups = entryTypes.map((type) => ({ type, list: cardsOf(ownRecordOf(call), type).slice(0, 3) }));
    return { list: groups.filter(({ list }) => list.length) };
  }),

  answer('recordFilesMore', 'POST', 'k', 'healthAppForPatient/', (params, call) => {
    // The type is compared as text, so 6 and '6' both find operations. Anything outside '5' to '8'
    // gets an empty list.
    const type = entryTypes.find((item) => item === String(params.fileType));
    return { list: type ? pageOf(cardsOf(ownRecordOf(call), type), params) : [] };
  }),

  answer('examDetail', 'POST', 'k', 'healthAppForPatient/', ({ examId }, call) => {
    const { entry: report } = entryOf(call, 'reports', examId);
    return {
      examDate: report.checkTime,
      hospitalName: report.hospitalName,
      indexList: valuesOf(report),
      reportImageUrl: report.reportImageUrl,
      reportIds: templatesOf(report)
        .map(({ reportId }) => reportId)
        .join(),
    };
  }),
];

/**
 * Device readings would crowd out the sheets, so they are dropped before paging and cutting.
 */
const sheetsOf = ({ reports }: HealthRecord) => reports.filter(({ isHomeReading }) => !isHomeReading);

/**
 * A report without templates counts as kind '1'.
 */
const kindOf = (report: Report): RecordType => templatesOf(report)[0]?.kind ?? '1';

function reportCard({ id, checkTime, hospitalName, reportImageUrl }: Report): Card {
  return { id, time: checkTime, checkTime, hospital: hospitalName, reportImage: reportImageUrl };
}

/** Treatments, operations, diseases, family diseases. */
const entryTypes = ['5', '6', '7', '8'] as const;

function cardsOf(record: HealthRecord, type: (typeof entryTypes)[number]): Card[] {
  // Functions rather than lists, so that only the asked kind is built.
  const cards: Record<typeof type, () => Card[]> = {
    5: () =>
      record.treatments.map(({ id, immunizationProgram, startTimeStr, endTimeStr, recTreatmentList }) => ({
        id,
        time: startTimeStr,
        type: immunizationProgram ? 1 : 2,
        startTime: startTimeStr,
        endTime: endTimeStr,
        drugList: recTreatmentList.map((item) => ({
          name: item.drugName ?? item.content ?? '',
          isUnderway: isUnderway(item) ? 1 : 2,
        })),
      })),
    // The default '' keeps `localeCompare` working for an operation without a date.
    6: () =>
      record.operations.map(({ id, operationName, operationDateStr = '' }) => ({
        id,
        time: operationDateStr,
        operationName,
        checkTime: operationDateStr,
      })),
    7: () =>
      record.diseases.map(({ id, diseaseName, startDateStr = '', endDateStr }) => ({
        id,
        time: startDateStr,
        disease: diseaseName,
        startTime: startDateStr,
        endTime: endDateStr,
      })),
    8: () =>
      record.familyDiseases.map(({ id, content, examDateStr = '' }) => ({
        id,
        time: examDateStr,
        disease: content,
        checkTime: examDateStr,
      })),
  };
  // `map` has made a new array, so sorting in place leaves the order in the record alone.
  return cards[type]().sort((one, other) => other.time.localeCompare(one.time));
}
