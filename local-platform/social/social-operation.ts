import type { ServerReply } from '../../src/core/http/server-reply';
import type { SocialServer } from '../../src/common-modules/social/social.server';
import { type Operation, WholeReply, answersFor } from '../framework/operation';

/** The answers of `SocialServer`'s methods. One that changes the reply before it hands it on needs `operation`. */
export const answer = answersFor<SocialServer>();

/** The social server says in words of its own that it has done what was asked, and the app reads them. */
export function inOwnWords(item: Operation): Operation {
  return {
    ...item,
    handle: (params, call) => {
      const data = item.handle(params, call);
      const reply: Partial<ServerReply> = { msg: '请求成功', data };
      return data instanceof WholeReply ? data : new WholeReply(reply);
    },
  };
}
