/** @jest-environment node */
import { type ChildProcess, spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';

let dev: ChildProcess;

// The negative number addresses the process group, which `detached` creates, so the servers that
// the script starts end too.
afterAll(() => process.kill(-(dev.pid as number)));

test('the development server only accepts requests from this machine', async () => {
  // Steps of two keep the port pairs of neighbouring process ids apart: 12345 gives 28790 and
  // 28791.
  const port = 28_100 + (process.pid % 1000) * 2;
  const answers = (host: string) =>
    fetch(`http://${host}:${port}/`).then(
      () => true,
      () => false,
    );
  dev = spawn(process.execPath, ['scripts/dev.mjs'], {
    detached: true,
    stdio: 'ignore',
    env: {
      ...process.env,
      NODE_ENV: 'development',
      PORT: `${port + 1}`,
      RCT_METRO_PORT: `${port}`,
    },
  });
  // Before the server runs, the check below would pass for nothing.
  while (!(await answers('127.0.0.1'))) await wait(200);
  // A server that listened to the network would answer at this address, too.
  expect(await answers('127.0.0.2')).toBe(false);
});
