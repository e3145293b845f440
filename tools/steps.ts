import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

/** What a step is called, and its command with the arguments, as for `npx`. */
export type Step = [title: string, command: string, ...args: string[]];

/**
 * Runs independent steps side by side, the first ones first. Each says how long it took; one that fails prints its output
 * in one piece. Tells whether all have passed.
 */
export async function sideBySide(steps: Step[], atOnce = Math.ceil(availableParallelism() / 2)): Promise<boolean> {
  const waiting = [...steps];
  let passed = true;
  const worker = async () => {
    for (let step = waiting.shift(); step; step = waiting.shift()) passed = (await run(step)) && passed;
  };
  await Promise.all(Array.from({ length: atOnce }, worker));
  return passed;
}

function run([title, ...command]: Step): Promise<boolean> {
  const started = Date.now();
  const output: Buffer[] = [];
  const child = spawn('npx', command, { stdio: ['ignore', 'pipe', 'pipe'] });
  child.stdout.on('data', (data: Buffer) => output.push(data));
  child.stderr.on('data', (data: Buffer) => output.push(data));
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const time = `${Math.round((Date.now() - started) / 1000)} s`;
      if (code === 0) console.log(`✓ ${title} (${time})`);
      else console.error(`\n✗ ${title} (${time}): ${command.join(' ')}\n${Buffer.concat(output)}`);
      resolve(code === 0);
    });
  });
}
