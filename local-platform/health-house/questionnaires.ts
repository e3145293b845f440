/*
 * Answers the requests around questionnaires, both the health assessment and the investigations.
 * The assessment is only read here, while investigations are also saved, into the list of the
 * world that the other handlers read back. Reading is limited to records of the caller. Results
 * are not stored with a record but computed when they are asked for.
 */
import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import type { InvestigationAnswer } from '../../src/common-modules/quarnel-vtq/questionnaires';
import type { Id } from '../../src/core/http/server-reply';
import { now } from '../framework/days';
import { answersFor, findOrRefuse } from '../framework/operation';
import { inWords, lastAssessment } from './health-assessment';
import {
  investigationQuestions,
  investigations,
  recordsOf,
  investigationResultOf,
  investigationTemplatesFor,
} from './investigations';

const answer = answersFor<QuarnelVtqServerApis>();

/** The health assessment, whose questions the questionnaire engine gives, and the investigation questionnaires. */
export const investigationOperations = [
  answer('getLastQuestionnaireHistoryContent', 'GET', 'b', 'questionnaire/', (_params, { world, account }) => {
    // Somebody without an assessment gets an empty list, not a refusal.
    const { answers: answerList = [] } = lastAssessment(world, account.userId) ?? {};
    return { answerList };
  }),

  answer('getLastQuestionnaireHistoryByPlainText', 'GET', 'b', 'questionnaire/', (_params, { world, account }) => {
    // May be undefined, in which case the list of answers is empty and the examination id is left
    // undefined.
    const last = lastAssessment(world, account.userId);
    const { vtqPhysicalExaminationMainId } = last ?? {};
    return { answerList: last ? inWords(last) : [], vtqPhysicalExaminationMainId };
  }),

  answer('getInvestigationTemplateList', 'PUT', 'r', 'investigationTemplate/list', (_params, { world, account }) =>
    investigationTemplatesFor(world, account.userId),
  ),

  answer('getListByTemplate', 'PUT', 'r', 'investigationQuestion/getListByTemplate', ({ templateId }) =>
    investigationQuestions(templateId),
  ),

  answer(
    'saveOrUpdateRecord',
    'POST',
    'r',
    'investigationRecord/saveOrUpdateRecord',
    (sent: { detailList: InvestigationAnswer[]; investigationTemplateId: Id }, { world, account }) => {
      // Each save makes a new record under a new id. Earlier ones stay and appear in
      // getRecordList.
      const recordId = world.newId();
      // The new id comes after the spread, so it replaces one that was sent along.
      const qaArray = sent.detailList.map((detail) => ({ ...detail, recordDetailId: world.newId() }));
      // Records hold the template id as a number, while the app may send it as text.
      const templateId = Number(sent.investigationTemplateId);
      // Put in front, because getLatestRecord and the list of templates take the first match as
      // the latest.
      investigations(world).unshift({ recordId, userId: account.userId, templateId, time: now(), qaArray });
      return { code: 0, investigationRecordId: recordId };
    },
  ),

  answer(
    'getLatestRecord',
    'PUT',
    'r',
    'investigationRecord/getLatestRecord',
    ({ investigationTemplateId }: { investigationTemplateId: Id }, { world, account }) => ({
      record: recordsOf(world, account.userId, investigationTemplateId)[0],
    }),
  ),

  answer(
    'getRecordList',
    'PUT',
    'r',
    'investigationRecord/getRecordList',
    (query: { investigationTemplateId: Id; pageNum: number; pageSize: number }, { world, account }) => {
      const records = recordsOf(world, account.userId, query.investigationTemplateId);
      // Pages count from 0: page 1 with a size of 10 brings the records 10 to 19. A page past the
      // end is empty.
      return records.slice(query.pageNum * query.pageSize, (query.pageNum + 1) * query.pageSize);
    },
  ),

  answer('getRecordDetail', 'PUT', 'r', 'investigationRecord/getRecordDetail', ({ recordId }, { world, account }) => ({
    record: findOrRefuse(investigations(world), { recordId, userId: account.userId }),
  })),

  answer(
    'getHealthOfElder',
    'POST',
    'r',
    'vtqInterpretation/getHealthOfElder',
    ({ investigationRecordId }, { world, account }) => {
      // Id and user have to match together, so the record of somebody else is refused like one
      // that doesn't exist.
      const owned = { recordId: investigationRecordId, userId: account.userId };
      const record = findOrRefuse(investigations(world), owned);
      return { ...investigationResultOf(record), examinationTime: record.time };
    },
  ),
];
