import { chromium } from '@playwright/test';
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The first has no windows to draw, and takes little more than half the time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The browser for tests and measurements: the setting `CHROMIUM_PATH`, else the first one on the PATH. */
export function findChromium(): string | undefined {
  if (process.env['CHROMIUM_PATH']) return process.env['CHROMIUM_PATH'];
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

/** Installs a browser where there is none, and says so. */
export function ensureChromium(): void {
  if (findChromium() || existsSync(chromium.executablePath())) return;
  const system = readSystem();
  if (/^ID="?debian/m.test(system)) {
    console.log('\nNo Chromium found: installing it with apt-get, with a font for Chinese texts.');
    const sudo = process.getuid?.() === 0 ? [] : ['sudo'];
    run([...sudo, 'apt-get', 'update', '-q']);
    run([...sudo, 'apt-get', 'install', '-q', '-y', 'chromium-headless-shell', 'fonts-noto-cjk']);
  } else {
    console.log('\nNo Chromium found: installing the one that comes with Playwright.');
    // Debian's relatives have no such package, but Playwright knows what libraries and fonts they need.
    const libraries = /^ID_LIKE=.*debian/m.test(system) ? ['--with-deps'] : [];
    run(['npx', 'playwright', 'install', ...libraries, 'chromium']);
  }
}

function run([command, ...args]: string[]) {
  const { status } = spawnSync(command, args, { stdio: 'inherit' });
  if (status !== 0) throw new Error(`${command} ${args.join(' ')} failed`);
}

function isExecutable(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function readSystem(): string {
  return existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
}
