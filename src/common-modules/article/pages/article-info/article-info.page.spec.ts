import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ArticleInfoPage } from './article-info.page';

it('hands the editor the article that is there, and shows it no more once that has closed', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let held: unknown = { id: 7, title: '旧' };
  const stage = setStage(ArticleInfoPage, { params: { articleId: 7 }, replies: { 'article/detail': () => held } });
  await stage.enter();
  held = throwError(() => new RequestFailure());
  await stage.tap('编辑');
  expect(stage.opened).toMatchObject([['article/publish-article', { item: { title: '旧' } }]]);
  expect(stage.text).not.toMatch(/旧|编辑/);
});
