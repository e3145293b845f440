import type { JPushServerApis, PushBinding } from '../src/app/notifications/j-push.server';
import type { Id } from '../src/core/http/server-reply';
import { line, linesTo } from './framework/lines';
import { Refusal, operation } from './framework/operation';
import { type World, worldPart } from './framework/world';

/** What `PushExtras` names, and whatever else the dialog of that type shows. */
type Extras = { jpushType: string } & Record<string, string>;

interface Notice {
  alias: string;
  text: string;
  extras: Extras;
}

/** What came while nobody had the receiver's phone on. */
const waiting = worldPart((): Notice[] => []);

const aliasOf = (userId: Id) => `doctor${userId}`;

/**
 * Sends a notification to a user's phone, or keeps it until that user next holds one. `extras` says what opens when the
 * user taps it:
 *
 *     notify(world, doctorId, { jpushType: '15', applyCircleId: String(id) }, `${account.name}申请加入“${name}”`);
 */
export function notify(world: World, userId: Id, extras: Extras, text: string) {
  const notice = { alias: aliasOf(userId), text, extras };
  const phones = linesTo(world, 'h', 'phone').filter(({ query }) => query === notice.alias);
  phones.forEach((phone) => phone.send(notice));
  if (!phones.length) waiting(world).push(notice);
}

export const notificationOperations = [
  operation<PushBinding, JPushServerApis['bindJpush']>('PUT', 'h', 'jpush', ({ userId, alias }, { account }) => {
    if (String(userId) !== String(account.userId) || alias !== aliasOf(userId)) throw new Refusal('');
  }),

  /** The phone listens under its user's alias. */
  line('h', 'phone', {
    opened: (phone) => {
      const all = waiting(phone.world);
      const own = all.filter(({ alias }) => alias === phone.query);
      own.forEach((notice) => {
        all.splice(all.indexOf(notice), 1);
        phone.send(notice);
      });
    },
  }),
];
