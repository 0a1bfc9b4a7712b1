// npm start: the app and the demo platform from a fresh clone.
import { buildBrowserApp, install, run } from './lib.mjs';

const ready = install() && buildBrowserApp();
process.exit(ready && run(process.execPath, ['--import', 'tsx', 'demo/main.ts']) ? 0 : 1);
