/*
 * Publishes drafts by the page's own buttons and compares the requests, the messages and whether
 * the page has closed.
 */
import { setStage } from '@core/testing/stage';
import type { Article, Draft } from '../../article';
import { PublishArticlePage } from './publish-article.page';

/**
 * The spaces at the ends are there on purpose: title and text are expected without them, the link
 * as it was typed.
 */
const written: Draft = {
  title: ' 低盐饮食 ',
  content: ' 少放盐。\n多放醋。 ',
  contentLink: 'https://example.com/ ',
  images: ['/a.jpg', '/b.jpg'],
  expertCircleIdString: '12,7',
};
/**
 * What both kinds have in common; a row adds the text or the link, never both.
 */
const sent = { title: '低盐饮食', images: '/a.jpg,/b.jpg', expertCircleIdString: '12,7' };
const linked: Article = { id: 5, title: '旧', contentLink: 'https://example.com/old', images: [] };
/**
 * Only an update gets a reply that counts as done, so the rows for new articles expect no message
 * and no closing.
 */
const done = { 'article/updateArticle': { code: 0 } };

it.each<[string, { draft?: Partial<Draft>; link?: true; edited?: Article; confirms?: false }, object[], string[]]>([
  ['a text', {}, [{ ...sent, content: '少放盐。\n多放醋。' }], []],
  ['a link', { link: true }, [{ ...sent, contentLink: 'https://example.com/ ' }], []],
  ['a link that becomes a text', { edited: linked }, [{ ...sent, id: 5, content: '少放盐。\n多放醋。' }], ['编辑成功']],
  ['no title, and nothing else', { draft: { title: ' ', content: '' } }, [], ['您输入的标题为空']],
  ['no text beside a link', { draft: { content: ' \n' } }, [], ['您输入的文章内容为空']],
  ['no link beside a text', { draft: { contentLink: null }, link: true }, [], ['您输入的超链接为空']],
  ['no communities, by mistake', { draft: { expertCircleIdString: '' }, confirms: false }, [], []],
])('an article with %s', async (_title, { draft, link, edited, confirms }, requests, told) => {
  const stage = setStage(PublishArticlePage, {
    params: edited && { item: edited },
    replies: done,
    confirms,
  });
  // Laid over what the page took from `edited`, whose id stays: hence the 5 in the third request.
  Object.assign(stage.page.item, written, draft);
  // Equal values mean that the page is in the wrong mode: `isContent` is true though a link is
  // wanted, or false though a text is.
  if (stage.page.isContent === !!link) await stage.tap('切换');
  await stage.tap('发表');
  expect([...stage.sent('article'), ...stage.sent('article/updateArticle')]).toEqual(requests);
  expect(stage.told).toEqual(told);
  expect(stage.closedWith).toHaveLength(told.includes('编辑成功') ? 1 : 0);
});
