/*
 * Hands out questionnaires, keeps the submitted answers and judges some of them. A template is
 * found by id, sent with the known personal details filled in, and comes back as JSON text. The
 * submission is checked, put at the front of the world's list and answered with a verdict. The
 * history operations and the household checks read the same list, and hasPassed relies on its
 * being newest first.
 */
import type { FilledQuestionnaire } from '../../src/common-modules/common-questionnaire/questionnaire/questionnaire.server';
import type {
  AnswerEntry,
  UnansweredContent,
} from '../../src/common-modules/common-questionnaire/questionnaire/template';
import type { Id } from '../../src/core/http/server-reply';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { type HmModuleType, QuestionnaireTemplateId } from '../../src/shared/questionnaires/questionnaire-enums';
import { numbersIn } from '../dangers/numbers';
import { daysAgo, now } from '../framework/days';
import { type Call, findOrRefuse, operation, pageOf, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { epidemicTemplate, pastDiseasesTemplate, stateOfMindTemplates } from './household-templates';
import { respondentOf } from './respondents';
import { screeningTemplates, selfCheckTemplate } from './screening-templates';
import { type ClientTemplate, answerText } from './template';

/**
 * Templates are found by id across all groups, so an id may occur only once in the whole list.
 */
const templates: readonly ClientTemplate[] = [
  ...screeningTemplates,
  selfCheckTemplate,
  epidemicTemplate,
  pastDiseasesTemplate,
  ...stateOfMindTemplates,
];

interface Submission {
  id: number;
  userId: number | string;
  template: ClientTemplate;
  /**
   * Who the answers are about, which can differ from userId, the account that sent them.
   */
  authorInfoId?: Id;
  authorName: string;
  createTime: string;
  answers: AnswerEntry[];
}

/** One that has been there before, by the first of the sample doctors. */
const samples: Submission[] = [
  {
    id: 501,
    userId: 2001,
    template: screeningTemplates[1],
    authorName: '赵春生',
    createTime: `${daysAgo(3)} 09:20:00`,
    answers: [
      { questionId: 1051, textAnswer: '赵春生' },
      { questionId: 1052, textAnswer: 138 },
      { questionId: 1053, textAnswer: 86 },
      { questionId: 1054, optionId: '105401' },
    ],
  },
];

/**
 * Each world gets a deep copy, templates included. A sample's template is thus not the same object
 * as the one in the list above, so compare templates by id.
 */
const submissions = worldPart(() => structuredClone(samples));

/**
 * Ids are compared as text, so a submission without a respondent matches a request without one.
 */
const submissionsTo = ({ world, account }: Call, templateId: Id, authorInfoId: Id) =>
  submissions(world).filter(
    ({ userId, template, authorInfoId: own }) =>
      userId === account.userId && template.id === Number(templateId) && String(own) === String(authorInfoId),
  );

export const isFilledIn = (call: Call, templateId: Id, authorInfoId: Id): boolean =>
  submissionsTo(call, templateId, authorInfoId).length > 0;

/** The latest answers let this person go on. */
export function hasPassed(call: Call, templateId: Id, authorInfoId: Id): boolean {
  // The first is the latest, as new submissions go to the front. Passing takes both option 1602
  // and option 1904 as whole answers: "1901,1904" in one entry doesn't count.
  const [latest] = submissionsTo(call, templateId, authorInfoId);
  return !!latest && mayWork(latest.answers);
}

/** Has stayed in town, and feels well. */
const mayWork = (answers: AnswerEntry[]) =>
  answers.some(({ optionId }) => optionId === '1602') && answers.some(({ optionId }) => optionId === '1904');

export const templateOf = (id: Id) => findOrRefuse(templates, { id }, '该问卷不存在');

/** Of the self-check, in ℃; nothing where it is no temperature. */
function temperatureIn(answers: AnswerEntry[]): number | undefined {
  // Takes the first number in the answer to question 71. With no answer or no number, both
  // comparisons fail and the result is undefined; 30 and 45 themselves are accepted.
  const [temperature] = numbersIn(String(answers.find(({ questionId }) => questionId === 71)?.textAnswer ?? ''));
  return temperature >= 30 && temperature <= 45 ? temperature : undefined;
}

/** What the server makes of the answers, beside keeping them. */
function verdictOn({ id }: ClientTemplate, answers: AnswerEntry[]): object {
  const answerTo = (questionId: number) => answers.find((entry) => entry.questionId === questionId);
  if (id === QuestionnaireTemplateId.XGFY) {
    // Present for certain, because the submitting operation turns the answers away earlier when no
    // temperature is found.
    const temperature = temperatureIn(answers)!;
    // Several choices arrive in one entry, joined by commas.
    const symptoms = answerTo(72)?.optionId?.split(',') ?? [];
    // The first match wins, so the order runs from the most urgent advice down. Someone with 39.2
    // and a contact is told of the high fever; someone with 36.8, a cough and a contact is told to
    // stay at home, as contact is tested before symptoms.
    if (symptoms.includes('7204')) return { msg: '呼吸困难不能等待，请立即拨打120或到急诊科就诊，并佩戴口罩。' };
    if (temperature >= 39) return { msg: '您正在发高热，请佩戴口罩，今天就到就近的发热门诊就诊。' };
    // 37.3 itself counts as fever, 37.2 doesn't.
    const isFeverish = temperature >= 37.3;
    const hasContact = answerTo(73)?.optionId === '7301' || answerTo(74)?.optionId === '7401';
    if (isFeverish && hasContact) return { msg: '您有发热并有接触史，请佩戴口罩，尽快到就近的发热门诊就诊。' };
    if (isFeverish) return { msg: '您正在发热，请注意休息、多饮水；体温持续不退时请到发热门诊就诊。' };
    if (hasContact) return { msg: '请居家观察14天，每天早晚测量体温；出现发热、咳嗽时及时就诊。' };
    // 7205 doesn't count as a symptom; any other choice does.
    if (symptoms.some((optionId) => optionId !== '7205')) {
      return { msg: '您有不适，还不能排除感染。请佩戴口罩，早晚测量体温；发热或加重时请到发热门诊就诊。' };
    }
    return { msg: '目前感染风险较低，请继续做好个人防护。' };
  }
  // Other questionnaires add nothing to the reply.
  return id === QuestionnaireTemplateId.LXBX ? { epidemicHistoryResult: mayWork(answers) } : {};
}

interface Sent extends FilledQuestionnaire {
  authorInfoId?: Id;
  kelmoraStaffNo?: string;
}

type ProgrammePage = PageRequest & { hmModuleType: HmModuleType };

export const clientAnswerOperations = [
  operation<ProgrammePage>('POST', 'o', 'questionnaire/findQuestionnaireTemplateListOfPage', (page) =>
    pageOf(
      templates.filter(({ hmModuleType }) => hmModuleType === page.hmModuleType),
      page,
    ).map(({ id, name }) => ({ id, name })),
  ),

  operation<{ templateId: Id; authorInfoId?: Id }, UnansweredContent>(
    'GET',
    'o',
    'questionnaire/getQuestionnaireContentByTemplateId',
    (params, call) => {
      const { content } = templateOf(required(params, 'templateId'));
      const respondent = respondentOf(call, params.authorInfoId);
      // Keyed by the exact wording of the question. Rewording one in a template stops it from
      // being filled in.
      const known: Record<string, string | undefined> = { 姓名: respondent?.name, 证件号码: respondent?.idCode };
      // Copies each question, because the templates are shared and one person's name must not end
      // up in them.
      const questionList = content.questionList.map((question) => ({
        ...question,
        textAnswer: known[question.questionContent],
      }));
      return { ...content, questionList };
    },
  ),

  operation<Sent>('POST', 'o', 'questionnaire/updateHmQuestionnaireHistory', (sent, call) => {
    const { world, account } = call;
    const template = templateOf(required(sent, 'templateId'));
    const answers = JSON.parse(required(sent, 'content')) as AnswerEntry[];
    if (!answers.length) return { code: -1, msg: '请填写问卷' };
    const respondent = respondentOf(call, sent.authorInfoId);
    // Templates with an hmModuleType need a registered respondent. The others can do without, and
    // then carry the account's name.
    if (template.hmModuleType && !respondent) return { code: -1, msg: '请先登记受访者' };
    // Who leaves out the point, as in 365, would be told of a fever.
    if (template.id === QuestionnaireTemplateId.XGFY && !temperatureIn(answers)) {
      return { code: -1, msg: '请检查体温，如36.5' };
    }
    // Must go to the front: hasPassed takes the first match as the latest.
    submissions(world).unshift({
      id: world.newId(),
      userId: account.userId,
      template,
      authorInfoId: sent.authorInfoId,
      authorName: respondent?.name ?? account.name ?? '',
      createTime: now(),
      answers,
    });
    return { code: 0, ...verdictOn(template, answers) };
  }),

  operation<ProgrammePage>('POST', 'o', 'questionnaire/findHmQuestionnaireHistoryOfPage', (page, { world, account }) =>
    pageOf(
      submissions(world).filter(
        ({ userId, template }) => userId === account.userId && template.hmModuleType === page.hmModuleType,
      ),
      page,
    ).map(({ id, template, authorName, createTime }) => ({ id, templateName: template.name, authorName, createTime })),
  ),

  operation<{ historyId: Id }>(
    'GET',
    'o',
    'questionnaire/getPlainTextQuestionnaireContentByHistoryId',
    (params, { world, account }) => {
      // The userId is part of the search, so users find only their own submissions.
      const { template, answers } = findOrRefuse(submissions(world), {
        id: required(params, 'historyId'),
        userId: account.userId,
      });
      const questionList = template.content.questionList.flatMap((question) => {
        const given = answers.filter(({ questionId }) => questionId === question.questionId);
        const texts = given.map(({ optionId, textAnswer }) => answerText(question, optionId, textAnswer));
        // An unanswered question is listed only if it is shown from the start, with the text
        // "null". A hidden one that was never answered is left out; once answered, it appears.
        const isAsked = given.length || question.isShow === '1';
        return isAsked ? [{ questionContent: question.questionContent, textAnswer: texts.join('；') || 'null' }] : [];
      });
      return { questionList };
    },
  ),
];
