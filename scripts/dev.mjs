// npm run dev: the app with fast refresh, against the demo platform.
import { spawn } from 'node:child_process';
import { install, root, runTool } from './lib.mjs';

const PLATFORM_PORT = process.env.PORT ?? '8080';

if (!install()) process.exit(1);
const platform = spawn(process.execPath, ['--import', 'tsx', 'demo/main.ts'], {
  cwd: root,
  // Hides the output of the demo platform: it names an address with the last build of the app, which has no fast
  // refresh.
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...process.env, PORT: PLATFORM_PORT },
});
process.on('exit', () => platform.kill());
runTool('expo/bin/cli', ['start', '--web', '--localhost'], {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_PUBLIC_BASE_URL: `http://localhost:${PLATFORM_PORT}/`,
});
