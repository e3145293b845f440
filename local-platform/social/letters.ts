/*
 * Answers the requests about personal letters: the conversations of the viewer, the letters
 * exchanged with one friend, and sending. Everything is read through `own`, which picks the
 * viewer's letters out of the world's shared list by time. A conversation is not stored anywhere
 * but worked out from the letters through `friendIn`.
 */
import { type LetterGroup, LetterType } from '../../src/common-modules/social/letter';
import type { Id } from '../../src/core/http/server-reply';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { timeText } from '../framework/days';
import { type Call, Refusal, operation, pageOf } from '../framework/operation';
import { tellPages } from '../notifications';
import { accountOf } from '../people/accounts';
import { personInCircles } from '../people/rights';
import { type Letter, letters } from './records/letters';
import { answer } from './social-operation';

const friendIn = ({ account }: Call, { from, to }: Letter) => (from === account.userId ? to : from);

/**
 * The stored samples run conversation by conversation, a letter 7.8 hours old before one of 30, so
 * the order by time is made here. `filter` gives a new array that callers may reverse, but the
 * letters in it are the stored ones, so setting `isRead` lasts.
 */
const own = (call: Call) =>
  letters(call.world)
    .filter(({ from, to }) => [from, to].includes(call.account.userId))
    .sort((a, b) => a.time.getTime() - b.time.getTime());

export const letterOperations = [
  operation<PageRequest, { groupList: LetterGroup[] }>(
    'PUT',
    't',
    'personalLetter/groupPersonalLetter',
    (page, call) => {
      const latest = new Map<number, Letter>();
      // Going from the newest back, the first letter met for a friend is the latest, and the map
      // keeps that order. In the samples 2001 gets 1015, 2005, 1004, 1001.
      for (const letter of own(call).reverse()) {
        const friend = friendIn(call, letter);
        if (!latest.has(friend)) latest.set(friend, letter);
      }
      const groupList = pageOf([...latest], page).map(([friendId, { content, time }]): LetterGroup => {
        const { name, faceUrl, roleType } = accountOf(call.world, friendId);
        return {
          friendId,
          friendName: name,
          friendUrl: faceUrl,
          userType: roleType,
          content,
          createTime: timeText(time),
          unReadNum: own(call).filter(({ from, isRead }) => from === friendId && !isRead).length,
        };
      });
      return { groupList };
    },
  ),

  /** Whoever opens the letters has read them. */
  operation<{ friendUserId: Id }>('PUT', 't', 'personalLetter/list', ({ friendUserId }, call) => {
    const exchanged = own(call).filter((letter) => friendIn(call, letter) === Number(friendUserId));
    // Letters the viewer sent stay unread until the friend opens them.
    for (const letter of exchanged) if (letter.from === Number(friendUserId)) letter.isRead = true;
    return exchanged.map(({ id, from, content, time, letterType, circleId }) => ({
      id,
      sender: from,
      senderUrl: accountOf(call.world, from).faceUrl,
      content,
      createTime: timeText(time),
      letterType,
      circleId,
    }));
  }),

  answer('create', 'POST', 't', 'personalLetter/', ({ receiver, content }, call) => {
    const { world, account } = call;
    const { userId: to } = personInCircles(call, receiver);
    if (!content.trim()) throw new Refusal('内容不能为空');
    const letter = { from: account.userId, to, content, time: new Date(), isRead: false, letterType: LetterType.Text };
    letters(world).push({ ...letter, id: world.newId() });
    // Comes after the push, so a page that reloads on this finds the letter.
    tellPages(world, to, 'personalLetter:new');
    return { success: true };
  }),
];
