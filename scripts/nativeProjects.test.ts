/** @jest-environment node */
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const root = path.join(__dirname, '..');
let folder: string;

// Prebuild writes the `android` and `ios` folders into its working directory, so each case gets a
// fresh temporary project and the repository's own folders stay untouched.
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'native-'));
  for (const name of ['app.json', 'app.config.js', 'package.json']) {
    copyFileSync(path.join(root, name), path.join(folder, name));
  }
  // Linked, not copied, so anything written below these two folders would land in the repository
  // itself.
  for (const name of ['node_modules', 'src']) {
    symlinkSync(path.join(root, name), path.join(folder, name));
  }
});
// Removes the links but not the folders they point to.
afterEach(() => rmSync(folder, { recursive: true }));

test.each([
  ['phones', '0'],
  ['televisions', '1'],
])('the native projects for %s have all required settings', (devices, EXPO_TV) => {
  // Throws if the command exits with an error, which fails the test before any file is read. The
  // relative path resolves in `folder`, through the linked `node_modules`.
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
    cwd: folder,
    stdio: 'pipe',
    env: { ...process.env, EXPO_TV, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  const read = (file: string) => readFileSync(path.join(folder, file), 'utf8');

  // Matches only if `navigation` is the last of several values.
  expect(read('android/app/src/main/AndroidManifest.xml')).toMatch(
    /configChanges="[^"]*\|navigation"/,
  );
  const gradle = read('android/app/build.gradle');
  expect(gradle).toContain('coreLibraryDesugaringEnabled true');
  expect(gradle).toContain("coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:");
  expect(read('android/gradle.properties')).toContain('RNVideo_useExoplayerIMA=true');

  const podfile = read('ios/Podfile');
  const isForPhones = devices === 'phones';
  expect(podfile).toContain(isForPhones ? 'platform :ios' : 'platform :tvos');
  // Checks both directions: for televisions, the line must be absent.
  expect(podfile.includes('$RNVideoUseGoogleIMA = true')).toBe(isForPhones);
  expect(read('ios/Mivo/Mivo.entitlements').includes('applesignin')).toBe(isForPhones);
});
