/*
 * Walks a patient through the article pages in a browser: one flow puts an article among the
 * favourites and removes it, the other unlocks a paid article with a coupon. The small locator
 * functions look the page up anew at each call, so they still fit after navigation.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test } from './app';

const article = (page: Page) => shownPage(page, 'information-detail-page');
const favourites = (page: Page) => shownPage(page, 'favourite-home-page');
/**
 * Several pages can be in the document at once, so the last back button is taken instead of
 * risking a strict-mode error.
 */
const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

test('a reader finds an article by its label, keeps it and lets it go again', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'information');
  const home = shownPage(page, 'information-home-page');
  await expect(home.getByRole('button', { name: '体检报告上的箭头' })).toBeVisible();
  await home.getByRole('tab', { name: '用药指导' }).click();
  await home.getByRole('button', { name: '抗排异药漏服一次怎么办' }).click();
  await expect(article(page)).toContainText('免费');
  await article(page).getByRole('button', { name: '收藏' }).click();
  await expect(page.getByText('收藏成功')).toBeVisible();

  await openPage(page, 'my-info/favourite');
  await favourites(page).getByRole('button', { name: '抗排异药漏服一次怎么办' }).click();
  // The pressed filter makes this tap a check as well: it finds nothing unless the reopened
  // article still shows as kept.
  await article(page).getByRole('button', { name: '收藏', pressed: true }).click();
  await expect(page.getByText('取消成功')).toBeVisible();
  await back(page);
  await expect(favourites(page)).toContainText('暂无数据');
});

test('a reading coupon opens the rest of an article, once', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'information/information-detail', { item: { id: 9011 } });
  await expect(article(page)).toContainText('收费');
  // The fee label above shows that the article has loaded, so this absence is not that of an empty
  // page.
  await expect(article(page)).not.toContainText('清蒸鲈鱼');
  await article(page).getByRole('button', { name: '使用阅读券' }).click();
  const question = page.locator('use-coupon-dialog');
  await expect(question).toContainText('剩余2张阅读券，使用1张');
  await question.getByRole('button', { name: '确定' }).click();
  await expect(article(page)).toContainText('清蒸鲈鱼');
  await expect(article(page)).toContainText('已购买');
  await expect(article(page).getByRole('button', { name: '使用阅读券' })).toHaveCount(0);
});
