/**
 * Formats and checks a feature's folders and files in seconds: types and templates, lint, specs.
 *
 *   npm run check -- src/common-modules/mall local-platform/mall e2e/mall.spec.ts
 */
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { type Step, sideBySide } from './steps';

const places = process.argv.slice(2).map((place) => relative('', place));
const missing = places.filter((place) => !statSync(place, { throwIfNoEntry: false }));
if (!places.length || missing.length) {
  if (missing.length) console.error(`There is no ${missing.join(', ')}.`);
  console.error('Usage: npm run check -- <folder or file> [<folder or file> …]');
  process.exit(2);
}

const isFolder = (place: string) => statSync(place).isDirectory();
const filesOf = (place: string) =>
  isFolder(place) ? readdirSync(place, { recursive: true }).map((name) => join(place, String(name))) : [place];

// It would bring the whole app.
const routeTable = join('src', 'app', 'feature.routes.ts');
const checked = places.filter((place) => place !== routeTable);
if (checked.length < places.length) console.log(`The types of ${routeTable} are left to the build.`);
// The app and what runs in Node are compiled with different settings, as in the whole project.
const inApp = checked.filter((place) => place.startsWith('src'));
const inNode = checked.filter((place) => !inApp.includes(place));
const specs = inApp.flatMap(filesOf).filter((file) => file.endsWith('.spec.ts'));
const files = new Set<string>();

/** A project of its own per call, so that several checks can run at once. */
function projectOf(parent: string, places: string[]) {
  const include = [...sources(places), fileFor('other-pages.d.ts', otherPages)];
  return fileFor(parent, JSON.stringify({ extends: resolve(parent), include }));
}

function fileFor(name: string, content: string) {
  const file = resolve('.angular/check', `${process.pid}.${name}`);
  mkdirSync('.angular/check', { recursive: true });
  writeFileSync(file, content);
  files.add(file);
  return file;
}

/** What the pages of other features are opened with stands beside their routes, which are left out: here, anything goes. */
const otherPages = `
  import '@core/navigation/page-params';
  declare module '@core/navigation/page-params' {
    interface PageParams { [other: string]: any }
    interface PageAnswers { [other: string]: any }
  }`;

/** With the declarations of what is no script, such as pictures: the platform takes types from the app, too. */
const sources = (folders: string[]) => [
  resolve('src/**/*.d.ts'),
  ...folders.map((place) => resolve(isFolder(place) ? join(place, '**/*.ts') : place.replace(/\.(html|css)$/, '.ts'))),
];

const steps: Step[] = [['lint', 'eslint', '--no-warn-ignored', '--no-error-on-unmatched-pattern', ...places]];
if (inNode.length) steps.push(['types', 'tsc', '-p', projectOf('tsconfig.node.json', inNode)]);
if (inApp.length) {
  steps.push(['types and templates', 'ngc', '-p', projectOf('tsconfig.app.json', inApp), '--noEmit']);
  const tests = projectOf('tsconfig.spec.json', [...inApp, 'src/test-setup.ts']);
  const only = specs.flatMap((file) => ['--include', file]);
  // The longest first. It tells of wrong types in the specs, too.
  if (specs.length) steps.unshift(['specs', 'ng', 'test', '--ts-config', relative('', tests), ...only]);
}

const formatted = await sideBySide([
  ['format', 'prettier', '--write', '--log-level', 'warn', '--ignore-unknown', ...places],
]);
const passed = await sideBySide(steps, steps.length);
files.forEach((file) => rmSync(file));
process.exitCode = formatted && passed ? 0 : 1;
