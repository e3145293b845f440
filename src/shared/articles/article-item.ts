import type { Id } from '@core/http/server-reply';

/** An article in a list. */
export interface ArticleItem {
  id: Id;
  title: string;
  /** Addresses, joined by ",". */
  images?: string | null;
  /** The first of them; whoever loads a list sets it by `withCover`. */
  image?: string;
  createTime?: number | string;
  readNumber?: number;
  /** Where the article stands when it is no text of the platform's own. */
  contentLink?: string | null;
  content?: string | null;
  /** The communities that show it, joined by ","; without any, all those of its author do. Only with the whole article. */
  expertCircleIdString?: string | null;
}

/** The server leaves it to the app which picture stands beside the title. */
export const withCover = (article: ArticleItem): ArticleItem => ({ ...article, image: article.images?.split(',')[0] });
