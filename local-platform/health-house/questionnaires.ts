import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import type { InvestigationAnswer } from '../../src/common-modules/quarnel-vtq/questionnaires';
import type { Id } from '../../src/core/http/server-reply';
import { now } from '../framework/days';
import { answersFor, findOrRefuse } from '../framework/operation';
import { examineeOf } from './accounts';
import { inWords, lastAssessment } from './health-assessment';
import { investigationQuestions, investigations, recordsOf, resultOf, templatesFor } from './investigations';

const answer = answersFor<QuarnelVtqServerApis>();

/** The health assessment, whose questions the questionnaire engine gives, and the investigation questionnaires. */
export const questionnaireOperations = [
  answer('getLastQuestionnaireHistoryContent', 'GET', 'b', 'questionnaire/', (_params, call) => {
    const { answers: answerList = [] } = lastAssessment(call.world, examineeOf(call).userId) ?? {};
    return { answerList };
  }),

  answer('getLastQuestionnaireHistoryByPlainText', 'GET', 'b', 'questionnaire/', (_params, call) => {
    const last = lastAssessment(call.world, examineeOf(call).userId);
    const { vtqPhysicalExaminationMainId } = last ?? {};
    return { answerList: last ? inWords(last) : [], vtqPhysicalExaminationMainId };
  }),

  answer('getInvestigationTemplateList', 'PUT', 'r', 'investigationTemplate/list', (_params, call) =>
    templatesFor(call.world, examineeOf(call).userId),
  ),

  answer('getListByTemplate', 'PUT', 'r', 'investigationQuestion/getListByTemplate', ({ templateId }) =>
    investigationQuestions(templateId),
  ),

  answer(
    'saveOrUpdateRecord',
    'POST',
    'r',
    'investigationRecord/saveOrUpdateRecord',
    (sent: { detailList: InvestigationAnswer[]; investigationTemplateId: Id }, call) => {
      const { world } = call;
      const recordId = world.newId();
      const qaArray = sent.detailList.map((detail) => ({ ...detail, recordDetailId: world.newId() }));
      const templateId = Number(sent.investigationTemplateId);
      investigations(world).unshift({ recordId, userId: examineeOf(call).userId, templateId, time: now(), qaArray });
      return { code: 0, investigationRecordId: recordId };
    },
  ),

  answer(
    'getLatestRecord',
    'PUT',
    'r',
    'investigationRecord/getLatestRecord',
    ({ investigationTemplateId }: { investigationTemplateId: Id }, call) => ({
      record: recordsOf(call.world, examineeOf(call).userId, investigationTemplateId)[0],
    }),
  ),

  answer(
    'getRecordList',
    'PUT',
    'r',
    'investigationRecord/getRecordList',
    (query: { investigationTemplateId: Id; pageNum: number; pageSize: number }, call) => {
      const records = recordsOf(call.world, examineeOf(call).userId, query.investigationTemplateId);
      return records.slice(query.pageNum * query.pageSize, (query.pageNum + 1) * query.pageSize);
    },
  ),

  answer('getRecordDetail', 'PUT', 'r', 'investigationRecord/getRecordDetail', ({ recordId }, call) => ({
    record: findOrRefuse(investigations(call.world), { recordId, userId: examineeOf(call).userId }),
  })),

  answer('getHealthOfElder', 'POST', 'r', 'vtqInterpretation/getHealthOfElder', ({ investigationRecordId }, call) => {
    const owned = { recordId: investigationRecordId, userId: examineeOf(call).userId };
    const record = findOrRefuse(investigations(call.world), owned);
    return { ...resultOf(record), examinationTime: record.time };
  }),
];
