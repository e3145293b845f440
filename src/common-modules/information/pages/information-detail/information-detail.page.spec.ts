/*
 * Checks when the detail page offers a reading coupon and what happens when none is left. Both
 * tests go through `show`, which enters the page with article 7 and a prepared reply.
 */
import { setStage } from '@core/testing/stage';
import type { InformationDetail, ReadingPermission } from '../../information.server';
import { InformationDetailPage } from './information-detail.page';

/**
 * `verify` lies beside the article in the reply, not within it; leaving it out stands for unknown
 * terms.
 */
const show = async (detail: Partial<InformationDetail>, verify?: ReadingPermission) => {
  const stage = setStage(InformationDetailPage, {
    params: { item: { id: 7 } },
    replies: { 'artArticle/detail': { detail: { title: '低盐食谱', ...detail }, verify } },
  });
  await stage.enter();
  return stage;
};

// Each of the first three rows has two coupons, so only its own reason can hide the offer.
it.each<[reader: string, detail: Partial<InformationDetail>, verify: ReadingPermission | undefined, offered: boolean]>([
  ['of a free article', { isFreeArt: true }, { usageCount: 2 }, false],
  ['who has bought it', { canRead: true }, { usageCount: 2 }, false],
  ['who pays nothing', {}, { isFree: true, usageCount: 2 }, false],
  ['of whom nothing is known', {}, undefined, false],
  ['who has yet to pay', {}, { usageCount: 2 }, true],
])('offers a coupon only where it is needed: to a reader %s', async (_reader, detail, verify, offered) => {
  const stage = await show(detail, verify);
  expect(stage.text.includes('使用阅读券')).toBe(offered);
});

it('says so when no coupon is left', async () => {
  const stage = await show({}, { usageCount: 0 });
  await stage.tap('使用阅读券');
  // The empty list shows that no request to use a coupon went out.
  expect([stage.told, stage.sent('fnUserItem/updateUserItem')]).toEqual([['您没有可用的阅读券'], []]);
});
