/*
 * Builds the form for the values a smart diagnosis asks for, and takes in what the patient fills
 * in. A submission is written twice: as an examination in the patient's health record, and as
 * entries kept under the id of the smart answer. suppliedFor reads those entries back, split by
 * purpose. The doctor who gave the answer is notified last.
 */
import type { DiagnosisServer } from '../../src/common-modules/group/diagnosis/diagnosis.server';
import type { IndexAnomalyEntry, SupplyReport } from '../../src/common-modules/group/diagnosis/index-entry';
import { type IndexDefinition, judge, reportDefinitions } from '../dictionary/examinations';
import { answersFor, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { ownRecordOf } from '../health-record/record';
import { addExam } from '../health-record/reports';
import { notify } from '../notifications';
import { smartAnswersTo, talks } from './records/conversations';

const answer = answersFor<DiagnosisServer>();

/** What patients have supplied for a smart diagnosis: for its result, or for its treatment. */
const supplied = worldPart(
  (): { messageReminderId: number; isForTreatment: boolean; entry: IndexAnomalyEntry }[] => [],
);

/**
 * Entries come back in the order they were supplied, and a value supplied twice appears twice,
 * since nothing is replaced.
 */
export function suppliedFor(world: World, messageReminderId: number) {
  const own = supplied(world).filter((item) => item.messageReminderId === messageReminderId);
  const entries = (forTreatment: boolean) => {
    const found = own.filter(({ isForTreatment }) => isForTreatment === forTreatment).map(({ entry }) => entry);
    // An empty list is given as undefined, so the field counts as missing rather than as an empty
    // result.
    return found.length ? found : undefined;
  };
  return { diseaseIndexListContent: entries(false), treatmentIndexListContent: entries(true) };
}

/**
 * Indexes with words become a choice, and those without get neither valueType nor selectValue. Two
 * words give three selectValue rows, the first of them empty.
 */
const formRow = ({ indexId, indexCode, indexName, unit, words }: IndexDefinition) => ({
  indexId,
  indexCode,
  indexName,
  indexUnit: unit,
  indexValue: '',
  // The app leaves the first one out of the choice.
  ...(words?.length && { valueType: 'select_type', selectValue: ['', ...words].map((value) => ({ value })) }),
});

/** The values that a smart diagnosis has asked the patient for. */
export const supplyOperations = [
  answer('findIndexByIds', 'POST', 'g', 'circle/', ({ ids, reportIds }) => {
    // Compared as text. Missing ids leave a set holding just the empty string, which matches no
    // index.
    const wanted = new Set(String(ids ?? '').split(','));
    const wholeReports = new Set(reportIds?.split(','));
    const obj = reportDefinitions.map(({ reportId, reportName, indexes }): SupplyReport => {
      const named = indexes.filter(({ indexId }) => wanted.has(String(indexId)));
      // Named indexes win over the whole report. If a report has indexes 71 and 72, and both 71
      // and the report are asked for, just 71 is shown; all are shown when the report is asked for
      // and none of its indexes is named.
      const rows = named.length || !wholeReports.has(String(reportId)) ? named : indexes;
      return { basReportId: reportId, basReportName: reportName, indexList: rows.map(formRow) };
    });
    return { obj: obj.filter(({ indexList }) => indexList!.length) };
  }),

  answer(
    'laboratoryExaminationReportDetailUpdate',
    'POST',
    'g',
    'circle/',
    ({ examDate, messageId, indexType, list }, call) => {
      const { world, account } = call;
      // Searched among the caller's own smart answers, so a message id from another patient's is
      // refused. The name hides the module's answer function inside this handler.
      const answer = findOrRefuse(
        smartAnswersTo(world, account.userId),
        { messageReminderId: messageId },
        '该诊疗记录不存在',
      );
      // Ten characters hold year, month and day with their separators; a time after them is cut
      // off.
      const checkTime = examDate.slice(0, 10);
      // Looks up each index before anything is written, so an unknown report or code refuses the
      // whole submission. Each value becomes a detail of its own, even where two belong to one
      // report.
      const examDetails = list.map(({ reportId, indexCode, indexValue, indexUnit }) => {
        const { indexId } = indexOf(reportId, indexCode);
        return { basReportId: reportId, dailyIndexInfoList: [{ indexId, indexValue, indexUnit }] };
      });
      addExam(ownRecordOf(call), { checkTime, examDetails }, world.newId());

      for (const { reportId, indexCode, indexName, parentName, indexValue, indexUnit } of list) {
        const index = indexOf(reportId, indexCode);
        const value = {
          checkDate: checkTime,
          indexValue,
          unit: indexUnit,
          indexAnomaly: judge(index, indexValue, indexUnit),
        };
        const entry = { parentName, indexName, indexCode, indexId: index.indexId, valueList: [value] };
        // Taken from the stored answer and not from the form, because suppliedFor compares this id
        // with ===.
        const { messageReminderId } = answer;
        supplied(world).push({ messageReminderId, isForTreatment: indexType === 'treatmentIndex', entry });
      }

      // The smart answer does not supply the questionId here, so the entry with the same
      // messageReminderId is sought in all talks.
      const entries = talks(world).flatMap((talk) => talk.entries);
      const { questionId } = findOrRefuse(entries, { messageReminderId: answer.messageReminderId });
      const item = JSON.stringify({ patientUserId: account.userId, messageId: answer.messageReminderId, questionId });
      const extras = { jpushType: '2', type: 'doctor', expertCircleId: String(answer.circleId), item };
      notify(world, answer.doctorUserId, extras, `${account.name}补充了您需要的指标`);
    },
  ),
];

/**
 * The report is found first and the code only among its indexes, so a code need not be unique
 * across reports.
 */
const indexOf = (reportId: number | string, indexCode: number | string | undefined): IndexDefinition =>
  findOrRefuse(
    findOrRefuse(reportDefinitions, { reportId }, '该检查不存在').indexes,
    { indexCode: indexCode ?? null },
    '该指标不存在',
  );
