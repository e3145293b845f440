import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ArticleInfoPage } from './article-info.page';

it('gives the editor what the server holds by now, and nothing older', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let held: unknown = { id: 7, title: '旧' };
  const stage = setStage(ArticleInfoPage, { params: { articleId: 7 }, replies: { 'article/detail': () => held } });
  await stage.enter();
  held = throwError(() => new RequestFailure());
  await stage.tap('编辑');
  expect(stage.opened).toEqual([]);
  held = { id: 7, title: '新' };
  await stage.tap('编辑');
  expect(stage.opened).toMatchObject([['article/publish-article', { item: { title: '新' } }]]);
});
