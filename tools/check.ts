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

// The app and what runs in Node are compiled with different settings, as in the whole project.
const inApp = places.filter((place) => place.startsWith('src'));
const inNode = places.filter((place) => !inApp.includes(place));
const specs = inApp.flatMap(filesOf).filter((file) => file.endsWith('.spec.ts'));
const projects: string[] = [];

/** A project of its own per call, so that several checks can run at once. */
function projectOf(parent: string, include: string[]) {
  const file = resolve('.angular/check', `${process.pid}.${parent}`);
  mkdirSync('.angular/check', { recursive: true });
  const compilerOptions = { noEmit: true, incremental: false };
  writeFileSync(file, JSON.stringify({ extends: resolve(parent), compilerOptions, include, exclude: [] }));
  projects.push(file);
  return file;
}

/** With the declarations of what is no script, such as pictures: the platform takes types from the app, too. */
const sources = (folders: string[]) => [
  resolve('src/**/*.d.ts'),
  ...folders.map((place) => resolve(isFolder(place) ? join(place, '**/*.ts') : place.replace(/\.(html|css)$/, '.ts'))),
];

const steps: Step[] = [['lint', 'eslint', '--no-warn-ignored', '--no-error-on-unmatched-pattern', ...places]];
if (inApp.length) {
  steps.push(['types and templates', 'ngc', '-p', projectOf('tsconfig.spec.json', sources(inApp))]);
}
if (inNode.length) steps.push(['types', 'tsc', '-p', projectOf('tsconfig.node.json', sources(inNode))]);
if (specs.length) steps.unshift(['specs', 'ng', 'test', ...specs.flatMap((file) => ['--include', file])]);

const formatted = await sideBySide([
  ['format', 'prettier', '--write', '--log-level', 'warn', '--ignore-unknown', ...places],
]);
const passed = await sideBySide(steps, steps.length);
projects.forEach((file) => rmSync(file));
process.exitCode = formatted && passed ? 0 : 1;
