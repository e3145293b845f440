/**
 * Measures the optimised build in Chromium, side by side with an empty page of the same frameworks: what the first screen
 * costs, how long it takes from the start, or from a tap, to the first name on the page, and whether a hundred page visits
 * leave anything behind.
 */
import { type CDPSession, type Page, chromium } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { type Person, startAs } from '../e2e/start-as';
import { createPlatform } from '../local-platform/framework/server';
import { operations } from '../local-platform/operations';
import { ensureChromium, findChromium } from './chromium';

const SLOWDOWN = 4;
const ROUNDS = 9;

/** What is tapped on the home, and the page part that then shows somebody's name. */
interface Feature {
  title: string;
  person: Person;
  tap: string;
  shows: string;
  name: RegExp;
}

const record: Feature = {
  title: 'health record, from the tap',
  person: 'patient',
  tap: '健康档案',
  shows: 'health-record-lite-home-page patient-basic-information-component',
  name: /周建国/,
};
const features: Feature[] = [
  record,
  {
    title: 'communities, from the tap',
    person: 'patient',
    tap: '智慧社区',
    shows: 'group-home-page joined-group-list-component',
    name: /陈思远/,
  },
  {
    title: 'questions, from the tap',
    person: 'doctor',
    tap: '我的答复',
    shows: 'question-list-page question-list-item-component',
    name: /周建国/,
  },
];

const build = (...options: string[]) =>
  execFileSync('npm', ['run', 'build', '--', '--configuration', 'local', ...options], { stdio: 'inherit' });
build();
const blankPage = ['--browser', 'tools/blank-page/main.ts', '--ts-config', 'tools/blank-page/tsconfig.json'];
build(...blankPage, '--output-path', '.angular/blank');

ensureChromium();
const servers = ['dist', '.angular/blank/browser'].map((folder) =>
  createPlatform(operations, folder).listen(0, '127.0.0.1'),
);
const browser = await chromium.launch({ executablePath: findChromium() });
const [app, blank] = servers.map((server) => `http://127.0.0.1:${(server.address() as AddressInfo).port}`);

const times = new Map<string, number[]>();
const note = (title: string, time: number) => times.set(title, [...(times.get(title) ?? []), time]);
let firstScreen = { requests: 0, bytes: 0 };

// The first round warms the servers. The others take turns, so that a busy moment slows all alike.
for (let round = 0; round <= ROUNDS; round++) {
  const seen: [string, number][] = [['empty page of the same frameworks', await timeOfBlankPage()]];
  for (const feature of features) {
    const { home, opened, ...cost } = await timesOf(feature);
    if (feature === record) {
      seen.push(['home', home]);
      firstScreen = cost;
    }
    seen.push([feature.title, opened]);
  }
  if (round) seen.forEach(([title, time]) => note(title, time));
}

report('first screen over the wire', `${firstScreen.requests} requests, ${Math.round(firstScreen.bytes / 1000)} kB`);
console.log(`\nMedians of ${ROUNDS} rounds, CPU slowed ${SLOWDOWN} times`);
const medians = [...times].map(([title, all]) => [title, all.sort((a, b) => a - b)[ROUNDS >> 1]] as const);
for (const [title, time] of medians) {
  report(title, `${Math.round(time)} ms  ${(time / medians[0][1]).toFixed(2)}`);
}

await reportHeap();
await browser.close();
for (const server of servers) {
  server.closeAllConnections();
  server.close();
}

async function newPage(baseURL: string): Promise<{ page: Page; devtools: CDPSession }> {
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  return { page, devtools };
}

async function timeOfBlankPage(): Promise<number> {
  const { page, devtools } = await newPage(blank);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto('/');
  const time = await timeOfFirstScreen(page, 'blank-page', /没有内容/);
  await page.context().close();
  return time;
}

async function timesOf({ person, tap, shows, name }: Feature) {
  const { page, devtools } = await newPage(app);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  await startAs(page, person);
  const home = await timeOfFirstScreen(page, 'civoran-app-home-page .tile', /健康/);
  const cost = await page.evaluate((home) => {
    const files = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
    const sent = (files as PerformanceResourceTiming[]).filter((file) => file.startTime < home);
    return { requests: sent.length, bytes: sent.reduce((sum, { transferSize }) => sum + transferSize, 0) };
  }, home);
  const opening = timeOf(page, shows, name);
  await page.getByText(tap, { exact: true }).first().click();
  const opened = await opening;
  await page.context().close();
  return { home, opened, ...cost };
}

/**
 * From the start until the frame with the first text, which shows some such element. Asked for only after a while, in which
 * people look at the screen: whoever watches a page from outside holds up its start.
 */
async function timeOfFirstScreen(page: Page, selector: string, text: RegExp): Promise<number> {
  await page.waitForTimeout(4000);
  await timeOf(page, selector, text);
  return page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime);
}

/**
 * From the tap that follows, if one does, until the frame after the one in which some such element shows the text. Watched
 * from within the page, and from before the tap: whoever begins to look after it takes a page for slower than it is.
 */
function timeOf(page: Page, selector: string, text: RegExp): Promise<number> {
  return page.evaluate(
    async ([selector, text]) => {
      let start = 0;
      addEventListener('click', () => (start = performance.now()), { capture: true, once: true });
      while (
        ![...document.querySelectorAll(selector)].some(
          (element) =>
            element.checkVisibility({ opacityProperty: true }) &&
            new RegExp(text).test(element.textContent!.replaceAll('\u200b', '')),
        )
      )
        await new Promise(requestAnimationFrame);
      await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    [selector, text.source] as const,
  );
}

async function reportHeap() {
  const { page, devtools } = await newPage(app);
  await startAs(page, record.person, '/?ionic:animated=false');
  const heap = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return ((await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6).toFixed(1);
  };
  const visits = async (count: number) => {
    for (; count > 0; count--) {
      await page.getByText(record.tap, { exact: true }).first().click();
      await timeOf(page, record.shows, record.name);
      await page.locator('health-record-lite-home-page app-back-button ion-button').click();
      await page.locator('health-record-lite-home-page').waitFor({ state: 'detached' });
    }
    return heap();
  };
  report('\nheap after 10 and after 100 visits', `${await visits(10)} MB, ${await visits(90)} MB`);
}

function report(what: string, value: string) {
  console.log(`${what.padEnd(42)} ${value}`);
}
