/*
 * Gathers what a smart diagnosis shows: the patient's abnormal lab values, operations and earlier
 * diagnoses, together with the advice sent. Lab values and operations come from the health record,
 * diagnoses from the smart answers that `answerQuestion` stores. `getInquiryInfo` combines them
 * all and manages without a closed record, whereas the operations for a single list let the
 * refusal through.
 */
import type { DiagnosisServer } from '../../src/common-modules/group/diagnosis/diagnosis.server';
import type { IndexAnomalyEntry } from '../../src/common-modules/group/diagnosis/index-entry';
import type { CourseOfTreatmentRecord, OperationRecord } from '../../src/common-modules/group/diagnosis/inquiry';
import type { Id } from '../../src/core/http/server-reply';
import {
  type IndexDefinition,
  isLabReport,
  judge,
  reportDefinition,
  reportDefinitions,
} from '../dictionary/examinations';
import { type Call, answersFor, pageOf } from '../framework/operation';
import type { World } from '../framework/world';
import { type HealthRecord, recordOf } from '../health-record/record';
import { comparableValue } from '../health-record/values';
import { accountOf } from '../people/accounts';
import { patientOf } from './patients';
import { communityOf } from './records/communities';
import { smartAnswersTo } from './records/conversations';
import { suppliedFor } from './supplied-indexes';
import { confirmedDisease } from './treatment';

const answer = answersFor<DiagnosisServer>();

/** An index with its latest values, the newest first. */
function indexEntry({ reports }: HealthRecord, index: IndexDefinition, parentName: string): IndexAnomalyEntry {
  const { indexId, indexCode, indexName, unit } = index;
  // Reports without a value for this index are dropped before the cut, so the three kept are the
  // latest that have one. This relies on `reports` standing newest first, as does
  // `abnormalIndexes`, which judges by the first value only.
  const dated = reports.filter(({ values }) => values[indexId]?.indexValue).slice(0, 3);
  const valueList = dated.map((report) => {
    // The filter above lets through only reports with a value, which is what the `!` rests on. The
    // value is judged in the same comparable form in which it is shown.
    const indexValue = comparableValue(index, report)!;
    return { checkDate: report.checkTime, indexValue, unit, indexAnomaly: judge(index, indexValue) };
  });
  return { parentName, indexName, indexCode, indexId, valueList };
}

/** The lab indexes whose latest value is out of range. */
const abnormalIndexes = (record: HealthRecord): IndexAnomalyEntry[] =>
  reportDefinitions
    .filter(isLabReport)
    .flatMap(({ reportName, indexes }) => indexes.map((index) => indexEntry(record, index, reportName)))
    .filter(({ valueList }) => valueList![0]?.indexAnomaly);

const operationsIn = ({ operations }: HealthRecord): OperationRecord[] =>
  operations.map(({ id, operationDateStr, operationName }) => {
    return { id, operationDate: operationDateStr ?? '', operationName: operationName ?? '' };
  });

/** What the patient has been answered, the newest first. */
const courseOf = (world: World, patientUserId: number): CourseOfTreatmentRecord[] =>
  smartAnswersTo(world, patientUserId)
    .map(({ createTime, sent: { definitionDisease, definitionContent } }) => {
      // `map` yields a new array, so the `reverse` that follows leaves the stored answers in the
      // order in which they were sent.
      return { createTime, content: definitionDisease, contentJson: { definitionDisease, definitionContent } };
    })
    .reverse();

/** A patient may keep the record from doctors; the smart diagnosis then does without it. */
function recordIfOpen(call: Call, patientUserId: Id): HealthRecord | undefined {
  // Whatever `recordOf` throws ends up as undefined, and the fields that depend on the record are
  // then left undefined instead of failing the whole answer.
  try {
    return recordOf(call, patientUserId);
  } catch {
    return undefined;
  }
}

/** Smart diagnoses, and what they need to know of a patient. */
export const diagnosisOperations = [
  answer('getInquiryInfo', 'POST', 'g', 'circle/', ({ patientUserId, messageReminderId, expertCircleId }, call) => {
    const { world, account } = call;
    const patient = patientOf(call, patientUserId, 'anyone');
    const community = communityOf(world, expertCircleId);
    // If several answers carry the same reminder id, the last one sent counts. Without a match,
    // `answer` is undefined and the advice stays empty.
    const answer = smartAnswersTo(world, patient.userId)
      .filter((item) => String(item.messageReminderId) === String(messageReminderId))
      .at(-1);
    // Compares the account objects, not their ids, and so needs `patientOf` to return the caller's
    // very account.
    const isPatient = patient === account;
    // A patient sees the doctor who sent the diagnosis, or the owner as long as there is none; a
    // doctor sees themselves.
    const doctor = accountOf(world, isPatient ? (answer?.doctorUserId ?? community.ownerId) : account.userId);
    const record = recordIfOpen(call, patient.userId);
    const disease = confirmedDisease(world, patient.userId);
    const advisedReports = answer?.sent.diseaseReportList?.split(',') ?? [];
    // Turns advised reports into their indexes. With reports "4,9", where 4 has the indexes 11 and
    // 12 and 9 is unknown, `diseaseIndexList` becomes "11,12".
    const advisedIndexes = advisedReports.flatMap((reportId) => reportDefinition(reportId)?.indexes ?? []);
    return {
      circleInfo: {
        patientFaceUrl: patient.faceUrl,
        patientUserName: patient.name,
        expertCircleName: community.name,
        doctorName: doctor.name,
      },
      courseOfTreatment: courseOf(world, patient.userId).slice(0, 3),
      treatment: {
        patientUserId: patient.userId,
        diseaseId: disease?.diseaseId,
        diseaseName: disease?.diseaseName,
        definitionDisease: answer?.sent.definitionDisease,
        definitionContent: answer?.sent.definitionContent,
        diseaseIndexList: advisedIndexes.map(({ indexId }) => indexId).join(),
        indexList: answer?.sent.indexList,
        enableUpdateIndex: isPatient,
        indexAnomalyShowList: record && abnormalIndexes(record),
        operationInfo: record && operationsIn(record),
        ...(answer && suppliedFor(world, answer.messageReminderId)),
      },
      submit: { expertCircleId: community.expertCircleId, doctorUserId: doctor.userId },
    };
  }),

  answer('getIndexAnomalyList', 'POST', 'g', 'circle/', ({ patientUserId }, call) => {
    const { userId } = patientOf(call, patientUserId, 'anyone');
    // Calls `recordOf` directly: an empty list would wrongly suggest normal values when the record
    // is merely closed.
    return { indexAnomalyShowList: abnormalIndexes(recordOf(call, userId)) };
  }),

  answer('newOperationInfo', 'POST', 'g', 'circle/', ({ patientUserId }, call) => {
    const { userId } = patientOf(call, patientUserId, 'anyone');
    return operationsIn(recordOf(call, userId));
  }),

  answer('queryMessageRemindersHis', 'POST', 'g', 'circle/', ({ patientUserId, ...page }, call) => {
    const { userId } = patientOf(call, patientUserId, 'anyone');
    // Paged from the newest backwards, so the first entries are those that `getInquiryInfo` shows
    // as its latest three.
    return pageOf(courseOf(call.world, userId), page);
  }),
];
