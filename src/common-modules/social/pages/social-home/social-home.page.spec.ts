/*
 * Checks that the popular lists appear after an empty answer and not after a failed one.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { SocialHomePage } from './social-home.page';

it('shows what others like to who follows no circle, also when that is known only at the second try', async () => {
  let isFirst = true;
  const replies = {
    'socialTopic/list': () => {
      // The first request fails and the following ones succeed with nothing.
      if (!isFirst) return [];
      isFirst = false;
      return throwError(() => new RequestFailure());
    },
    'socialTopic/popularList': [{ socialTopicId: 7, title: '大家都在看' }],
    'socialCircle/popularCircleList': { list: [{ circleId: 61, circleName: '肾友厨房' }], pages: 1 },
  };
  const stage = setStage(SocialHomePage, { replies });
  await stage.enter();
  // A failure doesn't tell whether the user follows circles, so nothing may stand in yet.
  expect(stage.text).not.toContain('大家都在看');
  await stage.tap('重试');
  expect(stage.text).toMatch(/肾友厨房.*大家都在看/);
});
