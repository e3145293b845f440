/** Runs every check of the project: first what needs no browser, side by side, then the journeys through the built app. */
import { spawnSync } from 'node:child_process';
import { ensureChromium } from './chromium';
import { sideBySide } from './steps';

process.loadEnvFile('tools/build.env');
const passed = await sideBySide([
  // The longest first.
  ['Unit tests', 'ng', 'test'],
  ['Lint', 'eslint', '.'],
  ['Build for the local platform', 'ng', 'build', '--configuration', 'local'],
  ['Production build', 'ng', 'build', '--output-path', '.angular/production'],
  ['Types and templates', 'ngc', '-p', 'tsconfig.spec.json', '--noEmit'],
  ['Format', 'prettier', '--check', '--log-level', 'warn', '.'],
  ['Types of the platform and the tools', 'tsc', '-p', 'tsconfig.node.json'],
]);
if (!passed) process.exit(1);

ensureChromium();
console.log('\nBrowser tests');
const browserTests = ['playwright', 'test', '--forbid-only', '--workers=75%', '--retries=1'];
process.exitCode = spawnSync('npx', browserTests, { stdio: 'inherit' }).status ?? 1;
