/*
 * Answers the requests for past examinations and for what they mean: the records, the interpreted
 * items, a view of the body, abnormal values and the packages that follow from them. Examinations
 * are read through ownExaminations, which keeps the caller's own, newest first, so taking the
 * first element means taking the last examination. From there valuesOf flattens the items into
 * single values, which the handlers filter and rename for the app. The last health assessment is
 * added independently, because somebody may have one without the other.
 */
import type {
  VtqInterpretation,
  VtqItemResult,
  VtqRecommendation,
} from '../../src/common-modules/quarnel-vtq/examinations';
import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import type { Id } from '../../src/core/http/server-reply';
import { ageOn, today } from '../framework/days';
import { type Call, answersFor, findOrRefuse } from '../framework/operation';
import { packageFor } from '../mall/exam-packages';
import { profileOf } from './accounts';
import { interpretMeasured } from './advice';
import { type Examination, examinations } from './examinations';
import { assess, lastAssessment } from './health-assessment';
import { resultsOf } from './investigations';
import { placeOnScale } from './machines';

const answer = answersFor<QuarnelVtqServerApis>();

/** Those of whoever is examined, newest first. */
const ownExaminations = ({ world, account }: Call) =>
  examinations(world).filter(({ userId }) => userId === account.userId);

/**
 * The search runs over the caller's own examinations, so the id of somebody else's is refused in
 * the same way as an unknown one.
 */
const examinationOf = (call: Call, vtqPhysicalExaminationMainId: Id) =>
  findOrRefuse(ownExaminations(call), { vtqPhysicalExaminationMainId }, '没有找到这次体检');

/**
 * An item may come without details. It then adds no value, instead of an undefined one that the
 * filters would stumble over.
 */
const valuesOf = ({ list }: Examination): VtqItemResult[] => list.flatMap(({ detailList }) => detailList ?? []);

/** What a machine has measured last, whichever examination that was. */
const latest = (call: Call, name: string) =>
  ownExaminations(call)
    .flatMap(valuesOf)
    .find((value) => value.vtqExaminationItemDetailName === name)?.vtqPhysicalExaminationMainDetailValue;

/**
 * Only the first ten characters of the birth are used, the date without a time. Without a birth
 * the age stays undefined, and the callers have to cope with that.
 */
function ageOf({ world, account }: Call): number | undefined {
  const { birth } = profileOf(world, account);
  return birth ? ageOn(birth.slice(0, 10), today(world)) : undefined;
}

/** What looks into abnormal values, by a word of its name. */
function thoroughPackage(call: Call): string | undefined {
  // Age goes before gender: a woman of 62 gets 中老年, one of 35 gets 女性, a man of 35 gets nothing.
  // An unknown age turns into NaN, for which the comparison is false, so the gender decides.
  if (Number(ageOf(call)) >= 50) return '中老年';
  return profileOf(call.world, call.account).gender === 2 ? '女性' : undefined;
}

/**
 * Without an assessment this is an empty object, so spreading it into a reply adds no keys at all.
 */
const assessmentOf = ({ world, account }: Call): VtqInterpretation => {
  const last = lastAssessment(world, account.userId);
  return last ? { healthAssessment: assess(last), questionnaireHistoryId: last.id } : {};
};

/**
 * A normal value has no entry here. The lookup then gives undefined, and the caller falls back to
 * 正常.
 */
const words: Partial<Record<string, string>> = { high: '偏高', low: '偏低' };

/** The records of the examinations, what they mean, and where they lead. */
export const examinationAdviceOperations = [
  answer('getExamRecordList', 'POST', 'r', 'vtqPhysicalExaminationMain/getExamRecordList', (_params, call) => ({
    list: ownExaminations(call).map(({ vtqPhysicalExaminationMainId, vtqPhysicalExaminationMainTime, org }) => ({
      vtqPhysicalExaminationMainId,
      vtqPhysicalExaminationMainTime,
      org,
    })),
  })),

  answer(
    'getExamRecordDetail',
    'POST',
    'r',
    'vtqPhysicalExaminationMain/getExamRecordDetail',
    ({ vtqPhysicalExaminationMainId }, call) => examinationOf(call, vtqPhysicalExaminationMainId),
  ),

  answer('getHealthRecord', 'POST', 'r', 'vtqInterpretation/getHealthRecord', (_params, call) => {
    // Undefined for somebody who has never been examined. The reply then has an empty item list
    // and no examination id, but still brings the questionnaire results.
    const [last] = ownExaminations(call);
    return {
      ...assessmentOf(call),
      investigationTemplateList: resultsOf(call.world, call.account.userId),
      vtqExaminationItemList: last?.list.map(interpretMeasured) ?? [],
      examMainId: last?.vtqPhysicalExaminationMainId,
    };
  }),

  answer('getHealthMachine', 'POST', 'r', 'vtqInterpretation/getHealthMachine', ({ examMainId }, call) => ({
    vtqExaminationItemList: examinationOf(call, examMainId).list.map(interpretMeasured),
  })),

  answer(
    'getHealthAssessmentAndMachine',
    'POST',
    'r',
    'vtqInterpretation/getHealthAssessmentAndMachine',
    ({ examMainId }: { examMainId?: Id | null }, call) => ({
      ...assessmentOf(call),
      // Who has never been examined may have answered the questions all the same.
      vtqExaminationItemList: examMainId ? examinationOf(call, examMainId).list.map(interpretMeasured) : [],
    }),
  ),

  answer('getUserBodyInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserBodyInfo', (_params, call) => ({
    gender: profileOf(call.world, call.account).gender || 3,
    age: ageOf(call),
    height: latest(call, '身高'),
    weight: latest(call, '体重'),
  })),

  answer('getBody', 'POST', 'r', 'vtqInterpretation/getBody', (_params, call) => {
    // The body view shows the last examination only, unlike getUserBodyInfo, which searches
    // through older ones too until it finds the value.
    const [last] = ownExaminations(call);
    // Those that say something by themselves.
    const telling = last ? valuesOf(last).filter(({ indexSignificance }) => indexSignificance) : [];
    // A missing abnormalResult stands for normal. A systolic pressure of 151 against 90 to 139
    // gives place 87, level high and 偏高. The place is computed with the range that applies to the
    // caller, since some ranges depend on the person.
    return telling.map((value) => ({
      indexName: value.vtqExaminationItemDetailName,
      persentage: placeOnScale(call.account, value),
      level: value.abnormalResult ?? 'normal',
      result: words[value.abnormalResult ?? ''] ?? '正常',
    }));
  }),

  answer(
    'getAbnormalIndex',
    'POST',
    'r',
    'vtqInterpretation/getAbnormalIndex',
    ({ examMainId }: { examMainId?: Id }, call) =>
      examMainId
        ? valuesOf(examinationOf(call, examMainId))
            .filter(({ abnormalResult }) => abnormalResult)
            .map((value) => ({
              indexName: value.vtqExaminationItemDetailName,
              indexUnit: value.vtqExaminationItemDetailUnit,
              indexResult: value.vtqPhysicalExaminationMainDetailValue,
              result: value.abnormalResult,
            }))
        : null,
  ),

  answer(
    'examRecommendList',
    'GET',
    'b',
    'questionnaire/getQuestionnaireResultByExaminationMainId',
    ({ examinationMainId }, call) => {
      // Without an examination the reply is an empty object and no refusal, so the page can ask
      // before anything has been measured.
      if (!examinationMainId) return {};
      // A single abnormal value in any item is enough to look for a second package.
      const isAbnormal = valuesOf(examinationOf(call, examinationMainId)).some(({ abnormalResult }) => abnormalResult);
      // The base package is offered whatever the values are, and its fields are read without a
      // check, so the mall has to have one under this word.
      const base = packageFor(call.world, '基础');
      // False when nothing is abnormal, undefined when neither age nor gender picks a package.
      // Both skip the lookup below, and the four recommend fields stay undefined.
      const word = isAbnormal && thoroughPackage(call);
      const thorough = word ? packageFor(call.world, word) : undefined;
      const physicalExamination: VtqRecommendation = {
        baseExamination: base.packages,
        baseExaminationActualPrice: base.price,
        baseExaminationPackageName: base.name,
        baseExaminationPackageId: base.packageCommodityId,
        recommendExamination: thorough?.packages,
        recommendExaminationActualPrice: thorough?.price,
        recommendExaminationPackageName: thorough?.name,
        recommendExaminationPackageId: thorough?.packageCommodityId,
      };
      return { physicalExamination };
    },
  ),
];
