import { deviceInfo } from '#/platform/deviceInfo';
import { envConfig } from './environment';

/** If `baseUrl` contains one of these texts, the app uses a test environment. The first match counts. */
const environments = [
  ['dev', 'Dev'],
  ['int', 'Pre-Int'],
  ['test', 'Test'],
] as const;

/** For example "1.4.0 (12) Test". The live environment has no name. */
export function versionText() {
  const { appVersion, buildNumber } = deviceInfo;
  const environment = environments.find(([mark]) => envConfig.baseUrl.includes(mark))?.[1];
  return [appVersion, buildNumber && `(${buildNumber})`, environment].filter(Boolean).join(' ');
}
