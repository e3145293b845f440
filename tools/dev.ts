/** For work on the code: builds on every save, has open pages load again, and restarts the platform when its files change. */
import { spawn } from 'node:child_process';

const commands = [
  'ng build --configuration development --watch',
  'tsx watch --clear-screen=false local-platform/main.ts --reload-pages',
];

/** Both collect their garbage late unless told otherwise: a watching build kept a gigabyte more than it needs. */
const env = { ...process.env, NODE_OPTIONS: '--max-old-space-size=2400', GOGC: '40' };

const children = commands.map((command) => spawn('npx', command.split(' '), { stdio: 'inherit', env }));
for (const child of children) {
  child.on('exit', (code) => {
    children.forEach((other) => other.kill());
    process.exitCode = code ?? 0;
  });
}
