// npm run dev: the app with fast refresh, against the demo platform.
import { spawn } from 'node:child_process';
import { install, root, runTool } from './lib.mjs';

const PLATFORM_PORT = process.env.PORT ?? '8080';

if (!install()) process.exit(1);
const platform = spawn(process.execPath, ['--import', 'tsx', 'demo/main.ts'], {
  cwd: root,
  // It would name its own address, where the app is as it was built last.
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...process.env, PORT: PLATFORM_PORT },
});
process.on('exit', () => platform.kill());
runTool('expo/bin/cli', ['start', '--web', '--localhost'], {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_PUBLIC_BASE_URL: `http://localhost:${PLATFORM_PORT}/`,
});
