// npm start: installs everything, builds the browser app and serves it with the demo platform.
import { spawn } from 'node:child_process';
import { buildBrowserApp, install, root } from './lib.mjs';

if (!install() || !buildBrowserApp()) process.exit(1);

const server = spawn(process.execPath, ['--import', 'tsx', 'demo/main.ts'], {
  cwd: root,
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
