/*
 * Lets doctors publish, change, delete and list their own articles, and joins these operations
 * with those for readers and rewards. New and changed articles both pass through written, which
 * checks the body and returns just the fields an author may set. Changes and deletions find the
 * article through ownArticle, so they reach only what the user wrote. All of it works on the
 * world's one shared list, whose order is newest first.
 */
import type { ArticleBody, ArticleServer } from '../../src/common-modules/article/article.server';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { now } from '../framework/days';
import { type Call, Refusal, WholeReply, answersFor, required } from '../framework/operation';
import { communitiesLedBy, communityOf } from '../group/records/communities';
import { informationOperations, readableText } from './information';
import { type Article, articleOf, articleRow, articles, articlesBy, articlesIn } from './records';
import { rewardOperations } from './rewards';

const answer = answersFor<ArticleServer>();

const mostPictures = 9;

/** What an author sends, as it is kept: either a text or a link. */
function written({ world, account }: Call, body: ArticleBody) {
  const { title, content, contentLink, images = '', expertCircleIdString } = body;
  if (account.roleType === UserRoleType.Patient) throw new Refusal('只有医生可以发表文章');
  if (!title?.trim()) throw new Refusal('请输入标题');
  // Refuses when both are empty and when both are filled, since the two sides are then equal.
  // Blanks alone count as empty.
  if (!content?.trim() === !contentLink?.trim()) throw new Refusal('请输入文章内容或者超链接');
  // No pictures still splits into one empty piece, which passes; a tenth address is refused.
  if (images.split(',').length > mostPictures) throw new Refusal(`最多${mostPictures}张图片`);
  const own = communitiesLedBy(world, account.userId).map(({ expertCircleId }) => String(expertCircleId));
  const chosen = expertCircleIdString ? expertCircleIdString.split(',') : [];
  // A single community that the doctor doesn't lead refuses the whole article.
  if (chosen.some((id) => !own.includes(id))) throw new Refusal('您不是该智慧社区的医生');
  // No choice is kept as null, which articlesIn takes as every community of the author.
  return {
    title,
    images,
    content: content ?? null,
    contentLink: contentLink ?? null,
    expertCircleIdString: chosen.join() || null,
  };
}

/**
 * Another author's article gives undefined, just like one that doesn't exist.
 */
const ownArticle = ({ world, account }: Call, id: Id | undefined): Article | undefined =>
  articlesBy(world, account.userId).find((article) => String(article.id) === String(id));

export const articleOperations = [
  ...informationOperations,
  ...rewardOperations,

  // The reminders offer them, too.
  answer('myArticleList', 'PUT', 'h', 'article/', ({ expertCircleId }, { world, account }) => {
    const listed = expertCircleId ? articlesIn(world, communityOf(world, expertCircleId)) : articles(world);
    return listed.filter(({ authorId }) => authorId === account.userId).map(articleRow);
  }),

  answer('articleDetail', 'PUT', 'h', 'article/detail', (params, call) => {
    const { world, account } = call;
    const article = articleOf(world, required(params, 'articleId'));
    if (!article) return null;
    // Authors opening their own article here don't raise its count.
    if (article.authorId !== account.userId) article.readers.add(account.userId);
    const { expertCircleIdString } = article;
    return { ...articleRow(article), content: readableText(call, article), expertCircleIdString };
  }),

  answer('article', 'PUT', 'h', 'article', (body, call) => {
    // Goes to the front to keep the list newest first. The checks in written run before the
    // insertion, so a refused body leaves the list as it was. Without isPaid, the article is free
    // to read.
    articles(call.world).unshift({
      ...written(call, body),
      id: call.world.newId(),
      // Whoever looks after the homes may move it to another label.
      labelId: 1,
      type: '',
      authorId: call.account.userId,
      createTime: now(),
      earlierReaders: 0,
      readers: new Set(),
      rewards: [],
    });
    return new WholeReply({ msg: '请求成功' });
  }),

  answer('updateArticle', 'PUT', 'h', 'article/', (body, call) => {
    const article = ownArticle(call, required(body, 'id'));
    if (!article) return { code: 1, msg: '该文章已删除' };
    // Overwrites the fields in place: id, date, readers, rewards and position in the list stay.
    Object.assign(article, written(call, body));
    return { code: 0 };
  }),

  answer('deleteArticle', 'POST', 'h', 'article/delete', (params, call) => {
    const article = ownArticle(call, required(params, 'articleIds'));
    if (!article) return { success: false, msg: '该文章已删除' };
    const all = articles(call.world);
    // The lookup hands out the same object that the list holds, so indexOf finds it by identity.
    all.splice(all.indexOf(article), 1);
    return { success: true };
  }),
];
