/*
 * Plays a patient who goes from the drugs in a doctor's answer to a pharmacy, online or on site.
 * openDrugs brings the page to the drug list; the ticks set there decide which of the two ways is
 * open, and the page behind that way shows the ticked drugs. Locators are looked up anew at each
 * use, so one constant can be checked before and after a step.
 */
import type { Locator, Page } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, setPhone, shownPage, test, watchRequests } from './app';
import { conversation } from './conversation';

const home = (page: Page) => shownPage(page, 'drugstore-home-page');
const online = (page: Page) => shownPage(page, 'online-purchase-page');
const offline = (page: Page) => shownPage(page, 'offline-purchase-page');
const tap = (page: Locator, name: string) => page.getByRole('button', { name, exact: true }).click();
const drug = (page: Locator, name: string) => page.locator('ion-item', { hasText: name });
const way = (page: Page, name: string) => home(page).getByRole('button', { name });

/** The drugs of a doctor's answer. */
async function openDrugs(page: Page): Promise<void> {
  await openPage(page, 'group/question-detail', { conversationId: 31, viewerRole: 'patient' });
  await tap(conversation(page), '前往药店 ');
  // Waiting for the four drugs keeps later checks from running against a list that is still
  // loading.
  await expect(home(page).locator('drug-label')).toHaveCount(4);
}

test('the drugs of a doctor’s answer lead to the pharmacies nearby', async ({ page, openAs }) => {
  await openAs('patient');
  await openDrugs(page);
  await expect(way(page, '线下药房')).toBeDisabled();
  await drug(home(page), '缬沙坦').click();
  await expect(way(page, '网上药店')).toBeEnabled();
  // The online pharmacy has none of these.
  await drug(home(page), '多糖铁').click();
  await expect(way(page, '网上药店')).toBeDisabled();
  await expect(home(page)).toContainText('请到线下药房购买');
  await tap(home(page), '线下药房');

  await expect(offline(page).locator('drug-label')).toHaveText([/处方药\s*缬沙坦胶囊/, /OTC\s*多糖铁/]);
  const pharmacies = offline(page).locator('ion-item', { hasText: '江州市 东湖区' });
  await expect(pharmacies).toHaveText([/康民大药房.*健康路26号/s, /仁和药店/, /百姓药房/]);
  await closePage(page);
  // The same locator counts two ticked boxes here, five after the box for all (four drugs and that
  // box itself), and three once a drug is unticked, because the box for all goes off with it.
  const ticked = home(page).getByRole('checkbox', { checked: true });
  await expect(ticked).toHaveCount(2);
  await home(page).getByRole('checkbox', { name: '全选' }).click();
  await expect(ticked).toHaveCount(5);
  await drug(home(page), '多糖铁').click();
  await expect(ticked).toHaveCount(3);
});

test('the online pharmacy is asked for as many as it has, and sells nothing that needs a prescription', async ({
  page,
  context,
  openAs,
}) => {
  const calls = watchRequests(page, 'j/consult/callbackAnon');
  await openAs('patient');
  await openDrugs(page);
  await drug(home(page), '碳酸钙D3片').click();
  await tap(home(page), '网上药店');
  const quantity = online(page).getByRole('spinbutton');
  await quantity.fill('12');
  // The amount is corrected when the field loses the focus: 12 becomes 5, and one step down gives
  // the 4 that the shop's page must show.
  await quantity.blur();
  await expect(quantity).toHaveValue('5');
  await tap(online(page), '减少');
  // Listening starts before the tap and is awaited after it, or a page that opens at once would be
  // missed.
  const opened = context.waitForEvent('page');
  await tap(online(page), '在线购买');
  await expect((await opened).locator('body')).toContainText(/确认购买\s*碳酸钙D3片 × 4/);

  await tap(online(page), '电话咨询');
  const prompt = page.locator('ion-alert');
  await prompt.getByPlaceholder('请输入您要接听的电话号码').fill('13800001001');
  await prompt.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('请求成功，请留意您的来电')).toBeVisible();
  expect(calls).toMatchObject([{ content: 'TarselSaffrin买药', phone: '13800001001' }]);

  await closePage(page);
  await drug(home(page), '缬沙坦').click();
  await tap(home(page), '网上药店');
  await expect(online(page)).toContainText('须凭处方购买');
  await expect(quantity).toHaveCount(2);
  // Both drugs are still ticked, and the one that needs a prescription takes the purchase away
  // from the other as well.
  await expect(online(page).getByRole('button', { name: '在线购买' })).toHaveCount(0);
  await expect(online(page).getByRole('button', { name: '在线咨询' })).toBeVisible();
});

test('without a position there is no way to a pharmacy, and without an answer of the map none is listed', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  // Ticked at an earlier visit.
  await openPage(page, 'drugstore', { item: { drugInfoList: [{ showName: '缬沙坦胶囊', checked: true }] } });
  // A failed search for places still opens the pharmacy page, with an empty load state; a failed
  // position, set further down, keeps the patient on the home page.
  await setPhone(page, { mapFailure: 'places' });
  await tap(home(page), '线下药房');
  await expect(offline(page).locator('load-state')).toHaveText('');
  await closePage(page);
  await setPhone(page, { mapFailure: 'position' });
  await tap(home(page), '线下药房');
  await expect(page.getByText('很抱歉，当前地图功能无法使用')).toBeVisible();
  await expectOpened(page, 'drugstore/drugstore-home');
});
