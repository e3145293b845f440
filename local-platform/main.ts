/*
 * Starts the local platform on the loopback address, then prints its URL and the sample logins
 * once it listens. An error of the server, such as a port in use, ends the process.
 */
import { mkdirSync, watch } from 'node:fs';
import { reloadPages } from './framework/lines';
import { createPlatform } from './framework/server';
import { operations } from './operations';
import { SAMPLE_PASSWORD, sampleLogins } from './people/accounts';
import { SMS_CODE } from './people/login';

const port = Number(process.env['PORT'] || 4200);
const roles: Record<string, string> = {
  patient: '普通用户',
  doctor: '专业用户',
  assistant: '助理用户',
  all: '未选角色',
};

const server = createPlatform(operations);
server.on('error', (error) => {
  console.error(`The platform could not start: ${error.message}. PORT=4201, say, gives it another port.`);
  process.exit(1);
});
server.listen(port, '127.0.0.1', () => {
  console.log(`\n  http://localhost:${port}\n`);
  for (const { name, phone, roleType } of sampleLogins) console.log(`  ${phone}  ${roles[roleType]}  ${name}`);
  console.log(`\n  Password ${SAMPLE_PASSWORD}, SMS code ${SMS_CODE}\n`);
});

// For `npm run dev`: a build writes one file after the other.
if (process.argv.includes('--reload-pages')) {
  let last: NodeJS.Timeout | undefined;
  // watch throws when the folder is missing, as before a first build.
  mkdirSync('dist', { recursive: true });
  watch('dist', () => {
    clearTimeout(last);
    // Each new change puts the reload off again, so pages reload once, when dist has been quiet
    // for half a second.
    last = setTimeout(reloadPages, 500);
  });
}
