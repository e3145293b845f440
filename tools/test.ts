/** Runs every check of the project, the quick ones first, and stops at the first that fails. */
import { spawnSync } from 'node:child_process';
import { ensureChromium } from './chromium';

const steps: [title: string, command: string][] = [
  ['Types and templates', 'ngc -p tsconfig.spec.json --noEmit'],
  ['Types of the platform and the tools', 'tsc -p tsconfig.node.json'],
  ['Lint', 'eslint .'],
  ['Format', 'prettier --check --log-level warn .'],
  ['Unit tests', 'ng test'],
  ['Production build', 'ng build'],
  ['Build for the local platform', 'ng build --configuration local'],
  ['Browser tests', 'playwright test'],
];

for (const [title, command] of steps) {
  console.log(`\n=== ${title}`);
  if (title === 'Browser tests') ensureChromium();
  const started = Date.now();
  const { status } = spawnSync('npx', command.split(' '), { stdio: 'inherit' });
  if (status !== 0) {
    console.error(`\n${title}: failed (${command})`);
    process.exit(1);
  }
  console.log(`${title}: ${Math.round((Date.now() - started) / 1000)} s`);
}
