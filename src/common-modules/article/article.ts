import type { ArticleItem } from '@shared/articles/article-item';
import { escapeMarkup } from '@shared/text/markup';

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

/** Begins and ends as a text that was set by an editor for web pages. */
const isSet = /^\s*<(p|div|h[1-6]|ul|ol|table|section|blockquote)\b[^<>]*>.*<\/\w+>\s*$/is;

/**
 * An article's text, for `[innerHTML]` alone, which cleans it. Authors type their texts into this app: what looks like
 * markup in them is what they want to be read, as in "血钾<3.5".
 */
export function contentToMarkup(content: string): string {
  return (isSet.test(content) ? content : escapeMarkup(content)).replace(/\r\n|[\r\n↵]/g, '<br>');
}
