import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type Outcome, isCodeZero } from '@core/http/server-reply';
import type { ArticleItem } from '@shared/articles/article-item';

/** An article as its author sends it: with a text or with a link, never with both. */
export interface ArticleBody {
  /** Missing for a new one. */
  id?: Id;
  title: string;
  content?: string;
  contentLink?: string;
  /** Addresses, joined by ",". */
  images: string;
  /** Joined by ","; without any, all communities of the author show it. */
  expertCircleIdString: string | null;
}

@Injectable({ providedIn: 'root' })
export class ArticleServer extends ServerApis {
  /** The caller's own, in one community or in all of them. */
  myArticleList(query: { expertCircleId?: Id }) {
    return this.rows<ArticleItem>('PUT', 'h', 'article/myArticleList', query);
  }

  articleDetail(articleId: Id) {
    return this.data<ArticleItem>('PUT', 'h', 'article/detail', { articleId });
  }

  /** Publishes a new one. Only the reply's `msg` says whether that is done: see `isPublished`. */
  article(article: ArticleBody) {
    return this.reply('PUT', 'h', 'article', article);
  }

  updateArticle(article: ArticleBody) {
    return this.outcomeOrMsg('PUT', 'h', 'article/updateArticle', article, isCodeZero);
  }

  deleteArticle(id: Id) {
    return this.data<Outcome>('POST', 'h', 'article/delete', { articleIds: String(id) });
  }
}

export const isPublished = ({ msg = '' }: { msg?: string }) => ['请求成功', 'OK'].includes(msg);
