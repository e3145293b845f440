/*
 * Lets a doctor collect reminders for a patient after a question and send them together. Saving
 * checks the items and keeps them in a reminder of that doctor and question; sending checks them
 * again, writes one text answer, adds articles and due questionnaires as entries of their own,
 * drops the reminder and notifies the patient. The unsent reminders are kept per world and shared
 * by the operations. Those that name a question first pass through talkFor, which refuses a
 * patient or community that does not match.
 */
import {
  type RemindDetail,
  type RemindDetailForm,
  RemindRelationType,
  type ReminderParams,
} from '../../src/common-modules/group/modules/tovr/reminder';
import type { TovrServer } from '../../src/common-modules/group/modules/tovr/tovr.server';
import type { Id } from '../../src/core/http/server-reply';
import { AnswerType } from '../../src/shared/conversation/conversation';
import { articlesIn } from '../articles/records';
import { daysAgo, now } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { ledTalk, tell } from './conversations';
import { templatesFor } from './questionnaires';
import { communityOf } from './records/communities';
import type { Talk } from './records/conversations';
import { addQuestionnaire } from './sent-questionnaires';

const answer = answersFor<TovrServer>();

/** What a doctor composes for a patient after a question. One at a time: it is gone once it is sent. */
interface Reminder {
  remindMainId: number;
  doctorUserId: number;
  /**
   * Kept as text, since the id may come as a number or a string; underway compares it in the same
   * form.
   */
  questionId: string;
  items: RemindDetail[];
}

const reminders = worldPart((): Reminder[] => []);

/** The question's conversation, if it is this patient's, in this community, and the caller may act in it. */
function talkFor(call: Call, params: ReminderParams): Talk {
  const talk = ledTalk(call, required(params, 'ecQuestionId'));
  // The ids sent along have to agree with the conversation itself, so a reminder cannot end up
  // with a different patient than the one the doctor has open.
  const isAbout = String(talk.patientUserId) === String(params.consigneeUserId);
  if (!isAbout || String(talk.circleId) !== String(params.circleId)) throw new Refusal('该问题不是这位患者提出的');
  return talk;
}

/**
 * The doctor is part of the key: two doctors at the same question each have a reminder of their
 * own.
 */
const underway = ({ world, account }: Call, { ecQuestionId }: ReminderParams) =>
  reminders(world).find(
    ({ doctorUserId, questionId }) => doctorUserId === account.userId && questionId === String(ecQuestionId),
  );

/**
 * Call it only when underway finds nothing. A second reminder for the same doctor and question
 * would stay hidden behind the first.
 */
function begin(call: Call, { ecQuestionId }: ReminderParams): Reminder {
  const { world, account } = call;
  const ids = { remindMainId: world.newId(), doctorUserId: account.userId, questionId: String(ecQuestionId) };
  const reminder = { ...ids, items: [] };
  reminders(world).push(reminder);
  return reminder;
}

const articlesOf = (world: World, circleId: Id) => articlesIn(world, communityOf(world, circleId));

/** "2027-3-7" as "2027-03-07". */
const dayOf = (text?: string) => text?.replace(/\b\d\b/g, '0$&') ?? '';
/**
 * Padding comes first, so "2027-3-7" passes. A missing date becomes an empty string and fails, as
 * does a date with a time behind it.
 */
const isDay = (text?: string) => /^\d{4}-\d{2}-\d{2}$/.test(dayOf(text));

/** Every kind with what it cannot be without. */
function check(call: Call, { circleId }: ReminderParams, kind: number, item: RemindDetailForm): void {
  const { relationId: id, content, realTime, intervalDays } = item;
  if (kind === RemindRelationType.Medicine && !content?.trim()) throw new Refusal('请输入提醒内容');
  if (kind === RemindRelationType.ReturnVisit && !isDay(realTime)) throw new Refusal('请选择复诊时间');
  // Only articles of this community can be attached.
  if (kind === RemindRelationType.Article) findOrRefuse(articlesOf(call.world, circleId), { id }, '该文章不存在');
  if (kind === RemindRelationType.Questionnaire) {
    findOrRefuse(templatesFor(call), { id }, '该问卷不存在');
    // Either a number of days or a date, not both. An interval of 0 counts as none, so a date is
    // needed then, today at the earliest. Comparing text works because both sides are padded to
    // year-month-day.
    const isTimed = intervalDays ? !realTime : isDay(realTime) && dayOf(realTime) >= daysAgo(0);
    if (!isTimed) throw new Refusal('请选择对应问卷的发送时间');
  }
}

/** The day on which the patient is to fill in a questionnaire. */
const dueDay = ({ intervalDays, realTime }: RemindDetail) => (intervalDays ? daysAgo(-intervalDays) : dayOf(realTime));

/** What the patient reads of an item below the doctor's own words. */
function wordsFor(call: Call, item: RemindDetail): string {
  const { relationId: id, relationType, content, realTime } = item;
  // The kind may be stored as text, while the cases are compared strictly.
  switch (Number(relationType)) {
    case RemindRelationType.Medicine:
      return `用药提醒：${content}`;
    case RemindRelationType.ReturnVisit:
      return [`复诊提醒：${dayOf(realTime)}`, content].filter(Boolean).join('\n');
    case RemindRelationType.Questionnaire:
      // Due today means that attach puts the questionnaire itself into the conversation, so there
      // is nothing to announce. An interval of 3 days is still ahead and gets a line with the date
      // three days from the sending.
      if (dueDay(item) <= daysAgo(0)) return '';
      return `${dueDay(item)} 请填写问卷“${findOrRefuse(templatesFor(call), { id }).name}”`;
    default:
      return '';
  }
}

/** What the patient opens from the conversation: articles, and the questionnaires of today. */
function attach(call: Call, talk: Talk, questionId: Id, item: RemindDetail): void {
  const { relationId: id, relationType } = item;
  const kind = Number(relationType);
  if (kind === RemindRelationType.Article) {
    const { id: ecArticleId, title: articleTitle } = findOrRefuse(articlesOf(call.world, talk.circleId), { id });
    addAnswer(call, talk, questionId, { answerType: AnswerType.Article, ecArticleId, articleTitle });
  }
  // The counterpart of the test in wordsFor: each questionnaire is either announced or attached.
  // The two conditions have to change together.
  if (kind === RemindRelationType.Questionnaire && dueDay(item) <= daysAgo(0)) {
    addQuestionnaire(call, talk, questionId, id!);
  }
}

function addAnswer({ world, account }: Call, talk: Talk, questionId: Id, answer: Partial<Talk['entries'][number]>) {
  const id = world.newId();
  const entry = { type: 'answer', id, answerId: id, questionId, doctorUserId: account.userId } as const;
  // What the caller passes comes last and so wins over the defaults. The new entry goes to the end
  // of the conversation.
  talk.entries.push({ ...entry, createTime: now(), ...answer });
}

/** The reminders that doctors compose after a question. */
export const groupReminderOperations = [
  answer('getLastFuRemindMain', 'POST', 'g', 'fuRemindMain/', (params, call) => {
    // Called only for its refusal; the conversation is not needed here.
    talkFor(call, params);
    const reminder = underway(call, params);
    if (!reminder) return { exists: false };
    return { exists: true, remindMainId: reminder.remindMainId, remindDetailList: reminder.items };
  }),

  answer('saveFuRemindDetail', 'POST', 'g', 'fuRemindMain/', (params, call) => {
    talkFor(call, params);
    const { relationType, remindDetailDTOList } = params;
    // Everything is checked before anything is stored, so one bad item refuses the whole list and
    // no empty reminder is begun.
    for (const item of remindDetailDTOList) check(call, params, relationType, item);
    const { items } = underway(call, params) ?? begin(call, params);
    // The new id replaces any that was sent along; deleting goes by it. The kind is given once for
    // the list and copied to each item, because later steps look at items one by one.
    items.push(...remindDetailDTOList.map((item) => ({ ...item, id: call.world.newId(), relationType })));
  }),

  answer('deleteFuRemindDetail', 'POST', 'g', 'fuRemindMain/', ({ remindDetailId }, { world, account }) => {
    // Searching only the doctor's own reminders makes an item of another doctor count as not
    // found.
    const own = reminders(world).filter(({ doctorUserId }) => doctorUserId === account.userId);
    const item = findOrRefuse(
      own.flatMap(({ items }) => items),
      { id: remindDetailId },
      '该提醒不存在',
    );
    // The item is matched as an object, not by id. A reminder that loses its last item stays, with
    // an empty list.
    for (const reminder of own) reminder.items = reminder.items.filter((other) => other !== item);
  }),

  /** The patient finds it all in the conversation. What is to be filled in later is announced. */
  answer('sendFuRemindMain', 'POST', 'g', 'fuRemindMain/', (params, call) => {
    const talk = talkFor(call, params);
    const { ecQuestionId, remindMainId, content = '' } = params;
    const reminder = underway(call, params);
    // A reminder is gone once sent, so sending the same id again ends here instead of reaching the
    // patient twice.
    if (remindMainId && String(reminder?.remindMainId) !== String(remindMainId)) {
      return { code: 1, msg: '该提醒已经发送' };
    }
    const items = reminder?.items ?? [];
    // Time may have passed since saving: a questionnaire set for a day that is now over is refused
    // here, before anything is written.
    for (const item of items) check(call, params, Number(item.relationType), item);
    if (!content && !items.length) return { code: 1, msg: '请输入提醒内容' };
    const words = [content, ...items.map((item) => wordsFor(call, item))].filter(Boolean);
    // With only articles or questionnaires of today there are no words, and no empty text answer
    // is added.
    if (words.length) addAnswer(call, talk, ecQuestionId, { content: words.join('\n\n'), imageList: [] });
    for (const item of items) attach(call, talk, ecQuestionId, item);
    // Comes after all entries are written, so a refusal further up leaves the reminder for another
    // try.
    if (reminder) reminders(call.world).splice(reminders(call.world).indexOf(reminder), 1);
    const text = `${call.account.name}医生给您发送了随访提醒`;
    tell(call, talk.patientUserId, 'patient', talk, ecQuestionId, text);
    return { code: 0 };
  }),
];
