/*
 * Takes money rewards for articles and shows who gave them. An order goes through sell, and the
 * callback handed to it records the gift on the article and credits the author. The lists are
 * worked out from those records on each request, so no separate totals need keeping.
 */
import { OrderType } from '../../src/core/payment/payment';
import type { RewardServer, RewardingUser } from '../../src/shared/rewards/reward.server';
import type { Id } from '../../src/core/http/server-reply';
import { Refusal, answersFor, findOrRefuse, pageOf } from '../framework/operation';
import type { World } from '../framework/world';
import { sell } from '../group/sell';
import { REWARD_SHARE, earn } from '../money';
import { accountOf } from '../people/accounts';
import { type Article, articleOf, articles, authorOf } from './records';

const answer = answersFor<RewardServer>();

const rewarded = (world: World, id: Id): Article => findOrRefuse(articles(world), { id }, '该文章已删除');

/** Everybody once, with all that they have given; whoever gave last comes first. */
function rewardingUsers(world: World, { rewards }: Article): RewardingUser[] {
  // Reversed on a copy, because the stored order must stay latest last. The map keeps the order of
  // first insertion: after 1002 gives 500, 1007 gives 1000 and 1002 gives 300, 1002 comes first
  // with 800 cents, sent as 8.
  const sums = new Map<number, number>();
  for (const { userId, cents } of [...rewards].reverse()) sums.set(userId, (sums.get(userId) ?? 0) + cents);
  return [...sums].map(([userId, cents]) => {
    const { name, faceUrl } = accountOf(world, userId);
    return { name, faceUrl, money: cents / 100 };
  });
}

/** What readers give to the authors. */
export const rewardOperations = [
  answer('articleRewardUserList', 'POST', 'h', 'articleReward/', ({ articleId }, { world }) => {
    const article = articleOf(world, articleId);
    if (!article) return null;
    const list = rewardingUsers(world, article);
    return { totalUserNumber: list.length, list };
  }),

  answer('articleRewardUserDetail', 'POST', 'h', 'articleReward/', ({ articleId, ...page }, { world }) => ({
    list: pageOf(rewardingUsers(world, rewarded(world, articleId)), page),
  })),

  answer('getDoctorByArticle', 'POST', 'h', 'article/', ({ articleId }, { world }) => {
    const { name, faceUrl } = authorOf(world, rewarded(world, articleId));
    return { name, faceUrl };
  }),

  answer('createOrder', 'POST', 'h', 'articleReward/', ({ articleId, money }, call) => {
    const { world, account } = call;
    const article = rewarded(world, articleId);
    // Whole cents avoid fractions: 0.29 times 100 falls just below 29 and is rounded to it.
    const cents = Math.round(Number(money) * 100);
    // Written as a negation so that an amount that is no number is refused as well.
    if (!(cents >= 1 && cents <= 1_000_000)) throw new Refusal('赞赏金额应为0.01至10000元');
    const { orderId, orderNo } = sell(call, OrderType.Reward, '文章赞赏', cents / 100, () => {
      article.rewards.push({ userId: account.userId, cents });
      // An office's article has no authorId, so the reward is recorded but nobody earns from it.
      if (article.authorId) earn(call, article.authorId, cents, { subject: '文章赞赏', share: REWARD_SHARE });
    });
    return { orderId: orderId!, orderNo: orderNo! };
  }),
];
