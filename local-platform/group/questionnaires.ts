import type { GroupServer } from '../../src/common-modules/group/group.server';
import {
  type QuestionnaireQuestion,
  type QuestionnaireTemplate,
  type QuestionnaireTemplateTag,
  type TemplateQuery,
  TemplateType,
} from '../../src/common-modules/group/questionnaires/questionnaire';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, findOrRefuse, operation, pageOf } from '../framework/operation';
import { worldPart } from '../framework/world';

export interface Template extends QuestionnaireTemplate {
  id: number;
  /** The cloud's belong to nobody. */
  ownerId?: number;
  tagList: QuestionnaireTemplateTag[];
  questionnaireList: QuestionnaireQuestion[];
}

const option = (optionContent: string) => ({ optionContent });

export const templates = worldPart((): Template[] => [
  {
    id: 81,
    name: '肾移植术后随访问卷',
    templateType: TemplateType.Cloud,
    tagList: [
      { id: 1, tagName: '肾移植', type: 1 },
      { id: 2, tagName: '术后随访', type: 1 },
    ],
    questionnaireList: [
      { questionContent: '最近一周有没有漏服抗排异药？', type: '1', options: [option('没有'), option('漏服过')] },
      { questionContent: '有哪些不舒服？', type: '2', options: ['发热', '尿少', '水肿', '都没有'].map(option) },
      { questionContent: '每天的尿量大约多少毫升？', type: '3' },
    ],
  },
  {
    id: 82,
    name: '高血压患者居家监测',
    templateType: TemplateType.Cloud,
    tagList: [{ id: 3, tagName: '高血压', type: 1 }],
    questionnaireList: [{ questionContent: '今天早上的血压是多少？', type: '3' }],
  },
  {
    id: 83,
    name: '门诊前的准备',
    templateType: TemplateType.Private,
    ownerId: 2001,
    tagList: [{ id: 4, tagName: '门诊', type: 2 }],
    questionnaireList: [
      { questionContent: '化验单都带齐了吗？', type: '1', options: [option('带齐了'), option('还缺一些')] },
    ],
  },
]);

/** The cloud's templates, and the caller's own. */
export const templatesFor = ({ world, account }: Call) =>
  templates(world).filter(({ ownerId = account.userId }) => ownerId === account.userId);

const row = ({ id, name, templateType, tagList }: Template): QuestionnaireTemplate => ({
  id,
  name,
  templateType,
  tagList,
});

/** Templates of questionnaires, and those that patients were sent. Reminders ask for the templates, too. */
export const questionnaireOperations = [
  operation<TemplateQuery, GroupServer['findQuestionnaireTemplateListOfPage']>(
    'POST',
    'g',
    'fuQuestionnaire/findQuestionnaireTemplateListOfPage',
    (query, call) =>
      pageOf(
        templatesFor(call).filter(({ name }) => name.includes(query.templateName ?? '')),
        query,
      ).map(row),
  ),

  operation<{ templateId: Id }, GroupServer['findQuestionnaireByTemplateId']>(
    'POST',
    'g',
    'fuQuestionnaire/findQuestionnaireByTemplateId',
    ({ templateId }, call) => {
      const { questionnaireList, tagList } = findOrRefuse(templatesFor(call), { id: templateId }, '该问卷不存在');
      return { questionnaireList, tagList };
    },
  ),
];
