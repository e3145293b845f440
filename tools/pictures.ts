/**
 * Draws the app's PNG pictures from their SVG sources: `tools/pictures/<path>.svg` becomes `src/assets/<path>.png`, in
 * the size that the source names. With words, only the sources whose path contains one of them.
 *
 *   npm run pictures -- banner
 *
 * Needs the font Noto Sans CJK SC for the texts in the pictures (Debian: apt-get install fonts-noto-cjk). Commit what it
 * writes.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import sharp from 'sharp';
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
  const png = await sharp(drawn).png({ palette: true, quality: 90, effort: 10 }).toBuffer();
  const target = join('src/assets', path.replace(/svg$/, 'png'));
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, png);
  console.log(`${(png.length / 1024).toFixed(1).padStart(5)} kB  ${target}`);
}
await browser.close();
