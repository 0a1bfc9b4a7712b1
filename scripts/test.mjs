// npm test: runs all checks and tests, also in a fresh clone. `--quick` leaves out the device bundles and journeys.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './findBrowser.js';
import { buildBrowserApp, exportApp, install, run, runTool } from './lib.mjs';

const quick = process.argv.includes('--quick');
const scratch = mkdtempSync(join(tmpdir(), 'viewer-tests-'));
const totals = { passed: 0, failed: 0 };
/** Names of journeys that failed at first and passed when they were repeated. */
const repeated = [];

function step(name, work) {
  console.log(`\n== ${name}`);
  const began = Date.now();
  const failedBefore = totals.failed;
  const passed = work();
  if (passed) totals.passed += 1;
  // Adds nothing if failed tests of this step are counted already.
  else if (totals.failed === failedBefore) totals.failed += 1;
  console.log(
    `== ${name}: ${passed ? 'passed' : 'FAILED'} (${Math.round((Date.now() - began) / 1000)} s)`,
  );
  return passed;
}

function jest(project, ...options) {
  const report = join(scratch, `${project}.json`);
  const passed = runTool('jest/bin/jest.js', [
    '--selectProjects',
    project,
    '--json',
    `--outputFile=${report}`,
    ...options,
  ]);
  const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(report, 'utf8'));
  for (const { status, invocations, title } of testResults.flatMap(
    (file) => file.assertionResults,
  )) {
    if (status === 'passed' && invocations > 1) repeated.push(title);
  }
  totals.passed += numPassedTests;
  totals.failed += numFailedTests;
  return passed && numPassedTests > 0;
}

/** Installs a browser for the journeys if there is none, but only as root on Debian. */
function ensureBrowser() {
  if (findBrowser()) return true;
  if (process.getuid?.() === 0 && run('apt-get', ['update', '-qq'])) {
    run('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell']);
  }
  if (findBrowser()) return true;
  console.log('No Chromium found: install it or name it in CHROMIUM.');
  return false;
}

if (step('Install', install)) {
  step('Types', () => runTool('typescript/bin/tsc', ['-p', '.']));
  step('Lint', () => runTool('@biomejs/biome/bin/biome', ['check', '.']));
  step('Layers', () => run(process.execPath, ['scripts/layers.mjs']));
  step('Unused code', () => runTool('knip/bin/knip.js', ['--no-progress']));
  step('Component tests', () => jest('app', '--selectProjects', 'evenings'));
  if (!quick) {
    for (const platform of ['android', 'ios']) {
      step(`Bundle for ${platform}`, () => exportApp(platform, join(scratch, platform)));
    }
    if (step('Browser app', buildBrowserApp) && step('Browser', ensureBrowser)) {
      // Test files can run in parallel, because each has its own browser and demo platform. Mostly they wait for
      // playback, so there can be one for each core.
      step('Journeys', () => jest('journeys', '--maxWorkers=100%'));
    }
  }
}

rmSync(scratch, { recursive: true, force: true });
for (const title of repeated) console.log(`Passed only when it was repeated: ${title}`);
console.log(`\n${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed ? 1 : 0);
