/*
 * Serves articles to readers: labels, lists, single articles, reading coupons and favourites. Two
 * stores in the world carry the state: the shared list of articles, and a record for each user of
 * favourites, purchases and coupons, which readerOf creates on first use. A paid article is cut to
 * its opening until its id is among the user's purchases, and updateUserItem puts it there in
 * exchange for a coupon.
 */
import type { InformationServer } from '../../src/common-modules/information/information.server';
import type { CollectionServer } from '../../src/common-modules/my-info/modules/favourite/collection.server';
import type { Id } from '../../src/core/http/server-reply';
import { escapeMarkup } from '../../src/shared/text/markup';
import { type Call, Refusal, answersFor, findOrRefuse, operation, pageOf, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Article, articleOf, articleRow, articles, authorOf } from './records';

const answer = answersFor<InformationServer>();

const labels = ['推荐', '慢病管理', '用药指导', '健康饮食', '心理健康', '运动康复'];

/** What everybody has kept and bought, by user id. */
const readers = worldPart(() => new Map<number, Reader>());

interface Reader {
  /** Ids of articles, the latest first. */
  favourites: number[];
  /**
   * Ids of paid articles unlocked with a coupon; canRead looks here.
   */
  bought: number[];
  coupons: number;
}

function readerOf({ world, account: { userId } }: Call): Reader {
  // A user seen for the first time starts with two coupons. The new record has to be stored, since
  // callers change the returned object in place.
  const reader = readers(world).get(userId) ?? { favourites: [], bought: [], coupons: 2 };
  readers(world).set(userId, reader);
  return reader;
}

const informationRow = (world: World, article: Article) => ({
  ...articleRow(article),
  labelId: article.labelId,
  type: article.type,
  author: authorOf(world, article).name,
  images: article.images.split(',')[0],
});

/**
 * A free article is decided without touching the reader's record.
 */
const canRead = (call: Call, { id, isPaid }: Article) => !isPaid || readerOf(call).bought.includes(id);

/** As it was typed: all of it, or what stands before the rest that is to be paid. */
export const readableText = (call: Call, article: Article): string | null =>
  canRead(call, article) ? article.content : (article.content ?? '').split('\n\n')[0];

/** Markup, with a picture below. */
function contentOf(call: Call, article: Article): string {
  const { images } = article;
  // Escaping comes before the tags are added, so a typed "<3.0" shows as text while the paragraphs
  // stay markup. A blank line parts paragraphs and a single break becomes a line break:
  // "a\n\nb\nc" gives two paragraphs, the second in two lines.
  const shown = escapeMarkup(readableText(call, article) ?? '').split('\n\n');
  const picture = images && `<img src="${images.split(',')[0]}" alt="">`;
  return shown.map((text) => `<p>${text.replaceAll('\n', '<br>')}</p>`).join('') + picture;
}

const known = ({ world }: Call, id: Id): Article => findOrRefuse(articles(world), { id }, '该文章已删除');

/** The articles of the homes, by their labels. */
export const informationOperations = [
  answer('labelList', 'POST', 'h', 'artLabel/list', () => ({
    list: labels.map((labelName, index) => ({ labelId: index + 1, labelName })),
  })),

  // Their page shows texts, so what stands elsewhere is left to the communities.
  answer('list', 'POST', 'h', 'artArticle/', ({ labelId, ...page }, { world }) => {
    const listed = articles(world).filter(
      (article) => !article.contentLink && (!labelId || article.labelId === Number(labelId)),
    );
    return pageOf(listed, page).map((article) => informationRow(world, article));
  }),

  answer('detail', 'POST', 'h', 'artArticle/', (params, call) => {
    const article = articleOf(call.world, required(params, 'artId'));
    if (!article) return null;
    // Added before the row is built, so the count includes this opening: 12840 becomes 12841. As a
    // set, it counts a user once.
    article.readers.add(call.account.userId);
    const { favourites, bought, coupons } = readerOf(call);
    return {
      detail: {
        ...informationRow(call.world, article),
        content: contentOf(call, article),
        isFreeArt: !article.isPaid,
        canRead: bought.includes(article.id),
        isCollect: favourites.includes(article.id),
      },
      verify: { isFree: false, usageCount: coupons },
    };
  }),

  answer('updateUserItem', 'POST', 'j', 'fnUserItem/', (params, call) => {
    const { id, isPaid } = known(call, required(params, 'artId'));
    const reader = readerOf(call);
    // Both refusals come before any change, so a free or already bought article costs no coupon.
    // With the starting two, a third purchase is refused.
    if (!isPaid || reader.bought.includes(id)) throw new Refusal('该文章无需使用阅读券');
    if (!reader.coupons) throw new Refusal('您没有可用的阅读券');
    reader.coupons--;
    reader.bought.push(id);
  }),

  answersFor<CollectionServer>()(
    'collectionList',
    'POST',
    'h',
    'collection/list',
    (page: { pageNum: number; pageSize: number }, call) => {
      // Favourites whose article has been deleted drop out before paging, so they leave no gaps in
      // a page.
      const kept = readerOf(call).favourites.flatMap((id) => articleOf(call.world, id) ?? []);
      return { list: pageOf(kept, page).map((article) => informationRow(call.world, article)) };
    },
  ),

  operation<{ artIds: Id }>('POST', 'h', 'collection/save', ({ artIds }, call) => {
    const { id } = known(call, artIds);
    const reader = readerOf(call);
    // Saving again moves the article to the front instead of doubling it: 9001 saved into [9003,
    // 9001] gives [9001, 9003].
    reader.favourites = [id, ...reader.favourites.filter((other) => other !== id)];
  }),

  operation<{ artIds: Id }>('DELETE', 'h', 'collection/delete', ({ artIds }, call) => {
    const reader = readerOf(call);
    // Compared as text because the id may arrive as a string. The article itself isn't looked up,
    // so a deleted one can be removed too.
    reader.favourites = reader.favourites.filter((id) => String(id) !== String(artIds));
  }),
];
