/**
 * Measures the optimised build in Chromium: what the first screen costs, how fast it and a feature open, and whether a
 * hundred page visits leave anything behind.
 */
import { type CDPSession, type Page, chromium } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { startAs } from '../e2e/start-as';
import { createPlatform } from '../local-platform/framework/server';
import { operations } from '../local-platform/operations';
import { ensureChromium, findChromium } from './chromium';

const SLOWDOWN = 4;
const feature = { tile: '健康档案', page: 'health-record-lite-home-page' };

execFileSync('npx', ['ng', 'build', '--configuration', 'local'], { stdio: 'inherit' });
ensureChromium();
const server = createPlatform(operations).listen(0, '127.0.0.1');
const browser = await chromium.launch({ executablePath: findChromium() });
const context = await browser.newContext({
  baseURL: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
  viewport: { width: 390, height: 844 },
});
const page = await context.newPage();
const devtools = await context.newCDPSession(page);
await devtools.send('Network.enable');
await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

let downloaded = 0;
const embedded = new Set<string>();
devtools.on('Network.requestWillBeSent', ({ request, requestId }) => {
  if (request.url.startsWith('data:')) embedded.add(requestId);
});
devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
  if (!embedded.has(requestId)) downloaded += encodedDataLength;
});

const home = await timed(() => startAs(page, 'patient').then(() => tile(page).waitFor()));
await page.waitForLoadState('networkidle');
report('first screen over the wire', `${Math.round(downloaded / 1000)} kB`);
report(`usable home, CPU slowed ${SLOWDOWN} times`, `${home} ms`);

report('first page of a feature', `${await timed(() => visit(page))} ms`);
await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
// Two hundred transitions would take minutes.
await page.goto('/?ionic:animated=false');
for (let visits = 1; visits < 10; visits++) await visitAndLeave(page);
const afterTen = await heap(devtools);
for (let visits = 10; visits < 100; visits++) await visitAndLeave(page);
const afterHundred = await heap(devtools);
report('heap after 10 and after 100 visits', `${afterTen} MB, ${afterHundred} MB`);

await browser.close();
server.closeAllConnections();
server.close();

function tile(current: Page) {
  return current.getByText(feature.tile, { exact: true }).first();
}

async function visit(current: Page) {
  await tile(current).click();
  await current.locator(`${feature.page} ion-content`).waitFor();
}

async function leave(current: Page) {
  await current.locator(`${feature.page} app-back-button ion-button`).click();
  await current.locator(feature.page).waitFor({ state: 'detached' });
}

async function visitAndLeave(current: Page) {
  await visit(current);
  await leave(current);
}

async function timed(work: () => Promise<unknown>): Promise<number> {
  const started = performance.now();
  await work();
  return Math.round(performance.now() - started);
}

async function heap(session: CDPSession): Promise<string> {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return (usedSize / 1e6).toFixed(1);
}

function report(what: string, value: string) {
  console.log(`${what.padEnd(42)} ${value}`);
}
