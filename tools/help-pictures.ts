/**
 * Takes the pictures of the help topics from the running app, into `src/assets/imgs/help/`: all of them, or those of some
 * walks, over the app as built last.
 *
 *   npm run help-pictures -- healthUpload approve
 *
 * The ways through the app are in `tools/help-pictures/`; the topics' texts say which pictures there are, and how much of
 * the screen each shows. Commit what it writes: only the pictures in which something has changed.
 */
import { chromium } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { basename } from 'node:path';
import sharp from 'sharp';
import { PICTURE_FOLDER, PICTURE_WIDTH } from '../src/common-modules/help-center/topics/help-template';
import { appTopics } from '../src/common-modules/help-center/topics/app-topics';
import { wechatTopics } from '../src/common-modules/help-center/topics/wechat-topics';
import { ensureChromium, findChromium } from './chromium';
import { communities } from './help-pictures/communities';
import { meAndConsultations } from './help-pictures/me-and-consultations';
import { Phone, type Studio } from './help-pictures/phone';
import { pinClock } from './help-pictures/pinned-clock';
import { records } from './help-pictures/records';
import { reportsAndCircles } from './help-pictures/reports-and-circles';
import { shortTopics } from './help-pictures/short-topics';

const walks = Object.entries({
  ...records,
  ...communities,
  ...reportsAndCircles,
  ...meAndConsultations,
  ...shortTopics,
});
const names = process.argv.slice(2);
const unknown = names.filter((name) => !walks.some(([walk]) => walk === name));
if (unknown.length) {
  console.error(`There is no walk ${unknown.join(', ')}. There are ${walks.map(([walk]) => walk).join(', ')}.`);
  process.exit(2);
}

const heights = new Map(
  [...appTopics, ...wechatTopics]
    .flatMap(([, { blocks }]) => blocks)
    .flatMap((block) => (typeof block === 'string' ? [] : [[basename(block.src, '.png'), block.height] as const])),
);

// Chosen pictures come within seconds, from the build that `npm run dev` keeps up to date.
if (!names.length || !existsSync('dist/index.html')) {
  execFileSync('npm', ['run', 'build', '--', '--configuration', 'local'], { stdio: 'inherit' });
}
ensureChromium();

process.env['TZ'] = 'Asia/Shanghai';
pinClock();
// The samples count their days from when they are read.
const [{ createPlatform }, { operations }] = await Promise.all([
  import('../local-platform/framework/server'),
  import('../local-platform/operations'),
]);
const server = createPlatform(operations).listen(0, '127.0.0.1');
const browser = await chromium.launch({
  executablePath: findChromium(),
  // Letters between two pixels would go now to the one, now to the other.
  args: ['--disable-font-subpixel-positioning'],
});
const taken = new Set<string>();
mkdirSync(`src/${PICTURE_FOLDER}`, { recursive: true });

const studio: Studio = {
  browser,
  baseURL: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
  heightOf(name) {
    if (!heights.has(name)) throw new Error(`No topic has a picture "${name}".`);
    return heights.get(name)!;
  },
  async keep(name, png) {
    taken.add(name);
    const file = `src/${PICTURE_FOLDER}${name}.png`;
    if (existsSync(file) && (await lookAlike(png, readFileSync(file)))) return console.log(`unchanged ${file}`);
    writeFileSync(file, png);
    console.log(`${(png.length / 1024).toFixed(1).padStart(6)} kB ${file}`);
  },
};

/** Another build or browser draws the edge of a letter a little lighter, which nobody sees. */
async function lookAlike(...pngs: [Buffer, Buffer]): Promise<boolean> {
  const small = pngs.map((png) => sharp(png).removeAlpha().resize({ width: PICTURE_WIDTH }).raw().toBuffer());
  const [one, other] = await Promise.all(small);
  return one.length === other.length && one.every((value, place) => Math.abs(value - other[place]) < 32);
}

for (const [name, [person, way]] of walks) {
  if (names.length && !names.includes(name)) continue;
  pinClock();
  try {
    await way(await Phone.openAs(person, studio));
  } catch (error) {
    console.error(`\n✗ ${name}:`, error);
    process.exitCode = 1;
  }
  await Promise.all(browser.contexts().map((context) => context.close()));
}

const missing = names.length ? [] : [...heights.keys()].filter((name) => !taken.has(name));
if (missing.length) {
  console.error(`\nNo walk takes ${missing.join(', ')}.`);
  process.exitCode = 1;
}
await browser.close();
server.closeAllConnections();
server.close();
