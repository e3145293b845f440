import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

/**
 * The first parts of all addresses, as the app's route tables name them. The tables are read as texts, since the code of
 * the first pages comes with them, which only a browser can load.
 */
export function topAddresses(): string[] {
  const tables = ['app.routes.ts', 'feature.routes.ts'].map((name) => readFileSync(join('src/app', name), 'utf8'));
  return [...new Set([...tables.join().matchAll(/\bpath: '([\w-]+)/g)].map(([, name]) => name))];
}

/** The addresses that the code opens, each with the file that names it. An id in the middle becomes that of a community. */
export function addressesInCode(features: string[]): Map<string, string> {
  const calls = /appNavCtrl\s*\.(?:push|startModule|replace|back)(?:<[^(]*>)?\(\s*(['"`])([^'"`]+)\1/g;
  // Menus, and addresses that are chosen before they are opened.
  const tables = new RegExp(String.raw`(['"\`])/?((?:${features.join('|')})/[^'"\`\s]+)\1`, 'g');
  const found = new Map<string, string>();
  for (const name of readdirSync('src', { recursive: true }).map(String)) {
    // The paths of servers look alike.
    if (!/\.(ts|html)$/.test(name) || /\.(spec|server|apis|routes|module)\.ts$/.test(name)) continue;
    const text = readFileSync(join('src', name), 'utf8').replace(/^\s*(\*|\/\/|\/\*).*$/gm, '');
    for (const [, , address] of [...text.matchAll(calls), ...text.matchAll(tables)]) {
      // Where the first or the last part is put together, the code names no page.
      if (address.startsWith('${') || address.endsWith('}')) continue;
      found.set(address.replace(/\$\{[^}]*\}/g, '501').replace(/^\/|[?#].*$/g, ''), `src/${name}`);
    }
  }
  return found;
}
