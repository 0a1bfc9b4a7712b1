// Functions for the npm scripts. These run before anything is installed, so they may only use the modules of Node.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync } from 'node:zlib';
import { appSettings } from './appSettings.js';
import { startLogo } from './logo.js';
import { pageHeaders } from './pageHeaders.js';
import { pageRequests } from './pageRequests.js';

export const root = fileURLToPath(new URL('..', import.meta.url));

const quietExpo = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
/** Removes unused exports, which makes the first load a tenth smaller. */
const treeShaking = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/** Runs a command and shows its output. Returns whether it has succeeded. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  });
  return status === 0;
}

export const runTool = (tool, args, env) =>
  run(process.execPath, [join(root, 'node_modules', tool), ...args], env);

function filesBelow(path) {
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)));
}

function fingerprint(names, settings) {
  const hash = createHash('sha256').update(settings);
  for (const file of names.flatMap((name) => filesBelow(join(root, name)))) {
    hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Runs `work` only if the files have changed since it last succeeded. */
function onceFor(names, stampFile, work, settings = '') {
  const stamp = join(root, stampFile);
  const current = fingerprint(names, settings);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) return true;
  if (!work()) return false;
  writeFileSync(stamp, current);
  return true;
}

export const install = () =>
  onceFor(['package.json', 'package-lock.json'], 'node_modules/.installed', () =>
    run('npm', [existsSync(join(root, 'node_modules')) ? 'install' : 'ci']),
  );

export const exportApp = (platform, folder) =>
  runTool('expo/bin/cli', ['export', '--platform', platform, '--output-dir', folder], {
    ...quietExpo,
    ...(platform === 'web' && treeShaking),
    NODE_ENV: 'production',
  });

/**
 * Adds the logo to `index.html`, the icon for the home screens of iPhones, and a script that sends the app's first
 * requests early. Saves the page's headers for the server.
 */
function finishPage(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [, scriptFolder] = /src="([^"]+\/)index-/.exec(html);
  const names = readdirSync(join(folder, '_expo/static/js/web'));
  const addressOf = (name) => scriptFolder + names.find((file) => file.startsWith(`${name}-`));
  copyFileSync(join(root, 'src/assets/images/png/appIcon.png'), join(folder, 'touchIcon.png'));
  const touchIcon = `<link rel="apple-touch-icon" href="${scriptFolder.split('_expo')[0]}touchIcon.png"/>`;
  const finished = html
    .replace('</head>', () => `${touchIcon}${pageRequests(addressOf)}</head>`)
    .replace('<div id="root">', (root) => root + startLogo);
  writeFileSync(page, finished);
  writeFileSync(join(folder, 'headers.json'), JSON.stringify(pageHeaders(finished), null, 2));
}

/** Compresses the scripts as much as possible. The server couldn't do that while a browser waits. */
function compressScripts(folder) {
  const scripts = filesBelow(folder).filter((file) => file.endsWith('.js'));
  for (const file of scripts) writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file)));
}

const appSources = [
  'index.ts',
  'src',
  'public',
  'scripts/logo.js',
  'scripts/pageHeaders.js',
  'scripts/pageRequests.js',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

export function buildBrowserApp() {
  const build = () => {
    console.log('Building the browser app ...');
    if (!exportApp('web', 'dist')) return false;
    finishPage(join(root, 'dist'));
    compressScripts(join(root, 'dist'));
    return true;
  };
  return onceFor(appSources, 'dist/.built', build, appSettings());
}
