import type { Page, Request } from '@playwright/test';
import { existsSync, readFileSync } from 'node:fs';
import { ownRecordState } from '../src/shared/health-record/health-record-page-state';
import { expect, openPage, read, test, topPage } from './app';
import { addressesInCode, topAddresses } from './code-addresses';
import { hardToUse } from './legibility';

/*
 * Opens every address of the app, feature by feature: those of the route tables and those that the code opens. Finds pages
 * that fail on their way, stay empty, ask the platform for something it does not know, are hard to read or to tap on a
 * small phone, or lose what was written by a step back. A new page takes part by being in a route table.
 *
 * What pages cannot do without is in `opened-with/<feature>.json`, by address.
 */
const features = topAddresses();
const inCode = addressesInCode(features);

const accepted = [
  // They only keep their places, or are filled by whoever opens them.
  /^((dorvitsa-health-estimate|hospital-statistics)\/.*|health-record\/index-report\/report-list|group\/(tovr|(tovr\/)?tovr-home|questionnaire-list|question-b-setting|custom-filter)): its content stays empty/,
  /^report-analyser(-pro\/.*|\/report-upload-list): its content stays empty/,
  /^mall\/experience-voucher\/experience-voucher-home: its content stays empty/,
  /^social\/social\d+: its content stays empty/,
  /^electronic-prescription(\/electronic-prescription-home)?: its content stays empty/,
  /^self-medication\/self-medication-home: its content stays empty/,
  // Say nothing below their titles while there is no plan, and no report.
  /^health-management\/(health-plan\/health-my-plan|health-evaluation\/health-assessment-list): its content stays empty/,
  // About what comes of a doctor's doing first: a patient who is to move, a confirmed disease.
  /^group\/(change-group-info|assist-treatment(\/1)?): it fails to load/,
  /^health-record\/cancer\/cancer-size-(list|update): its content stays empty/,
  /^multi-disciplinary-team\/message-list-export: its content stays empty/,
  /^common-questionnaire\/common-questionnaire-home: its content stays empty/,
  // Their titles are their names.
  /cut text "[A-Z][A-Za-z]+"/,
  // Only for those who work on the app.
  /^cross-platform-demo\/.*(cut text|查看指南|demo-websocket: its content)/,
  // The beginnings of what a tap opens.
  /group\/(group-home|group-(admin-)?viewer\/.*): cut text/,
  /^group\/(member|custom-patient-list): cut text "#/,
  /^text-image-inquiry\/(text-image-inquiry-list|doctor-home): cut text .* \(text at 150%\)/,
  /^social\/social(-(home|info|friend-info|search|me|collection|chat-list)|2): cut text/,
  /^mall(\/mall-home|\/goods(\/(goods-list|category-goods|promotion-goods))?)?: cut text/,
  /^my-info\/support\/progress-list: cut text/,
  // News has two lines for each title, also on the homes, where a page without its record leaves its visitors.
  /cut text "(体检报告上的箭头|关于春节期间线上|血压总在清晨升高|化验单拍照上传).* \(text at 150%\)/,
  // So have articles.
  /^(article\/article-home|group\/tovr\/reminder-article): cut text/,
  // Its title is too long for the largest text.
  /^common-questionnaire\/.*cut text "一级健康资质体检母婴照护" \(text at 150%\)/,
  // The community above a conversation has one line.
  /^group\/question-detail: cut text "【肾友之家】" \(text at 150%\)/,
  // Recommended drugs have one line for each name.
  /^pelkin-bot\/drug-info\/\d+: cut text/,
  // Kept by the page below, which asks; and nothing on a page for those who work on the app is worth a question.
  /^(multi-disciplinary-team\/doctor-launch-info|cross-platform-demo\/.*): a step back takes away/,
  // Its own question passes over a remark alone.
  /^health-record\/treatment\/treatment-update: a step back takes away/,
  // Tells the doctor, who is no member of the community, that only members ask there.
  /^group\/submit-question: a step back takes away/,
  // A bar of initials has room for all of them only when each is low.
  /touch area of 44×\d\d, button "[A-Z#]"/,
];

/** As a doctor has it who may write into it. */
const record = { healthRecordPageState: { ...ownRecordState(1001), viewerRoleType: 'doctor' } };

function parametersOf(feature: string): Record<string, object> {
  const file = `e2e/opened-with/${feature}.json`;
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
}

/** A tab holds a whole feature, whose further pages are opened with the feature itself. */
function isFirstOfItsTab(address: string, index: number, all: string[]): boolean {
  const tab = /^tabs[^/]*\/(tabs\/)?[^/]+/.exec(address)?.[0];
  return !tab || all.findIndex((other) => `${other}/`.startsWith(`${tab}/`)) === index;
}

/** Notes what goes wrong, each request with the address that it was sent for. */
function watch(page: Page) {
  const waiting = new Map<Request, string>();
  const seen = { address: '', faults: [] as string[], waiting };
  const fault = (text: string, address = seen.address) => seen.faults.push(`${address}: ${text}`);
  page.on('pageerror', (error) => fault(error.message));
  page.on('console', (message) => {
    // The response itself says which one it was.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) fault(message.text());
  });
  page.on('request', (request) => {
    if (request.resourceType() !== 'eventsource') waiting.set(request, seen.address);
  });
  page.on('response', (response) => {
    if (response.status() >= 400) fault(`${response.status()} ${response.url()}`, waiting.get(response.request()));
  });
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(end as 'requestfinished', (request) => waiting.delete(request));
  }
  return { ...seen, fault, set: (address: string) => (seen.address = address) };
}

/**
 * Writes into the page on the screen, if it has room for a text, and steps back. Says whether that is gone unasked: some pages
 * keep it for whoever opens them again.
 */
async function losesText(page: Page, openAgain: () => Promise<unknown>): Promise<boolean> {
  const writable = ':not([readonly], [disabled], [inert] *, .locked *):visible';
  const field = topPage(page).locator(`textarea${writable}`).first();
  if (!(await field.count())) return false;
  const text = '写了很久的一段话，一个字一个字地打出来，不想再写一遍';
  await field.fill(text);
  const depth = () => page.evaluate(() => window.appNavCtrl!.historyStack.getStackDepth());
  const before = await depth();
  const question = page.locator('ion-alert, ion-action-sheet', { hasText: /放弃|不保存/ });
  // The first step may only close what the page had to say when it opened.
  await expect(async () => {
    await page.evaluate(() => window.phoneStandIn!.pressBackKey());
    await expect
      .poll(async () => (await question.count()) > 0 || (await depth()) < before, { timeout: 3000 })
      .toBe(true);
  }).toPass({ timeout: 15_000 });
  if (!(await question.count())) {
    await openAgain();
    return expect(field)
      .toHaveValue(text)
      .then(
        () => false,
        () => true,
      );
  }
  await read(page);
  await question.getByRole('button', { name: /放弃|不保存/ }).click();
  await expect(question).toHaveCount(0);
  // The next page is looked at as soon as it opens, and a second tap there would still be held off.
  await read(page);
  return false;
}

test('every address that the code opens belongs to a feature', () => {
  const unknown = [...inCode].filter(([address]) => !features.includes(address.split('/')[0]));
  expect(unknown).toEqual([]);
});

for (const feature of features) {
  test(`every address of ${feature} shows a page`, async ({ page, openAs }) => {
    await page.setViewportSize({ width: 320, height: 568 });
    const { faults, fault, waiting, set } = watch(page);
    const settled = () => expect.poll(() => waiting.size, { intervals: [50] }).toBe(0);
    await openAs('doctor');
    await openPage(page, 'cross-platform-demo/demo-addresses', { feature });
    const items = page.locator('demo-addresses-page ion-item[button]');
    await expect(items.first()).toBeVisible();
    const addresses = new Set((await items.allInnerTexts()).filter(isFirstOfItsTab));
    for (const address of inCode.keys()) if (address.split('/')[0] === feature) addresses.add(address);
    const parameters = parametersOf(feature);
    test.setTimeout(60_000 + addresses.size * 10_000);

    for (const address of addresses) {
      await settled();
      await page.evaluate(() => window.appNavCtrl!.backPages(9));
      set(address);
      const open = () => openPage(page, address, { ...record, ...parameters[address] });
      try {
        await open();
      } catch {
        fault(`does not open; it is in ${inCode.get(address) ?? 'a route table'}`);
        continue;
      }
      await settled();
      const content = topPage(page).locator('ion-content').last();
      const filled = content
        .filter({ hasText: /\S/ })
        .or(content.filter({ has: page.locator('iframe, canvas, input, textarea') }));
      await expect(filled)
        .toBeVisible()
        .catch(() => fault('its content stays empty'));
      if (await topPage(page).getByText('加载失败').first().isVisible()) fault('it fails to load');
      await settled();
      // The framework moves only what stands right in the page element, or a whole page within it.
      const sliding = page.locator('.ion-page:has(> ion-content), ion-app .ion-page .ion-page');
      if (!(await topPage(page).and(sliding).count())) fault('stands still while it is opened and closed');
      for (const size of ['100%', '150%']) {
        await page.evaluate((fontSize) => document.documentElement.style.setProperty('font-size', fontSize), size);
        for (const found of await page.evaluate(hardToUse)) fault(`${found} (text at ${size})`);
      }
      await page.evaluate(() => document.documentElement.style.removeProperty('font-size'));
      if (await losesText(page, open)) fault('a step back takes away what was written');
    }
    expect(faults.filter((text) => !accepted.some((known) => known.test(text)))).toEqual([]);
  });
}
