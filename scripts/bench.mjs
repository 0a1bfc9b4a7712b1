// npm run bench: measures how long viewers have to wait. Each figure is the median of a few runs. See measure.mts.
import { buildBrowserApp, install, run } from './lib.mjs';

const ready = install() && (process.env.APP_FOLDER || buildBrowserApp());
process.exit(ready && run(process.execPath, ['--import', 'tsx', 'scripts/measure.mts']) ? 0 : 1);
