/*
 * Lets patients and doctors read a conversation, and lets doctors answer, hand over, close and
 * label it. `roleIn` decides what a caller may do, and most operations check it before they change
 * the `Talk`, which is the shared record behind all of them. Reading runs through
 * `conversationSeen`, which also marks the related news as read. After a change, `tell` notifies
 * one person, while `tellDoctors` and `tellPages` refresh open pages.
 */
import type { ConversationServer } from '../../src/common-modules/group/conversation/conversation.server';
import { CircleIdentity } from '../../src/common-modules/group/communities/community';
import type { UserType } from '../../src/common-modules/group/conversation/conversation';
import type { Id } from '../../src/core/http/server-reply';
import {
  AnswerType,
  type Conversation,
  type ConversationEntry,
  Mark,
} from '../../src/shared/conversation/conversation';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { now } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse, pageOf } from '../framework/operation';
import type { World } from '../framework/world';
import { notesOf } from '../health-record/patient-notes';
import { markRead, notify, tellPages } from '../notifications';
import { accountOf } from '../people/accounts';
import { quotaOf } from './records/asking-quota';
import { type Community, communityOf, isDoctorOf } from './records/communities';
import {
  type Talk,
  type TalkEntry,
  isTalkAnswered,
  newTalk,
  questionsIn,
  smartAnswers,
  talkAbout,
  talkOf,
  talks,
} from './records/conversations';
import { isExpired, membershipOf } from './records/memberships';
import { offersOf } from './records/recommended-drugs';
import { recommendedDrugs } from './treatment';

const answer = answersFor<ConversationServer>();

/** As whom somebody takes part. */
function roleIn({ world, account: { userId } }: Call, { patientUserId, circleId }: Talk) {
  // The patient is tested first: a doctor who has asked a question in a community of their own
  // counts as the patient of that talk, and is refused where the role 'doctor' is required.
  if (patientUserId === userId) return 'patient';
  return isDoctorOf(communityOf(world, circleId), userId) ? 'doctor' : 'all';
}

/**
 * The owner is tested first, which leaves `Guest` for the other doctors. Patients and strangers
 * get undefined.
 */
function identityOf(community: Community, userId: number): CircleIdentity | undefined {
  if (community.ownerId === userId) return CircleIdentity.Owner;
  return isDoctorOf(community, userId) ? CircleIdentity.Guest : undefined;
}

/** An answer names its doctor, unless that is the owner. */
function authorOf(world: World, talk: Talk, { type, doctorUserId }: TalkEntry) {
  // A question is always the patient's. An answer without `doctorUserId` falls to the owner, who
  // may therefore withdraw it, as `withdrawAnswer` compares with this author.
  if (type === 'question') return accountOf(world, talk.patientUserId);
  return accountOf(world, doctorUserId ?? communityOf(world, talk.circleId).ownerId);
}

/**
 * Checks no rights itself; its callers must have settled by `roleIn` that the caller may read the
 * talk, or remove the private parts afterwards.
 */
function conversationSeen(call: Call, talk: Talk, page: PageRequest): Conversation {
  const { world, account } = call;
  // `entries` and `closed` are kept out of `rest` because they go out in another form, as
  // `conversationList` and `state`. Any other field of the talk reaches the app unchanged.
  const { entries, patientUserId, circleId: expertCircleId, closed, ...rest } = talk;
  // Then its news need not be read in the inbox as well.
  markRead(world, account.userId, ({ item = '{}' }) => JSON.parse(item).conversationId === talk.conversationId);
  const community = communityOf(world, expertCircleId);
  const patient = accountOf(world, patientUserId);
  const membership = membershipOf(world, patientUserId, expertCircleId);
  // The last question is the one that an answer refers to; a talk without questions gives an empty
  // `questionId`.
  const asked = questionsIn(talk);
  const inquiry = { patientUserId, expertCircleId, expertCircleName: community.name, name: patient.name };
  return {
    ...rest,
    questionId: asked.at(-1)?.id ?? '',
    expertCircleId,
    patientUserId,
    roleType: roleIn(call, talk),
    identity: identityOf(community, account.userId),
    state: Number(closed),
    circleType: community.circleType,
    typeValue: labelText(rest.userType),
    ...quotaOf(community, talk),
    memberExpiredFlag: !!membership && isExpired(membership),
    messageId: entries.filter(({ messageReminderId }) => messageReminderId).at(-1)?.messageReminderId,
    inquiry: { ...inquiry, faceUrl: patient.faceUrl, memoName: notesOf(world, account.userId, patientUserId).memoName },
    conversationList: pageOf([...entries].reverse(), page).map((entry) => {
      // The entries were copied before being reversed, since `reverse` would otherwise turn the
      // stored ones around. Reversing before paging puts the newest entries on the first page.
      const { name, faceUrl } = authorOf(world, talk, entry);
      return { name, faceUrl, ...entry };
    }),
  };
}

/** The labels that communities give their patients. */
const labels: UserType[] = [
  { dicKey: '1', dicValue: '普通患者' },
  { dicKey: '2', dicValue: '重点随访' },
  { dicKey: '3', dicValue: '术后一年内' },
];

/**
 * Gives undefined for a patient without a label, as well as for an unknown key.
 */
const labelText = (userType?: string) => labels.find(({ dicKey }) => dicKey === userType)?.dicValue;

/** The conversation of a question, for a doctor who may act in it. */
export function ledTalk(call: Call, questionId: Id): Talk {
  // Returns the stored talk itself, not a copy, so that callers can change it directly once the
  // role has been checked.
  const talk = talkAbout(call.world, questionId);
  if (roleIn(call, talk) !== 'doctor') throw new Refusal('您不是该智慧社区的医生');
  return talk;
}

/**
 * For requests that name a patient and a community instead of a question. It checks no role, so
 * each caller has to do that.
 */
const talkWith = ({ world }: Call, circleId: Id, patientUserId: Id): Talk =>
  findOrRefuse(talks(world), { circleId, patientUserId }, '该患者还没有提问');

/** Tells somebody about a question, which opens with a tap. */
export function tell({ world }: Call, userId: number, type: string, talk: Talk, questionId: Id, text: string) {
  // `conversationSeen` parses this text and compares its `conversationId` to mark the news as
  // read. Under another key, the notice would stay unread after the conversation has been opened.
  const item = JSON.stringify({ conversationId: talk.conversationId, questionId });
  notify(world, userId, { jpushType: '1', type, expertCircleId: String(talk.circleId), item }, text);
}

/**
 * The doctors of a community answer side by side: whoever has the conversation open sees what has come in it. One of them
 * knows already.
 */
export function tellDoctors(world: World, { circleId }: Talk, knows: number) {
  const { ownerId, guests } = communityOf(world, circleId);
  // With owner 7, guests 8 and 9, and an answer by 8, the pages of 7 and 9 are told.
  const others = [ownerId, ...guests.map(({ doctorUserId }) => doctorUserId)].filter((userId) => userId !== knows);
  for (const userId of others) {
    tellPages(world, userId, 'conversation:update');
    tellPages(world, userId, 'groupList:update');
  }
}

/** What everybody may see: no names, pictures or findings. */
function withoutPrivateParts(conversation: Conversation): Conversation {
  // These undefined values are spread after the entry and thereby cover its own findings; spread
  // before it, they would have no effect.
  const findings = { drugInfoList: undefined, result: undefined, plan: undefined };
  const asker = { name: '', faceUrl: '' };
  const conversationList = conversation.conversationList?.map((entry): ConversationEntry => {
    // Pictures are blanked one by one instead of dropped, so three pictures remain three entries.
    // Only the name and face of the asker are emptied; answers keep those of their doctor.
    const imageList = entry.imageList?.map(() => '');
    return { ...entry, ...findings, imageList, ...(entry.type === 'question' && asker) };
  });
  return { ...conversation, inquiry: undefined, conversationList };
}

/** A conversation for whoever may read it. */
export function openConversation(call: Call, query: PageRequest & { conversationId: Id }): Conversation {
  const talk = talkOf(call.world, query.conversationId);
  // Refuses before `conversationSeen` runs, so a refused reader marks nothing as read. The patient
  // and the doctors pass even if the talk is private.
  if (talk.privately === Mark.On && roleIn(call, talk) === 'all') throw new Refusal('该问答未公开');
  const conversation = conversationSeen(call, talk, query);
  return conversation.roleType === 'all' ? withoutPrivateParts(conversation) : conversation;
}

/** Reading and writing conversations. */
export const conversationOperations = [
  answer('getQuestionDetailByState', 'POST', 'g', 'circle/', (query, call) => {
    const { world, account } = call;
    // A doctor names the patient; a patient may leave the id out and then means themselves.
    const patientUserId = Number(query.currentUserId || account.userId);
    // A conversation id takes precedence; patient and community count only without it. Ids are
    // compared as texts because a request may bring them as text or number.
    const isSought = (talk: Talk) =>
      query.conversationId
        ? String(talk.conversationId) === String(query.conversationId)
        : talk.patientUserId === patientUserId && String(talk.circleId) === String(query.circleId);
    const talk = talks(world).find(isSought);
    // A member who has not asked yet.
    const begun = !query.conversationId && query.circleId;
    // An unknown conversation id does not lead to a new talk: `begun` is then false, and the
    // request is refused below. Only a request by community can begin one, and the role is checked
    // on the new talk just as on a stored one.
    const seen = talk ?? (begun && newTalk(0, communityOf(world, query.circleId).expertCircleId, patientUserId));
    if (!seen || roleIn(call, seen) === 'all') throw new Refusal('该问答不存在');
    return conversationSeen(call, seen, query);
  }),

  answer('getQuestionDetailByPreview', 'POST', 'g', 'circle/', (query, call) => openConversation(call, query)),

  /** The next one that waits in the community, in the order in which the patients came. */
  answer('nextConversation', 'POST', 'g', 'circle/', ({ conversationId, expertCircleId }, { world, account }) => {
    // Answers null instead of refusing, so somebody who is not a doctor here simply has no next
    // conversation.
    if (!isDoctorOf(communityOf(world, expertCircleId), account.userId)) return null;
    const here = talks(world).filter(({ circleId }) => String(circleId) === String(expertCircleId));
    // If the conversation is not found, the position is -1 and the search starts at the first
    // talk. Otherwise it looks only behind the current one: from the second of four talks, with
    // the third answered and the fourth waiting, it gives the fourth. It does not return to the
    // beginning.
    const position = here.findIndex((talk) => String(talk.conversationId) === String(conversationId));
    const next = here.slice(position + 1).find((talk) => !isTalkAnswered(talk));
    return next && { conversationId: next.conversationId, currentUserId: next.patientUserId };
  }),

  /** From the answer bar, or as a smart diagnosis, whose texts come as the inside of a JSON text. */
  answer('answerQuestion', 'POST', 'g', 'circle/', (answer, call) => {
    const { world, account } = call;
    const talk = talkAbout(world, answer.questionId);
    if (roleIn(call, talk) !== 'doctor') throw new Refusal('您不能回答该问题');
    // Stored both as `id` and as `answerId`; the latter is what `withdrawAnswer` searches for.
    const answerId = world.newId();
    const entry = {
      type: 'answer',
      id: answerId,
      answerId,
      questionId: answer.questionId,
      doctorUserId: account.userId,
    } as const;
    // Taken once, so that the smart answer and its entry in the conversation carry the same time.
    const createTime = now();
    // The presence of `params` tells a smart diagnosis from an answer typed or spoken in the bar.
    if ('params' in answer) {
      // Undoes JSON escapes by putting the text between quotes: a backslash followed by "n"
      // becomes a line break. The text must already be escaped, as a bare quote within it makes
      // `JSON.parse` throw.
      const plain = (text: string) => JSON.parse(`"${text}"`) as string;
      const { definitionDisease, definitionContent, messageId, patientUserId } = answer.params;
      // Checked before anything is stored, so that a diagnosis cannot land in the talk of a
      // different patient.
      if (String(patientUserId) !== String(talk.patientUserId)) throw new Refusal('该问题不是这位患者提出的');
      const texts = { definitionDisease: plain(definitionDisease), definitionContent: plain(definitionContent) };
      // An id that came with the request is kept, and a new one is made only without it. The same
      // id goes into both records below, which is how `getInquiryInfo` finds the diagnosis that
      // belongs to an entry.
      const messageReminderId = Number(messageId || world.newId());
      const sent = { ...answer.params, ...texts };
      // A diagnosis is stored twice: here in full, for the course of treatment and for opening it
      // again, and below as an entry for display in the conversation.
      smartAnswers(world).push({
        messageReminderId,
        circleId: talk.circleId,
        doctorUserId: account.userId,
        createTime,
        sent,
      });
      const plan = texts.definitionContent;
      // Not those in the text, which may also say what is to be stopped.
      const drugInfoList = offersOf(recommendedDrugs(answer.params.modeList ?? []));
      const shown = { result: texts.definitionDisease, plan, messageReminderId, drugInfoList };
      talk.entries.push({ ...entry, ...shown, createTime, answerType: AnswerType.SmartDiagnosis });
    } else {
      // Pictures come as one text joined by commas: "a,b" becomes two entries, and a missing list
      // becomes an empty one.
      const { answerContent, audioFileUrl, imageList } = answer;
      const content = { content: answerContent ?? '', audioFileUrl: audioFileUrl ?? undefined };
      talk.entries.push({ ...entry, ...content, createTime, imageList: imageList?.split(',') ?? [] });
    }
    // Told only after the entry has been stored, so that pages which reload on this find the
    // answer.
    tell(call, talk.patientUserId, 'patient', talk, answer.questionId, `${account.name}医生回答了您的问题`);
    tellDoctors(world, talk, account.userId);
  }),

  answer('withdrawAnswer', 'POST', 'g', 'circle/', ({ answerId }, call) => {
    const talk = talks(call.world).find(({ entries }) => entries.some((entry) => entry.answerId === Number(answerId)));
    const entry = talk?.entries.find((answer) => answer.answerId === Number(answerId));
    // The author is compared, not the role: another doctor of the same community, even its owner,
    // cannot withdraw an answer that names its doctor.
    if (!talk || !entry || authorOf(call.world, talk, entry).userId !== call.account.userId) {
      throw new Refusal('只能撤回自己的回答');
    }
    talk.entries.splice(talk.entries.indexOf(entry), 1);
    // It may have been meant for another patient.
    tellPages(call.world, talk.patientUserId, 'conversation:update');
    tellDoctors(call.world, talk, call.account.userId);
  }),

  answer('rejectAnswer', 'POST', 'g', 'circle/', ({ questionId }, call) => {
    const talk = ledTalk(call, questionId);
    // `conversationSeen` reports this as state 1.
    talk.closed = true;
    tell(call, talk.patientUserId, 'patient', talk, questionId, `${call.account.name}医生不再回答您的问题`);
  }),

  /** The patient decides on privacy; what the patient has closed stays closed. */
  answer('setConversation', 'POST', 'g', 'circle/', ({ questionId, top, privately }, call) => {
    const talk = talkAbout(call.world, questionId);
    if (talk.patientUserId === call.account.userId) {
      // The choice is stored twice, so that a doctor's later change can be told from the patient's
      // own wish. The return below it ends the patient's part: a `top` sent by the patient is
      // ignored.
      talk.privately = talk.patientSetPrivately = privately ?? talk.privately;
      return;
    }
    // Called for its check alone; it refuses whoever is not a doctor of the community.
    ledTalk(call, questionId);
    // Comes before both assignments, so a refused request does not change `top` either. A request
    // without `privately` passes, which lets doctors pin a talk that the patient keeps private.
    if (privately && talk.patientSetPrivately === Mark.On) throw new Refusal('患者已将该问答设为隐私');
    talk.top = top ?? talk.top;
    talk.privately = privately ?? talk.privately;
  }),

  answer('updateAssignedDoctor', 'POST', 'g', 'circle/', ({ questionId, toDoctorUserId }, call) => {
    const talk = ledTalk(call, questionId);
    const community = communityOf(call.world, talk.circleId);
    // The id is read from the account, since the one in the request may be text and is compared
    // strictly below.
    const { userId, name = '' } = accountOf(call.world, toDoctorUserId);
    if (!isDoctorOf(community, userId)) throw new Refusal('该医生不是智慧社区的嘉宾');
    const isOwner = userId === community.ownerId;
    // No assigned doctor means the owner, so handing a question back to the owner clears the
    // field.
    talk.assignedDoctorId = isOwner ? undefined : userId;
    // The name is kept on this one question; other questions in the talk retain theirs.
    const question = talk.entries.find(({ id, type }) => type === 'question' && String(id) === String(questionId));
    if (question) question.currentDoctorName = isOwner ? undefined : name;
    // Doctors who take a question over themselves need no notice.
    if (userId !== call.account.userId) tell(call, userId, 'doctor', talk, questionId, '有一个问题转交给您回答');
  }),

  answer('addAskAgainNumber', 'POST', 'g', 'circle/', ({ patientUserId, circleId, number }, call) => {
    const talk = talkWith(call, circleId, patientUserId);
    if (roleIn(call, talk) !== 'doctor') throw new Refusal('您不是该智慧社区的医生');
    // Without `Number`, a text would be appended instead of added: 2 and "3" would give "23", not
    // 5.
    talk.freeAgainQuestions += Number(number);
  }),

  answer('userTypes', 'POST', 'g', 'circle/', () => labels),

  answer('userTypeCircle', 'POST', 'g', 'circle/', ({ expertCircleId, patientUserId }, call) => {
    const talk = talkWith(call, expertCircleId, patientUserId);
    // Wider than the check for changing the label: the patient, too, may read it.
    if (roleIn(call, talk) === 'all') throw new Refusal('您不是该智慧社区的医生');
    const { userType } = talk;
    return { userType, typeValue: labelText(userType) };
  }),

  answer('updateUserTypeCircle', 'POST', 'g', 'circle/', ({ circleId, userId, userType }, call) => {
    const talk = talkWith(call, circleId, userId);
    if (roleIn(call, talk) !== 'doctor') throw new Refusal('您不是该智慧社区的医生');
    // Only a key from `labels` can be stored; an unknown one is refused before the assignment.
    talk.userType = findOrRefuse(labels, { dicKey: userType }, '请选择标签').dicKey;
  }),
];
