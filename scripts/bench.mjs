// npm run bench: what a viewer waits for, each line a median of a few runs. See measure.mts.
import { buildBrowserApp, install, run } from './lib.mjs';

const ready = install() && (process.env.APP_FOLDER || buildBrowserApp());
process.exit(ready && run(process.execPath, ['--import', 'tsx', 'scripts/measure.mts']) ? 0 : 1);
