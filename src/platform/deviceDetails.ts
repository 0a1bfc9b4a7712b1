import { deviceInfo } from './deviceInfo';
import { systemName } from './deviceKind';
import platformFlags from './flags';

/** The names and the fixed values of these fields are those that the backend expects. */
export async function getDeviceDetails() {
  return {
    isp: '',
    sname: '',
    device_id: await deviceInfo.getDeviceId(),
    manufacturer: deviceInfo.manufacturer,
    locale: 'en-us',
    browser_name: '',
    device_type: 'open',
    browser_version: null,
    last_usage: Date.now(),
    model: deviceInfo.model,
    operating_system: systemName,
    platform: platformFlags.platform,
    device_platform: platformFlags.platform,
    app_version: deviceInfo.appVersion,
    device_category: platformFlags.isTV ? 'large' : 'small',
    device_name: `${deviceInfo.name} ${deviceInfo.model}`.trim(),
  };
}
