/*
 * Stores questionnaire templates and lets doctors list, write, copy, share and delete them. Cloud
 * templates and private ones lie in one array per world and differ by `ownerId`: without one, a
 * template is visible to all callers, with one, to its owner. Copies run both ways, from the cloud
 * into a doctor's own list and from there to the cloud, and `sharedFrom` ties a cloud copy to its
 * source so that sharing again replaces it. Changes go through `ownTemplate`, which finds nothing
 * but the caller's own.
 */
import type { GroupQuestionnaireServer } from '../../src/common-modules/group/questionnaires/questionnaire.server';
import {
  type QuestionnaireQuestion,
  type QuestionnaireTemplate,
  type QuestionnaireTemplateTag,
  TemplateType,
} from '../../src/common-modules/group/questionnaires/questionnaire';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, Refusal, answersFor, findOrRefuse, pageOf } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<GroupQuestionnaireServer>();

export interface GroupTemplate extends QuestionnaireTemplate {
  id: number;
  /** The cloud's belong to nobody. */
  ownerId?: number;
  /** In the cloud's copy: the doctor's template from which it was made. */
  sharedFrom?: number;
  tagList: QuestionnaireTemplateTag[];
  questionnaireList: QuestionnaireQuestion[];
}

const option = (optionContent: string) => ({ optionContent });

/**
 * A function, so that each call builds fresh objects that can be changed without touching another
 * world's. 81 and 82 have no owner and belong to the cloud; 83 is private to doctor 2001.
 */
export const sampleTemplates = (): GroupTemplate[] => [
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
];

const templates = worldPart(sampleTemplates);

/** The cloud's templates, and the caller's own. */
export const templatesFor = ({ world, account }: Call) =>
  templates(world).filter(({ ownerId = account.userId }) => ownerId === account.userId);

/**
 * Lists carry neither questions nor owner; the questions come from
 * `findQuestionnaireByTemplateId`.
 */
const row = ({ id, name, templateType, tagList }: GroupTemplate): QuestionnaireTemplate => ({
  id,
  name,
  templateType,
  tagList,
});

/** What every doctor can choose from. */
const systemTags = ['肾移植', '术后随访', '高血压', '糖尿病', '用药', '饮食', '复查'].map((tagName, index) => ({
  id: index < 3 ? index + 1 : index + 10,
  tagName,
  type: 1,
}));

/** A template that the caller may change. */
const ownTemplate = ({ world, account }: Call, id: Id) =>
  findOrRefuse(templates(world), { id, ownerId: account.userId }, '只能修改自己的问卷');

/** Templates of questionnaires. Reminders ask for them, too. */
export const groupQuestionnaireOperations = [
  answer('findQuestionnaireTemplateListOfPage', 'POST', 'g', 'fuQuestionnaire/', (query, call) =>
    pageOf(
      templatesFor(call).filter(({ name }) => name.includes(query.templateName ?? '')),
      query,
    ).map(row),
  ),

  answer('findQuestionnaireByTemplateId', 'POST', 'g', 'fuQuestionnaire/', ({ templateId }, call) => {
    const { questionnaireList, tagList } = findOrRefuse(templatesFor(call), { id: templateId }, '该问卷不存在');
    return { questionnaireList, tagList };
  }),

  answer('findTopQuestionnaireTemplateList', 'GET', 'g', 'fuQuestionnaire/', (_params, { world }) =>
    templates(world)
      .filter(({ ownerId, sharedFrom }) => !ownerId && !sharedFrom)
      .slice(0, 3)
      .map(row),
  ),

  /** The system's, and those that the doctor has given a template before. */
  answer('findQuestionnaireTemplateTagList', 'POST', 'g', 'fuQuestionnaire/', (_params, { world, account }) => {
    const own = templates(world).filter(({ ownerId }) => ownerId === account.userId);
    // Type 1 marks the system's tags, which are put in front anyway and would otherwise appear
    // twice. `Number` accepts the type as text, too.
    const custom = own.flatMap(({ tagList }) => tagList).filter(({ type }) => Number(type) !== 1);
    // Keyed by id, a tag that stands on several templates is listed once, with the name it has on
    // the last of them.
    return [...systemTags, ...new Map(custom.map((tag) => [tag.id, tag])).values()];
  }),

  answer(
    'updateQuestionnaire',
    'POST',
    'g',
    'fuQuestionnaire/',
    ({ templateId, templateName: name, questionnaireContentList, tagList }, call) => {
      if (!questionnaireContentList?.length) throw new Refusal('问卷至少要有一道题目');
      const { world, account } = call;
      // Takes the id from the stored template, not from the request, so that the strict comparison
      // below works even if the request sent it as text. Somebody else's template is refused here,
      // before anything changes.
      const id = templateId ? ownTemplate(call, templateId).id : world.newId();
      // Replaces the template as a whole, but under its old id: a cloud copy points to that id by
      // `sharedFrom`, and would lose its source with a new one.
      const template: GroupTemplate = {
        id,
        name,
        templateType: TemplateType.Private,
        ownerId: account.userId,
        tagList: (tagList ?? []).map(({ id: tagId, tagName, type }) => ({ id: tagId ?? world.newId(), tagName, type })),
        questionnaireList: questionnaireContentList,
      };
      const all = templates(world);
      const position = all.findIndex((other) => other.id === id);
      // A new template goes to the front of the list, a changed one keeps its place.
      if (position < 0) all.unshift(template);
      else all[position] = template;
      return { templateId: id };
    },
  ),

  answer('updateQuestionnaireByCloud', 'POST', 'g', 'fuQuestionnaire/', ({ templateName: name, templateId }, call) => {
    const { world, account } = call;
    const source = findOrRefuse(templatesFor(call), { id: templateId }, '该问卷不存在');
    // `sharedFrom` must be cleared, since the source may itself be a shared copy. If it stayed,
    // the next sharing of the original would take this private template for the earlier cloud copy
    // and overwrite it.
    const owned = { templateType: TemplateType.Private, ownerId: account.userId, sharedFrom: undefined };
    // The deep clone keeps tags and questions apart from the source's. `owned`, the id and the
    // name come after it, because later keys win.
    templates(world).unshift({ ...structuredClone(source), ...owned, id: world.newId(), name });
  }),

  /** The cloud gets a copy, or a newer one; the doctor's own stays to be changed. */
  answer('updateQuestionnaireByPersonal', 'POST', 'g', 'fuQuestionnaire/', ({ templateId }, call) => {
    const source = ownTemplate(call, templateId);
    const all = templates(call.world);
    // Sharing template 83 for the first time finds nothing and appends a copy with a new id and
    // `sharedFrom` 83. The second time finds that copy and puts the newer one in its place under
    // the same id.
    const earlier = all.find(({ sharedFrom }) => sharedFrom === source.id);
    const id = earlier?.id ?? call.world.newId();
    // Without an owner, the copy passes the filter of `templatesFor` for everybody. `sharedFrom`
    // also keeps it out of the top list.
    const shared = { templateType: TemplateType.Cloud, ownerId: undefined, sharedFrom: source.id };
    const copy: GroupTemplate = { ...structuredClone(source), ...shared, id };
    if (earlier) all[all.indexOf(earlier)] = copy;
    else all.push(copy);
  }),

  answer('deleteQuestionnaireTemplate', 'POST', 'g', 'fuQuestionnaire/', ({ templateId }, call) => {
    const all = templates(call.world);
    // `ownTemplate` refuses before `splice` runs. A cloud copy made from the template stays.
    all.splice(all.indexOf(ownTemplate(call, templateId)), 1);
  }),
];
