import type { ArticleItem } from '@shared/articles/article-item';

/** One article with everything in it. */
export interface Article extends Omit<ArticleItem, 'images'> {
  /** Their addresses. */
  images: string[];
}

export const withPictures = (article: ArticleItem): Article => ({
  ...article,
  images: article.images ? article.images.split(',') : [],
});

/** What the editor keeps of an article: the text and the link both, so that the author may turn from one to the other. */
export type Draft = Pick<Article, 'images'> & {
  [Field in 'title' | 'content' | 'contentLink' | 'expertCircleIdString']: string | null;
};
