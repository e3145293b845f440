/*
 * Answers the app's requests about points: balance, daily sign-in, history, gifts and exchanges.
 * Balances are not stored but summed from the entries in the points records, so an exchange has to
 * add a negative entry as well as lower the stock and keep a record.
 */
import type { GiftExchangeRecord } from '../../src/common-modules/points/points';
import type { PointsServerApis } from '../../src/common-modules/points/points.server';
import { daysAgo, now } from '../framework/days';
import { Refusal, WholeReply, answersFor, findOrRefuse, pageOf } from '../framework/operation';
import { worldPart } from '../framework/world';
import { gifts } from './gifts';
import { addPoints, pointsFlowOf, pointsOf, signIn, signInsOf } from './points-records';
import { receivingAddress, receivingAddressOperations } from './receiving-addresses';

const answer = answersFor<PointsServerApis>();

/** Gifts that were asked for, oldest first. Those without a state are still to be sent. */
const exchanges = worldPart((world): (GiftExchangeRecord & { userId: number })[] => {
  // Taken by position, so the first and last gifts must stay what the names say; the points
  // records hold matching entries of 60 and 80 points.
  const [pillbox, masks] = [gifts(world)[0], gifts(world).at(-1)!];
  const own = { userId: 1001, num: 1 };
  return [
    { ...own, ...pillbox, time: `${daysAgo(40)} 20:31:00`, state: 1, expressNo: 'YS3301478829015' },
    { ...own, ...masks, time: `${daysAgo(35)} 11:12:00`, state: 2, expressNo: 'YS3301478902217' },
  ];
});

/** Points, and the gifts that they are changed for. */
export const pointsOperations = [
  answer('myPointsInfo', 'POST', 's', 'pointsUser/app/myPoints', (_params, { world, account }) => {
    const { isToday, days } = signInsOf(world, account.userId);
    return { userPoints: pointsOf(world, account.userId), signContinueCount: days, signInTodayFlag: isToday };
  }),

  answer('signIn', 'POST', 's', 'signIn', (_params, { world, account }) => {
    // signIn does not look whether today is taken, so without this check a second call would add
    // points again.
    if (signInsOf(world, account.userId).isToday) {
      return new WholeReply({ msg: '您今天已经签到过了', data: { code: 1 } });
    }
    const msg = signIn(world, account.userId);
    return { code: 0, msg, points: pointsOf(world, account.userId) };
  }),

  answer('pointsFlow', 'POST', 's', 'pointsFlowRecord/app/', (page, { world, account }) =>
    pageOf(pointsFlowOf(world, account.userId), page),
  ),

  answer('giftList', 'POST', 's', 'pointsGift/app/', (page, { world }) =>
    pageOf(gifts(world), page).map(({ giftDetail: _text, ...gift }) => gift),
  ),

  answer('giftDetail', 'POST', 's', 'pointsGift/app/', ({ giftId }, { world }) =>
    findOrRefuse(gifts(world), { giftId }, '该礼品已下架'),
  ),

  answer('confirmGiftOrder', 'POST', 's', 'pointsFlowRecord/app/', ({ giftId, giftNum, addressId }, call) => {
    const { world, account } = call;
    const gift = findOrRefuse(gifts(world), { giftId }, '该礼品已下架');
    const points = gift.giftPoints * giftNum;
    // Called for its refusal alone: an address that is not the caller's own stops the order before
    // anything changes.
    receivingAddress(call, addressId);
    if (!Number.isInteger(giftNum) || giftNum < 1) throw new Refusal('兑换数量不正确');
    if (giftNum > gift.stock) return { code: -1, msg: '库存不足' };
    // User 1001 starts with 430 points: seven pillboxes at 60 cost 420 and pass, eight cost 480
    // and do not.
    if (points > pointsOf(world, account.userId)) return { code: -1, msg: '您的积分不足' };
    // Changes start only after the last check, so a refused order leaves stock and points as they
    // were.
    gift.stock -= giftNum;
    addPoints(world, account.userId, -points, `兑换礼品：${gift.giftName}`);
    // The spread copies the gift, so later changes of stock do not reach the record. Without a
    // state it counts as unfinished.
    exchanges(world).push({ ...gift, userId: account.userId, num: giftNum, time: now() });
    return { code: 0 };
  }),

  answer(
    'exchangeList',
    'POST',
    's',
    'pointsExchangeGiftRecord/exchangeGiftRecordList',
    (query, { world, account }) => {
      // A missing state becomes false and matches any query whose finished is not '1'.
      const own = exchanges(world).filter(
        ({ userId, state }) => userId === account.userId && !!state === (query.finished === '1'),
      );
      // Reversing in place is harmless to the stored order, as filter has made a new array. It
      // comes before paging, so the first page holds the newest.
      const newestFirst = own.reverse().map(({ giftPic, giftName, giftPoints, num, time, state, expressNo }) => {
        return { giftPic, giftName, giftPoints, num, time, state, expressNo };
      });
      return pageOf(newestFirst, query);
    },
  ),

  ...receivingAddressOperations,
];
