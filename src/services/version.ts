import { deviceInfo } from '#/platform/deviceInfo';
import { envConfig } from './environment';

/** Marks of the addresses that are not the live platform's; the first that fits counts. */
const environments = [
  ['dev', 'Dev'],
  ['int', 'Pre-Int'],
  ['test', 'Test'],
] as const;

/** The app's version, and the platform that it was built for unless that is the live one. */
export function versionText() {
  const { appVersion, buildNumber } = deviceInfo;
  const environment = environments.find(([mark]) => envConfig.baseUrl.includes(mark))?.[1];
  return [appVersion, buildNumber && `(${buildNumber})`, environment].filter(Boolean).join(' ');
}
