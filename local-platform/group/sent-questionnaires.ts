/*
 * Sends questionnaires into conversations and takes back what patients fill in. A questionnaire
 * lives in two places joined by its history id: the questions and answers in sentQuestionnaires,
 * and entries in the conversation that show its name and state. addQuestionnaire writes both, for
 * the operation here as well as for the reminders. Filling in changes the stored copy, marks the
 * entries as done, adds an entry from the patient and notifies the doctor.
 */
import type { ConversationServer } from '../../src/common-modules/group/conversation/conversation.server';
import type { GroupQuestionnaireServer } from '../../src/common-modules/group/questionnaires/questionnaire.server';
import type {
  QuestionnaireAnswer,
  QuestionnaireHistoryItem,
} from '../../src/common-modules/group/questionnaires/questionnaire';
import type { Id } from '../../src/core/http/server-reply';
import { AnswerType, Mark } from '../../src/shared/conversation/conversation';
import { now } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { ledTalk, tell } from './conversations';
import { type GroupTemplate, sampleTemplates, templatesFor } from './questionnaires';
import { communityOf, isDoctorOf } from './records/communities';
import { type Talk, talks } from './records/conversations';

const answer = answersFor<ConversationServer & GroupQuestionnaireServer>();

/** What one patient got to fill in. Later changes of the template leave it alone. */
interface SentQuestionnaire {
  /**
   * The questionnaireHistoryId of the entries that show it, not the id of the template.
   */
  id: number;
  questions: QuestionnaireHistoryItem[];
}

/**
 * Questions and options get new ids each time, so answers to two copies of one template cannot be
 * confused. Questions without options stay without, and no option starts out selected.
 */
const copyOf = (world: World, { questionnaireList }: GroupTemplate): QuestionnaireHistoryItem[] =>
  questionnaireList.map(({ questionContent, type, options }) => ({
    questionId: world.newId(),
    questionContent,
    type: String(type),
    options: options?.map(({ optionContent }) => ({ id: world.newId(), optionContent, selected: false })),
  }));

/** The two that the sample conversations show: one filled in, one that waits. */
const sentQuestionnaires = worldPart((world): SentQuestionnaire[] => {
  // Looks in the sample templates, because no call, and so no user, exists yet when the world's
  // data is set up.
  const questionsOf = (id: number) => copyOf(world, findOrRefuse(sampleTemplates(), { id }));
  // Each question of the template gets this same text.
  const answered = questionsOf(82).map((question) => ({ ...question, textAnswer: '146/92，起床后量的' }));
  return [
    { id: 8201, questions: answered },
    { id: 8202, questions: questionsOf(83) },
  ];
});

/** Puts a questionnaire into a conversation, for the patient to fill in. */
export function addQuestionnaire(call: Call, talk: Talk, questionId: Id, templateId: Id): void {
  const { world, account } = call;
  // Found before anything is written, so an unknown template leaves neither a copy nor an entry
  // behind.
  const template = findOrRefuse(templatesFor(call), { id: templateId }, '该问卷不存在');
  const answerId = world.newId();
  const questionnaireHistoryId = world.newId();
  // The copy and the entry below carry the same history id. With only one of them, the
  // questionnaire could not be opened or would not be seen.
  sentQuestionnaires(world).push({ id: questionnaireHistoryId, questions: copyOf(world, template) });
  talk.entries.push({
    type: 'answer',
    id: answerId,
    answerId,
    questionId,
    doctorUserId: account.userId,
    createTime: now(),
    answerType: AnswerType.Questionnaire,
    questionnaireTemplateId: template.id,
    questionnaireTemplateName: template.name,
    questionnaireHistoryId,
    questionnaireState: 0,
  });
}

/** The entry of a conversation that shows the questionnaire. */
function entryWith({ world }: Call, questionnaireHistoryId: Id) {
  for (const talk of talks(world)) {
    // Once it is filled in, several entries share the history id. New ones go to the end, so this
    // finds the earliest, the one the doctor sent.
    const entry = talk.entries.find((each) => String(each.questionnaireHistoryId) === String(questionnaireHistoryId));
    if (entry) return { talk, entry };
  }
  throw new Refusal('该问卷不存在');
}

/** The patient and the community's doctors; everybody, where everybody may read the conversation. */
function mayRead({ world, account: { userId } }: Call, { patientUserId, circleId, privately }: Talk): boolean {
  // Any one of the three is enough. Only a conversation marked as private is closed to others.
  return patientUserId === userId || privately !== Mark.On || isDoctorOf(communityOf(world, circleId), userId);
}

/** All answers anew: what is not among them has none. */
function fillIn(questions: QuestionnaireHistoryItem[], content: QuestionnaireAnswer[]): void {
  for (const question of questions) {
    // An answer holds either optionIds or a textAnswer. With optionIds ["12"], option 12 becomes
    // selected, the others are cleared, and an earlier text is removed. A question left out of the
    // content loses its former answer, so the caller has to send the full set.
    const given = content.find(({ questionId }) => String(questionId) === String(question.questionId));
    const chosen = given && 'optionIds' in given ? given.optionIds.map(String) : [];
    question.textAnswer = given && 'textAnswer' in given ? given.textAnswer : undefined;
    for (const option of question.options ?? []) option.selected = chosen.includes(String(option.id));
  }
}

/** Questionnaires on their way: a doctor sends one into a conversation, and the patient sends it back. */
export const sentQuestionnaireOperations = [
  answer('sendQuestionnaire', 'POST', 'g', 'circle/', ({ ecQuestionId, templateId }, call) => {
    // Refuses callers who may not act in the conversation, before anything is added.
    const talk = ledTalk(call, ecQuestionId);
    addQuestionnaire(call, talk, ecQuestionId, templateId);
    tell(call, talk.patientUserId, 'patient', talk, ecQuestionId, `${call.account.name}医生给您发送了问卷`);
    return { success: true };
  }),

  answer('getQuestionnaireByHistoryId', 'POST', 'g', 'fuQuestionnaire/', ({ questionnaireHistoryId }, call) => {
    // Permission depends on the conversation, so its entry is looked up first; an unknown id is
    // refused there.
    if (!mayRead(call, entryWith(call, questionnaireHistoryId).talk)) throw new Refusal('该问卷未公开');
    return findOrRefuse(sentQuestionnaires(call.world), { id: questionnaireHistoryId }).questions;
  }),

  answer('updateQuestionnaireHistory', 'POST', 'g', 'fuQuestionnaire/', ({ id, content }, call) => {
    const { world, account } = call;
    const { talk, entry } = entryWith(call, id);
    // Reading may be open to others, but only the patient can write.
    if (talk.patientUserId !== account.userId) throw new Refusal('只有患者本人可以填写问卷');
    // An empty list would otherwise erase all earlier answers in fillIn.
    if (!content?.length) throw new Refusal('请填写问卷');
    fillIn(findOrRefuse(sentQuestionnaires(world), { id }).questions, content);

    // The doctor's entry and any sent back before show the same questionnaire, so all of them
    // change to filled in. This has to come before the copy below, which takes over the state 1.
    for (const each of talk.entries) {
      if (each.questionnaireHistoryId === entry.questionnaireHistoryId) each.questionnaireState = 1;
    }
    const sentBack = { type: 'question', id: world.newId(), answerId: undefined, doctorUserId: undefined } as const;
    // The later spread has to follow the entry: it gives the copy its own id and turns it into one
    // from the patient. Filling in again adds another such entry.
    talk.entries.push({ ...entry, ...sentBack, createTime: now() });
    // Entries may lack a doctor, as those built in sample-entries.ts do; the owner of the
    // community is told instead.
    const doctor = entry.doctorUserId ?? communityOf(world, talk.circleId).ownerId;
    const text = `${account.name}填写了问卷“${entry.questionnaireTemplateName}”`;
    tell(call, doctor, 'doctor', talk, entry.questionId!, text);
  }),
];
