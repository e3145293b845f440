/**
 * Checks one folder in seconds: its types and templates, its lint, its specs.
 *
 *   npm run check -- src/common-modules/health-record
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';

const folders = process.argv.slice(2);
if (!folders.length || !folders.every((folder) => statSync(folder, { throwIfNoEntry: false })?.isDirectory())) {
  console.error('Usage: npm run check -- <folder> [<folder> …]');
  process.exit(2);
}

const cache = resolve('.angular/check');
const inApp = folders.filter((folder) => relative('src', folder).split('/')[0] !== '..');
const hasSpec = (folder: string) =>
  readdirSync(folder, { recursive: true }).some((name) => String(name).endsWith('.spec.ts'));

function run(title: string, command: string, args: string[]) {
  console.log(`\n— ${title}`);
  const { status } = spawnSync('npx', [command, ...args], { stdio: 'inherit' });
  if (status !== 0) process.exitCode = 1;
}

/** A project of its own per call, so that checks of several folders can run side by side. */
function projectOf(parent: string, include: string[]) {
  mkdirSync(cache, { recursive: true });
  const file = join(cache, `tsconfig.${process.pid}.json`);
  const compilerOptions = { noEmit: true, incremental: false };
  writeFileSync(file, JSON.stringify({ extends: resolve(parent), compilerOptions, include, exclude: [] }));
  return file;
}

const sources = folders.map((folder) => resolve(folder, '**/*.ts'));
if (inApp.length === folders.length) {
  run('types and templates', 'ngc', ['-p', projectOf('tsconfig.spec.json', [...sources, resolve('src/**/*.d.ts')])]);
} else {
  run('types', 'tsc', ['-p', projectOf('tsconfig.node.json', sources)]);
}
run('lint', 'eslint', folders);
const withSpecs = inApp.filter(hasSpec);
if (withSpecs.length)
  run('specs', 'ng', ['test', ...withSpecs.flatMap((folder) => ['--include', `${folder}/**/*.spec.ts`])]);
