/*
 * Checks how a former choice turns into ticks and the ticks into an answer, and that a failed load
 * leads to no answer.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { ArticleGroupPage } from './article-group.page';

const circles = (...ids: number[]) => ids.map((expertCircleId) => ({ expertCircleId, name: `${expertCircleId}` }));

it('ticks what was chosen, and hands on what is ticked', async () => {
  const stage = setStage(ArticleGroupPage, {
    params: { expertCircleIdString: '12,7' },
    replies: { 'expertCircle/myCircleList': { ownerCircleList: circles(2, 12), expertCircleList: circles(7, 1) } },
  });
  await stage.settle();
  const groups = stage.page.articleGroups.value!;
  // Owned communities come first, so the order is 2, 12, 7, 1, and "12,7" ticks the two in the
  // middle.
  expect(groups.map(({ checked }) => checked)).toEqual([false, true, true, false]);
  groups[0].checked = true;
  groups[1].checked = false;
  await stage.tap('确认');
  expect(stage.closedWith).toEqual(['2,7']);
});

it('hands on no choice that it could not offer', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const stage = setStage(ArticleGroupPage, {
    params: { expertCircleIdString: '12,7' },
    replies: { 'expertCircle/myCircleList': throwError(() => new RequestFailure()) },
  });
  await stage.settle();
  // An empty answer would mean that all communities show the article, so a failed load must not
  // end in one.
  await expect(stage.tap('确认')).rejects.toThrow();
});
