import type { Id } from '../../src/core/http/server-reply';
import { daysAgo } from '../framework/days';
import { type World, worldPart } from '../framework/world';
import { type Community, isDoctorOf } from '../group/records/communities';
import { accountOf } from '../people/accounts';
import { sampleArticles } from './samples';

export interface Reward {
  userId: number;
  cents: number;
}

export interface Article {
  id: number;
  /** Of the homes' labels. */
  labelId: number;
  title: string;
  /** Missing for what an office of the platform has written. */
  authorId?: number;
  office?: string;
  /** "广告" or "官方通知"; anything else is an ordinary article. */
  type: string;
  createTime: string;
  /** Addresses, joined by ",". */
  images: string;
  content: string | null;
  /** Where the article stands, when it is not here. */
  contentLink: string | null;
  /** The communities that show it, joined by ","; without any, all those of its author do. */
  expertCircleIdString: string | null;
  /** Before anybody of this world opened it. */
  earlierReaders: number;
  readers: Set<number>;
  /** The latest last. */
  rewards: Reward[];
  /** The whole of it costs a reading coupon. */
  isPaid?: boolean;
}

/** Every article there is, newest first: homes, communities, searches and the authors' own lists all read it. */
export const articles = worldPart((): Article[] =>
  sampleArticles.map(({ label, author, pictures, circles, rewards = [], ...sample }, index) => ({
    id: 9001 + index,
    labelId: label,
    title: sample.title,
    ...(typeof author === 'number' ? { authorId: author } : { office: author }),
    type: sample.type ?? '',
    createTime: `${daysAgo(1 + 3 * index)} 10:00:00`,
    images: pictures.map((picture) => `/api/i/articles/${picture}.svg`).join(),
    content: sample.content,
    contentLink: null,
    expertCircleIdString: circles ?? null,
    earlierReaders: sample.readNumber,
    readers: new Set(),
    rewards: [...rewards],
    isPaid: sample.isPaid,
  })),
);

export const articleOf = (world: World, id: Id | undefined): Article | undefined =>
  articles(world).find((article) => String(article.id) === String(id));

export const authorOf = (world: World, { authorId, office }: Article) =>
  authorId ? accountOf(world, authorId) : { name: office, faceUrl: '' };

const isShownIn = ({ expertCircleId }: Community, { expertCircleIdString }: Article) =>
  !expertCircleIdString || expertCircleIdString.split(',').includes(String(expertCircleId));

/** What the doctors of a community show there. */
export const articlesIn = (world: World, community: Community): Article[] =>
  articles(world).filter(
    (article) => !!article.authorId && isDoctorOf(community, article.authorId) && isShownIn(community, article),
  );

export const articlesBy = (world: World, authorId: number): Article[] =>
  articles(world).filter((article) => article.authorId === authorId);

/** An article in a list. */
export const articleRow = ({ id, title, images, createTime, contentLink, earlierReaders, readers }: Article) => ({
  id,
  title,
  images,
  createTime,
  contentLink,
  readNumber: earlierReaders + readers.size,
});
