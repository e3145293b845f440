import type { JPushServerApis } from '../src/app/notifications/j-push.server';
import type { Id } from '../src/core/http/server-reply';
import type { PageRequest } from '../src/shared/lists/paged-list';
import { daysAgo, now } from './framework/days';
import { line, linesTo } from './framework/lines';
import { Refusal, answersFor, findOrRefuse, operation, pageOf } from './framework/operation';
import { type World, worldPart } from './framework/world';

const answer = answersFor<JPushServerApis>();

/** What `PushExtras` names, and whatever else the dialog of that type shows. */
type Extras = { jpushType: string } & Record<string, string>;

/** Everything a user was told: it stands in the inbox, and reaches the phone once. */
interface Message {
  id: number;
  userId: number;
  time: string;
  text: string;
  extras: Extras;
  isRead: boolean;
  isDelivered: boolean;
}

const messages = worldPart((): Message[] => {
  const samples: [userId: number, days: number, text: string, extras: Extras][] = [
    [2001, 0, '周建国申请加入智慧社区“肾友之家”', { jpushType: '15', applyCircleId: '601' }],
    [2001, 2, '陈思远医生邀请您参加多学科会诊', { jpushType: '7', patientInfoId: '901' }],
    [1001, 1, '林若溪医生邀请您转入智慧社区“移植随访圈”', { jpushType: '12', changeCircleRecordId: '701' }],
    [1001, 6, '您上传的报告单已识别成功', { jpushType: '8' }],
  ];
  return samples.map(([userId, days, text, extras], index) => {
    const time = `${daysAgo(days)} 08:${20 + index}:00`;
    return { id: 80_001 + index, userId, time, text, extras, isRead: days > 5, isDelivered: true };
  });
});

const aliasOf = (userId: Id) => `doctor${userId}`;
const phonesOf = (world: World, userId: Id) =>
  linesTo(world, 'h', 'phone').filter(({ query }) => query === aliasOf(userId));

/**
 * Tells a user something: on the phone, or as soon as that user next holds one, and in the inbox. `extras` says what
 * opens with a tap:
 *
 *     notify(world, doctorId, { jpushType: '15', applyCircleId: String(id) }, `${account.name}申请加入“${name}”`);
 */
export function notify(world: World, userId: Id, extras: Extras, text: string) {
  const phones = phonesOf(world, userId);
  const isDelivered = phones.length > 0;
  const message = { id: world.newId(), userId: Number(userId), time: now(), text, extras, isRead: false, isDelivered };
  messages(world).unshift(message);
  phones.forEach((phone) => phone.send({ text, extras }));
}

/** The inbox has kinds of its own. */
const kinds: Record<string, number> = { 5: 6, 6: 7, 8: 9, 9: 10, 10: 11, 11: 4, 13: 8, 14: 8, 16: 17 };

function inboxRow({ id, time, text, extras, isRead }: Message) {
  const { jpushType, item, circleId, expertCircleId, mdtGroupId, ...more } = extras;
  return {
    ...more,
    ...(item && { conversationId: JSON.parse(item).conversationId }),
    circleId: circleId ?? expertCircleId,
    groupid: mdtGroupId,
    messageReminderId: id,
    questionType: kinds[jpushType] ?? Number(jpushType),
    read: isRead ? 1 : 2,
    createTime: time,
    content: text,
  };
}

export const notificationOperations = [
  answer('bindJpush', 'PUT', 'h', 'jpush', ({ userId, alias }, { account }) => {
    if (String(userId) !== String(account.userId) || alias !== aliasOf(userId)) throw new Refusal('');
  }),

  /** The phone listens under its user's alias. */
  line('h', 'phone', {
    opened: ({ world, query, send }) => {
      const missed = messages(world).filter(({ userId, isDelivered }) => !isDelivered && aliasOf(userId) === query);
      missed.reverse().forEach((message) => {
        message.isDelivered = true;
        send({ text: message.text, extras: message.extras });
      });
    },
  }),

  operation<PageRequest & { noRead?: boolean }>(
    'POST',
    'h',
    'messageReminder/getMessageReminder',
    ({ noRead, ...page }, { world, account }) => {
      const found = messages(world).filter(({ userId, isRead }) => userId === account.userId && !(noRead && isRead));
      return { total: found.length, resultList: found.length ? pageOf(found, page).map(inboxRow) : null };
    },
  ),

  /** Without an id, all of them. */
  operation<{ id?: Id }>('POST', 'h', 'messageReminder/updateMessageRead', ({ id }, { world, account }) => {
    const own = messages(world).filter(({ userId }) => userId === account.userId);
    for (const message of id ? [findOrRefuse(own, { id }, '该消息不存在')] : own) message.isRead = true;
  }),
];
