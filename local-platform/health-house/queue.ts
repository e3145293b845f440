/*
 * Answers the requests for the queues and machines, from the first look at the queue to the stored
 * examination. The places themselves live in places.ts, which calls, measures and moves on; the
 * handlers here check the caller, hand over and report. The usual path is preQueue, addQueue, a
 * typed code, getList and getExamItemDetail during the measuring, and finishExamAnon at the end.
 * Queue B costs a voucher. The way to give it back travels with the place, and leaveQueue uses it
 * only while nothing has been measured.
 */
import {
  type VtqExamItem,
  VtqQueueState,
  VtqQueueType,
  type VtqVoucherInfo,
} from '../../src/common-modules/quarnel-vtq/kiosk-queue';
import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { now, today } from '../framework/days';
import { line } from '../framework/lines';
import { type Call, Refusal, answersFor, callback } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { vipMembershipOf } from '../mall/memberships';
import { memberCardsOf, isOver } from '../mall/vouchers';
import { findAccount } from '../people/accounts';
import { HEALTH_HOUSE, examinations } from './examinations';
import { machinesOf } from './machines';
import {
  type QueuePlace,
  countAhead,
  joinQueue,
  leaveQueue,
  missTurns,
  openPlaceOf,
  queuePlaceOf,
  typeCode,
  typing,
} from './places';

const answer = answersFor<QuarnelVtqServerApis>();
const done = { code: 0 };

/** Members of the client firm queue under ids of the firm. */
const examUserIdOf = (userId: number) => 500_000 + userId;
/**
 * User 1001 queues as 501001 for the basic check and as 1001 for queue B. addQueue compares what
 * the app sends with this.
 */
const queuingId = (queueType: VtqQueueType, userId: number) =>
  queueType === VtqQueueType.ExaminationA ? examUserIdOf(userId) : userId;

/** The day on which somebody has used the voucher that a membership brings every day. */
const dailyVouchers = worldPart(() => new Map<number, string>());

/**
 * Vouchers are recognised by the name of the card, so it has to stay the same as in the mall.
 */
const boughtVouchers = (call: Call) =>
  memberCardsOf(call).filter((card) => card.name === '健康屋体验券' && !isOver(call, card));

/**
 * The free number is 1 or 0, and bought vouchers are counted apart, for members too.
 */
function vouchers(call: Call): VtqVoucherInfo {
  const isVipUser = !!vipMembershipOf(call);
  // The day of use is stored, not a flag, so the voucher is there again on the next day without
  // any reset.
  const isUsed = dailyVouchers(call.world).get(call.account.userId) === today(call.world);
  return {
    isVipUser,
    freeVoucherNumber: Number(isVipUser && !isUsed),
    noFreeVoucherNumber: boughtVouchers(call).length,
  };
}

/** Takes a voucher for queue B, and gives the way back. */
function useVoucher(call: Call): () => void {
  const { world, account } = call;
  // The free voucher goes first. A bought one is spent only by those who have no free one left
  // today.
  if (vouchers(call).freeVoucherNumber) {
    dailyVouchers(world).set(account.userId, today(world));
    // Forgetting the day makes the free voucher count again.
    return () => dailyVouchers(world).delete(account.userId);
  }
  const [card] = boughtVouchers(call);
  // Thrown before anything is marked, so a refused attempt costs nothing.
  if (!card) throw new Refusal('您没有可用的体验券，请先购买');
  card.isExchanged = true;
  return () => (card.isExchanged = false);
}

/** How many somebody finds who comes now. Before the machines of the basic check there is always one. */
const countWaiting = (world: World, queueType: VtqQueueType) =>
  countAhead(world, queueType) || Number(queueType === VtqQueueType.ExaminationA);

function infoOf(world: World, place: QueuePlace) {
  const { examQueueId, orderNumber, accessCode, queueType } = place;
  const isOver = place.state === VtqQueueState.NotQueued;
  // A place that is over gets the number a newcomer would find. One still in line gets its index
  // in the queue, so 0 means that nobody is before it.
  const waitingNumber = isOver ? countWaiting(world, queueType) : countAhead(world, queueType, place);
  return { examQueueId, orderNumber, accessCode, waitingNumber };
}

/** The caller's place, which has to be open. */
function openPlace(call: Call, queueType: VtqQueueType): QueuePlace {
  // A place that was left stays in the list as NotQueued. openPlaceOf treats it as none, so
  // quitting or finishing twice is refused.
  const place = openPlaceOf(call.world, queueType, call.account);
  if (!place) throw new Refusal('您已不在队伍中，请重新排队');
  return place;
}

const open = { switchFlag: true, businessTimeFlag: true, beginTime: '08:00', endTime: '22:00' };

/**
 * The home page, the queues and the machines. The queue moves by itself: whoever is called types the code after a moment,
 * and the machines measure one after the other.
 */
export const queueOperations = [
  answer('homePageList', 'POST', 'r', 'advertisement/homePageList', () => [
    { title: '健康小屋每天8:00至22:00开放' },
    { title: '会员每天可免费测一次骨密度' },
    { title: '测血压前请先坐着休息五分钟' },
  ]),

  answer('vtqExaminationSwitchDetail', 'POST', 'r', 'vtqExaminationSwitch/detail', () => ({
    code: 1,
    detail: { '01': open, '02': open },
  })),

  answer('authorize', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/authorize', ({ phone }, { world, account }) => {
    // The flag speaks of the owner of the phone number that was sent, while examUserId below is
    // that of the caller. An unknown number gives false.
    const owner = findAccount(world, (other) => other.phone === phone);
    return {
      ...done,
      // The assistants work for the platform itself.
      quarnelUserFlag: !!owner && owner.roleType !== UserRoleType.Assistant,
      waitingNumber: countWaiting(world, VtqQueueType.ExaminationA),
      examUserId: examUserIdOf(account.userId),
    };
  }),

  answer('preQueue', 'POST', 'r', 'vtqQueue/preQueue', ({ queueType }, call) => ({
    ...done,
    ...vouchers(call),
    waitingNumber: countWaiting(call.world, queueType),
  })),

  answer<'addQueue', { queueType: VtqQueueType; userId: Id }>(
    'addQueue',
    'POST',
    'r',
    'vtqQueue/addQueue',
    ({ queueType, userId: sent }, call) => {
      const { world, account } = call;
      const { userId } = account;
      // An id that is missing or no number becomes NaN, which equals nothing and is refused as
      // well.
      if (Number(sent) !== queuingId(queueType, userId)) throw new Refusal('账号信息有误，请重新进入');
      const present = openPlaceOf(world, queueType, account);
      // Whoever is in the queue already gets the present place back. This has to come before the
      // voucher is taken, or a repeated request would cost a second one.
      if (present) return { ...done, ...infoOf(world, present) };
      // May refuse, and nobody has been added to the queue by then. Queue A costs nothing, so it
      // has no refund.
      const refund = queueType === VtqQueueType.ExaminationB ? useVoucher(call) : undefined;
      // countWaiting reports one person before an empty queue A. To make that true, somebody
      // without an account joins first: 1 > 0 adds them, and the caller then has one ahead. In
      // queue B both counts are equal and nobody is added.
      if (countWaiting(world, queueType) > countAhead(world, queueType)) joinQueue(world, queueType);
      // Joining moves the queue on at once. In an empty queue B the caller is called immediately,
      // and this reply already carries the access code.
      return { ...done, ...infoOf(world, joinQueue(world, queueType, userId, refund)) };
    },
  ),

  answer('myQueueInfo', 'POST', 'r', 'vtqQueue/myQueueInfo', ({ queueType }, { world, account }) => {
    // Looks for the last place even if it is over, so that the app learns of a missed turn from
    // the state. Without any place the answer is undefined.
    const place = queuePlaceOf(world, queueType, account);
    return place && { ...infoOf(world, place), state: place.state };
  }),

  answer<'quitQueue', { queueType: VtqQueueType }>('quitQueue', 'POST', 'r', 'vtqQueue/quitQueue', (params, call) => {
    // Brings the voucher back if no machine has measured yet, and calls the next one.
    leaveQueue(call.world, openPlace(call, params.queueType));
    return done;
  }),

  answer<'getList', { queueType: VtqQueueType }>(
    'getList',
    'POST',
    'r',
    'vtqExaminationItem/getList',
    ({ queueType }, { world, account }) => {
      const place = queuePlaceOf(world, queueType, account);
      return machinesOf(queueType).map(({ id, name }, index): VtqExamItem => {
        const count = place?.measured.length ?? 0;
        // Machines measure in the order of the list, so the number of measured items is also the
        // index of the one at work. With two items done, indexes 0 and 1 are saved and index 2 is
        // checked. Once all are done, none is.
        const checked = place?.state === VtqQueueState.Measuring && index === count;
        return { vtqExaminationItemId: id, vtqExaminationItemName: name, saveBeforeFlag: index < count, checked };
      });
    },
  ),

  answer<'getExamItemDetail', { queueType: VtqQueueType; vtqExaminationItemId: Id }>(
    'getExamItemDetail',
    'POST',
    'r',
    'vtqPhysicalExaminationMainDetail/getExamItemDetail',
    ({ queueType, vtqExaminationItemId }, { world, account }) => {
      // The list stays empty until the machine in question has measured.
      const measured = queuePlaceOf(world, queueType, account)?.measured ?? [];
      const item = measured.find((other) => other.vtqExaminationItemId === Number(vtqExaminationItemId));
      return { list: item?.detailList ?? [] };
    },
  ),

  answer('finishExamAnon', 'POST', 'r', 'vtqPhysicalExaminationMain/finishExamAnon', ({ queueType }, call) => {
    const { world } = call;
    const place = openPlace(call, queueType);
    // One item is enough, so somebody may finish before all machines are done.
    if (!place.measured.length) throw new Refusal('请至少完成1项检测');
    // The user id is certain to be there, since openPlace has found the place by that of the
    // caller.
    const examination = {
      vtqPhysicalExaminationMainId: world.newId(),
      vtqPhysicalExaminationMainTime: now(),
      org: HEALTH_HOUSE,
      userId: place.userId!,
      queueType,
      list: place.measured,
    };
    // Put in front, as the examinations are read newest first. The examination shares its list
    // with the place, and leaving the queue next keeps it from growing: a machine still at work
    // sees the changed state and adds nothing. With items measured, leaving gives no voucher back.
    examinations(world).unshift(examination);
    leaveQueue(world, place);
    return { ...done, vtqPhysicalExaminationMainId: examination.vtqPhysicalExaminationMainId };
  }),

  // The place was over with the examination.
  answer('updateQueueClose', 'POST', 'r', 'vtqQueue/updateQueueClose', () => done),

  /** The machine itself reports a code that was typed. */
  callback<{ accessCode: string }>(
    'POST',
    'r',
    'vtqPhysicalExaminationMain/startExamAnon',
    ({ accessCode }, { world }) => {
      // The code has to belong to a place that is being called right now. One already typed,
      // missed or given up no longer matches.
      if (!typeCode(world, accessCode)) throw new Refusal('使用码错误或已过期');
      return done;
    },
  ),

  /** From now on the machines wait for whoever types the codes. */
  callback('POST', 'r', 'vtqQueue/attendMachines', (_params, { world }) => void (typing(world).isByHand = true)),

  /** Whoever is called has not come in time. */
  callback('POST', 'r', 'vtqQueue/missTurns', (_params, { world }) => missTurns(world)),

  /** Says which queue has changed. What has, the app asks for. */
  line('u', '', {}),
];
