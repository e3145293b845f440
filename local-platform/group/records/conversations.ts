import { CircleIdentity } from '../../../src/common-modules/group/communities/community';
import type { GroupSubmitData } from '../../../src/common-modules/group/diagnosis/inquiry';
import type { QuestionSummary } from '../../../src/common-modules/group/questions/question';
import type { Id } from '../../../src/core/http/server-reply';
import { type ConversationEntry, Mark } from '../../../src/shared/conversation/conversation';
import { daysAgo } from '../../framework/days';
import { findOrRefuse } from '../../framework/operation';
import { type World, worldPart } from '../../framework/world';
import { notesOf } from '../../health-record/patient-notes';
import { accountOf } from '../../people/accounts';
import { communityOf } from './communities';
import { isExpired, membershipOf } from './memberships';
import { entriesOfEveryKind, sampleSmartAnswer } from './sample-entries';
import { sampleInquiries } from './sample-inquiries';

export interface TalkEntry extends ConversationEntry {
  /** Who has answered; the owner without one. */
  doctorUserId?: number;
  /** What the question cost the patient, in yuan. */
  paid?: number;
}

/** All that a patient and the doctors of a community have written one another. */
export interface Talk {
  conversationId: number;
  circleId: number;
  patientUserId: number;
  /** The doctor who is to answer; the owner without one. */
  assignedDoctorId?: number;
  closed: boolean;
  top: Mark;
  privately: Mark;
  /** 1: by the patient, and then no doctor may publish it. */
  patientSetPrivately?: number;
  /** The key of the patient's label in the community. */
  userType?: string;
  /** Free follow-ups that are left, and those that were used. */
  freeAgainQuestions: number;
  followUps?: number;
  /** Oldest first. An answer names its question. */
  entries: TalkEntry[];
}

export const newTalk = (conversationId: number, circleId: number, patientUserId: number): Talk => ({
  conversationId,
  circleId,
  patientUserId,
  closed: false,
  top: Mark.Off,
  privately: Mark.Off,
  freeAgainQuestions: 2,
  entries: [],
});

type Line = [day: number, question: string, answer?: string, paid?: number];

/** Questions get the id after the conversation's, and so on. */
function sampleTalk(conversationId: number, circleId: number, patientUserId: number, ...lines: Line[]): Talk {
  const entries = lines.flatMap(([day, question, answer, paid], index): TalkEntry[] => {
    const questionId = conversationId + 1 + index * 2;
    const asked = { type: 'question', id: questionId, questionId, content: question } as const;
    const answered = { type: 'answer', id: questionId + 1, questionId, answerId: questionId + 1 } as const;
    return [
      { ...asked, paid, imageList: [], createTime: `${daysAgo(day)} 08:15:00` },
      ...(answer ? [{ ...answered, content: answer, imageList: [], createTime: `${daysAgo(day)} 19:40:00` }] : []),
    ];
  });
  return { ...newTalk(conversationId, circleId, patientUserId), entries };
}

/** The same with an entry of every kind in between, and a label for the patient. */
function variedTalk(...sample: Parameters<typeof sampleTalk>): Talk {
  const talk = sampleTalk(...sample);
  const entries = [...talk.entries, ...entriesOfEveryKind(talk.conversationId + 1)];
  entries.sort((one, other) => String(one.createTime).localeCompare(String(other.createTime)));
  return { ...talk, userType: '2', entries };
}

export const talks = worldPart((): Talk[] => [
  variedTalk(
    31,
    501,
    1001,
    [
      40,
      '林医生，我的肌酐从 98 升到 112，需要调整用药吗？',
      '先不用急着换药。两周后复查一次肾功能，\n期间清淡饮食，不要吃止痛药。',
    ],
    [12, '复查结果出来了，肌酐 92，还要继续吃百令胶囊吗？', '恢复得不错，继续服用，三个月后再复查。', 20],
  ),
  sampleTalk(131, 501, 1002, [2, '最近夜尿增多，一晚上三四次，要做什么检查？']),
  sampleTalk(141, 501, 1004, [1, '他克莫司漏服了一次，现在补吃还来得及吗？']),
  sampleTalk(151, 503, 1001, [60, '爬两层楼就气喘，是心衰加重了吗？', '建议尽快来院做心脏彩超和 BNP。']),
  sampleTalk(171, 508, 1001, [3, '今天测的 INR 是 3.4，华法林要减量吗？']),
  sampleTalk(161, 510, 1003, [5, '体检发现尿蛋白 1+*#*三个月*#*没有用药']),
  ...sampleInquiries.map(({ conversationId, circleId, patientUserId, day, question, answer }) =>
    sampleTalk(conversationId, circleId, patientUserId, [day, question, answer]),
  ),
]);

export const talkOf = (world: World, conversationId: Id | null | undefined): Talk =>
  findOrRefuse(talks(world), { conversationId }, '该问答不存在');

/** The conversation in which a question was asked. */
export const talkAbout = (world: World, questionId: Id): Talk =>
  findOrRefuse(
    talks(world).filter(({ entries }) => entries.some((entry) => String(entry.questionId) === String(questionId))),
    {},
    '该问题不存在',
  );

/** A closed one waits for nobody. */
export const isTalkAnswered = ({ closed, entries }: Talk) => closed || entries.at(-1)?.type === 'answer';

/** When something was written there last. */
export const latest = ({ entries }: Talk) => String(entries.at(-1)?.createTime);

/** The order of every list. */
export const newestFirst = (one: Talk, other: Talk) => latest(other).localeCompare(latest(one));

/** What the patient has asked; a questionnaire that comes back is no question. */
export const questionsIn = ({ entries }: Talk) =>
  entries.filter(({ type, answerType }) => type === 'question' && !answerType);

/** An inquiry room's question is three texts in one, of which some may be empty. */
export const inOneLine = (question?: TalkEntry) => question?.content?.split('*#*').filter(Boolean).join('，') ?? '';

/** A conversation as a row of a list: its latest question. */
export function questionRow(world: World, talk: Talk, viewerId: number): QuestionSummary {
  const question = questionsIn(talk).at(-1);
  const patient = accountOf(world, talk.patientUserId);
  const membership = membershipOf(world, talk.patientUserId, talk.circleId);
  const isOwner = communityOf(world, talk.circleId).ownerId === viewerId;
  return {
    conversationId: talk.conversationId,
    questionContent: inOneLine(question),
    createTime: question?.createTime ?? '',
    patientName: patient.name,
    patientFaceUrl: patient.faceUrl,
    memoName: notesOf(world, viewerId, talk.patientUserId).memoName,
    memberExpiredFlag: !!membership && isExpired(membership),
    identity: isOwner ? CircleIdentity.Owner : CircleIdentity.Guest,
    questionState: Number(isTalkAnswered(talk)),
    assignedState: talk.assignedDoctorId ? 0 : 1,
  };
}

/** A smart diagnosis that a doctor has sent. An entry of the conversation names it by its `messageReminderId`. */
export interface SmartAnswer {
  messageReminderId: number;
  circleId: number;
  doctorUserId: number;
  createTime: string;
  sent: GroupSubmitData;
}

export const smartAnswers = worldPart((): SmartAnswer[] => [sampleSmartAnswer()]);

/** What one patient was answered, oldest first. Nobody else's is that patient's business. */
export const smartAnswersTo = (world: World, patientUserId: number): SmartAnswer[] =>
  smartAnswers(world).filter(({ sent }) => String(sent.patientUserId) === String(patientUserId));
