// npm start: the app and the demo platform from a fresh clone.
import { spawn } from 'node:child_process';
import { buildBrowserApp, install, root } from './lib.mjs';

if (!install() || !buildBrowserApp()) process.exit(1);

const server = spawn(process.execPath, ['--import', 'tsx', 'demo/main.ts'], {
  cwd: root,
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
