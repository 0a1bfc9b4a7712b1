import path from 'node:path';
import { build, type Plugin } from 'esbuild';

const folder = path.join(__dirname, 'app');
const standIn = (name: string) => path.join(folder, 'standIns', name);

/** What the app imports, and what the simulation gives it instead. Everything else is the real app. */
const standIns: [RegExp, string][] = [
  [/^react-native$/, standIn('reactNative.ts')],
  [/^@react-navigation\/native$/, standIn('navigation.ts')],
  [/^#\/platform\/video$/, standIn('video.tsx')],
  [/^#\/(components|analytics)$|^(react-native-|expo-|shaka-player)/, standIn('nothing.cjs.ts')],
  [/\/(SubscribeModal|LinkHint|PlayerShell|Watermark)$/, standIn('nothing.cjs.ts')],
];

const exchange: Plugin = {
  name: 'stand-ins',
  setup({ onResolve }) {
    for (const [filter, file] of standIns) onResolve({ filter }, () => ({ path: file }));
  },
};

/** Returns the app as the body of a function, whose parameters are the device's globals: see `device.ts`. */
export async function bundleApp() {
  const { outputFiles } = await build({
    entryPoints: [path.join(folder, 'index.tsx')],
    absWorkingDir: path.dirname(folder),
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'app',
    jsx: 'automatic',
    // As for the browser: only there do all parts of the app run without a device.
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
    define: { 'process.env.NODE_ENV': '"production"' },
    plugins: [exchange],
    logLevel: 'error',
  });
  return `${outputFiles[0]?.text}\nreturn app;`;
}
