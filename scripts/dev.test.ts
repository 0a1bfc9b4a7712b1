/** @jest-environment node */
import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';

test('the sources are served to this machine only', async () => {
  const port = 28_100 + (process.pid % 1000) * 2;
  const answers = (host: string) =>
    fetch(`http://${host}:${port}/`).then(
      () => true,
      () => false,
    );
  const dev = spawn(process.execPath, ['scripts/dev.mjs'], {
    detached: true,
    stdio: 'ignore',
    env: {
      ...process.env,
      NODE_ENV: 'development',
      PORT: `${port + 1}`,
      RCT_METRO_PORT: `${port}`,
    },
  });
  try {
    for (let tries = 0; tries < 200 && !(await answers('127.0.0.1')); tries += 1) await wait(200);
    expect(await answers('127.0.0.1')).toBe(true);
    // Whoever listens to the network answers here, too.
    expect(await answers('127.0.0.2')).toBe(false);
  } finally {
    process.kill(-(dev.pid as number));
  }
});
