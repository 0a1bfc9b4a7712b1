import { deviceInfo } from '#/platform/deviceInfo';
import { envConfig } from './environment';

/** Parts of `baseUrl` that show that it isn't the live platform. The first match counts. */
const environments = [
  ['dev', 'Dev'],
  ['int', 'Pre-Int'],
  ['test', 'Test'],
] as const;

/** For example "1.4.0 (12) Test". The name of the live platform is left out. */
export function versionText() {
  const { appVersion, buildNumber } = deviceInfo;
  const environment = environments.find(([mark]) => envConfig.baseUrl.includes(mark))?.[1];
  return [appVersion, buildNumber && `(${buildNumber})`, environment].filter(Boolean).join(' ');
}
