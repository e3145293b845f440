import type { JPushServerApis } from '../src/app/notifications/j-push.server';
import { type MessageReminder, ReadState } from '../src/common-modules/message/message';
import type { EventTopic } from '../src/core/events/app-events';
import type { Id } from '../src/core/http/server-reply';
import type { PageRequest } from '../src/shared/lists/paged-list';
import { escapeMarkup } from '../src/shared/text/markup';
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

const question = (type: string, conversationId: number, questionId: number): Extras => {
  return { jpushType: '1', type, expertCircleId: '501', item: JSON.stringify({ conversationId, questionId }) };
};
const joined = { jpushType: '11', circleId: '512' };

/** Newest first, by person. Whoever reads them finds what they are about. */
const samples: Record<number, [days: number, text: string, extras: Extras][]> = {
  1001: [
    [1, '林若溪医生邀请您转入“移植随访圈”', { jpushType: '12', changeCircleRecordId: '701' }],
    [3, '林若溪医生提醒您：复查前三天清淡饮食，抽血当天请空腹。', { jpushType: '3' }],
    [6, '您上传的报告单已识别成功', { jpushType: '8' }],
    [12, '林若溪医生回复了您在“肾友之家”的提问', question('patient', 31, 34)],
  ],
  2001: [
    [0, '周建国申请加入“糖肾同行”', { jpushType: '15', applyCircleId: '601' }],
    [1, '欧阳慧敏在“肾友之家”向您提问', question('doctor', 141, 142)],
    [1, '陈思远医生邀请您参加秦志远患者的多学科会诊', { jpushType: '6', patientInfoId: '903' }],
    [2, '陈思远医生邀请您参加欧阳慧敏患者的多学科会诊', { jpushType: '6', patientInfoId: '901' }],
    [
      4,
      '陈思远医生邀请您加入肾移植多学科会诊工作组',
      { jpushType: '5', mdtGroupId: '801', inviteType: '0', mdtGroupName: '肾移植', doctorName: '陈思远' },
    ],
    [
      5,
      '陈思远医生邀请您成为“心脏健康管理”的嘉宾医生',
      { jpushType: '10', circleId: '503', expertCircleId: '503', circleDoctorRoleId: '3' },
    ],
    [8, '平台将于本周日凌晨1:00至3:00维护，期间暂停服务。', { jpushType: '3' }],
    [9, '陈丽已加入“江州肾脏病患者联盟”', joined],
    [11, '杨艳已加入“江州肾脏病患者联盟”', joined],
    [14, '黄明已加入“江州肾脏病患者联盟”', joined],
    [15, '黄霞已加入“江州肾脏病患者联盟”', joined],
    [19, '吴玲已加入“江州肾脏病患者联盟”', joined],
  ],
};

const messages = worldPart((): Message[] =>
  Object.entries(samples).flatMap(([userId, list]) =>
    list.map(([days, text, extras], index) => ({
      id: Number(userId) * 100 + index,
      userId: Number(userId),
      time: `${daysAgo(days)} 08:${59 - index}:00`,
      text,
      extras,
      isRead: days > 5,
      isDelivered: true,
    })),
  ),
);

/** Of the pages on which news stand or are counted, and which may be open. */
const topicsOfNews: EventTopic[] = ['my-info-home:update', 'groupList:update', 'conversation:update'];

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
  topicsOfNews.forEach((topic) => tellPages(world, userId, topic));
}

/**
 * Has the pages look again that a user has open and that listen to this topic. The phone shows nothing, and nothing stands
 * in the inbox.
 */
export function tellPages(world: World, userId: Id, topic: EventTopic) {
  phonesOf(world, userId).forEach((phone) => phone.send({ extras: { topic } }));
}

/** For a user who has opened what these messages are about. */
export function markRead(world: World, userId: number, isMeant: (extras: Extras) => boolean) {
  const read = messages(world).filter((message) => message.userId === userId && isMeant(message.extras));
  for (const message of read) message.isRead = true;
}

/** The inbox has kinds of its own, and none for news of social circles: 16 is news that leads nowhere. */
const kinds: Record<string, number> = { 4: 16, 5: 6, 6: 7, 8: 9, 9: 10, 10: 11, 11: 4, 13: 8, 14: 8, 16: 17 };

function inboxRow({ id, time, text, extras, isRead }: Message): MessageReminder {
  const { jpushType, item, circleId, expertCircleId, mdtGroupId, ...more } = extras;
  return {
    ...more,
    ...(item && { conversationId: JSON.parse(item).conversationId }),
    circleId: circleId ?? expertCircleId,
    groupid: mdtGroupId,
    messageReminderId: id,
    questionType: kinds[jpushType] ?? Number(jpushType),
    read: isRead ? ReadState.Read : ReadState.Unread,
    createTime: time,
    // The inbox shows markup, and people have typed the names and reminders in it.
    content: escapeMarkup(text),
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
      if (missed.length) topicsOfNews.forEach((topic) => send({ extras: { topic } }));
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
