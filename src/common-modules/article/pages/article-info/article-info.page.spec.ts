/*
 * Follows an article's page to the editor and back while the server fails: the article stays,
 * until a change has made it outdated.
 */
import { TestBed } from '@angular/core/testing';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ArticleInfoPage } from './article-info.page';

it('shows the article again after "取消" in the editor, but no more what a change has made outdated', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let held: unknown = { id: 7, title: '旧' };
  // The reply is a function, so that a new value of `held` counts from the next request on.
  const stage = setStage(ArticleInfoPage, { params: { articleId: 7 }, replies: { 'article/detail': () => held } });
  await stage.enter();
  held = throwError(() => new RequestFailure());
  await stage.tap('编辑');
  expect(stage.opened).toMatchObject([['article/publish-article', { item: { title: '旧' } }]]);
  await stage.enter();
  expect(stage.text).toMatch(/旧/);
  // Announces a change, after which the failing load may leave neither the article nor its edit
  // button.
  TestBed.inject(Changes).leftBehind.next(document.documentElement);
  await stage.enter();
  expect(stage.text).not.toMatch(/旧|编辑/);
});
