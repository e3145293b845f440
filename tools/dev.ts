/** For work on the code: builds on every save and restarts the platform when its own files change. */
import { spawn } from 'node:child_process';

const commands = [
  'ng build --configuration development --watch',
  'tsx watch --clear-screen=false local-platform/main.ts',
];

const children = commands.map((command) => spawn('npx', command.split(' '), { stdio: 'inherit' }));
for (const child of children) {
  child.on('exit', (code) => {
    children.forEach((other) => other.kill());
    process.exitCode = code ?? 0;
  });
}
