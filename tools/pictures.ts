/**
 * Draws the app's PNG pictures from their SVG sources: `tools/pictures/<path>.svg` becomes `src/assets/<path>.png`, in
 * the size that the source names. With words, only the sources whose path contains one of them.
 *
 *   npm run pictures -- banner
 *
 * Needs pngquant, and for the texts in the pictures the font Noto Sans CJK SC (Debian: apt-get install pngquant
 * fonts-noto-cjk). Commit what it writes.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { ensureChromium, findChromium } from './chromium';

const sources = 'tools/pictures';
const words = process.argv.slice(2);
const parts = readFileSync(join(sources, 'parts.svg'), 'utf8');
const pictures = readdirSync(sources, { recursive: true, encoding: 'utf8' })
  .filter((path) => path.endsWith('.svg') && path !== 'parts.svg')
  .filter((path) => !words.length || words.some((word) => path.includes(word)))
  .sort();

ensureChromium();
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const path of pictures) {
  await page.setContent(`<body style="margin:0">${parts}${readFileSync(join(sources, path), 'utf8')}`);
  const drawn = await page.locator('svg').last().screenshot({ omitBackground: true });
  const png = execFileSync('pngquant', ['--strip', '--speed=1', '64', '-'], { input: drawn });
  const target = join('src/assets', path.replace(/svg$/, 'png'));
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, png);
  console.log(`${(png.length / 1024).toFixed(1).padStart(5)} kB  ${target}`);
}
await browser.close();
