/*
 * Compares the app's version with two limits and returns which update applies, with its texts and
 * store address. A forced update rules out a recommended one.
 */
import { APP_STORE_URLS } from '#/constants/appStores';
import type { AppUpgrade } from '#/store/types';
import { textIn } from './languages';

/** Compares numbers, not texts: "1.9" is older than "1.10". */
function isOlder(version: string, than: string) {
  const numbers = version.split('.').map(Number);
  const others = than.split('.').map(Number);
  for (let i = 0; i < Math.max(numbers.length, others.length); i += 1) {
    // Missing parts count as 0, so "2" equals "2.0". For "1.9" and "1.10" the differences are 0
    // and -1, so the first is older.
    const difference = (numbers[i] || 0) - (others[i] || 0);
    if (difference) return difference < 0;
  }
  return false;
}

export function getAppUpdateInfo(
  appUpgrade: AppUpgrade = {},
  appVersion = '',
  language = 'en',
  operatingSystem = '',
) {
  const { forceUpgradeVersion, recommendedUpgradeVersion } = appUpgrade;
  const isForceUpdate = !!forceUpgradeVersion && isOlder(appVersion, forceUpgradeVersion);
  const isRecommendedUpdate =
    !isForceUpdate && !!recommendedUpgradeVersion && isOlder(appVersion, recommendedUpgradeVersion);
  // Without an update these are still the recommended texts, so the flags decide whether to show
  // them.
  const [title, message] = isForceUpdate
    ? [appUpgrade.forceUpgradeTitle, appUpgrade.forceUpgradeMessage]
    : [appUpgrade.recommendedTitle, appUpgrade.recommendedUpgradeMessage];
  return {
    isForceUpdate,
    isRecommendedUpdate,
    title: textIn(title, language),
    message: textIn(message, language),
    appUrl: APP_STORE_URLS[operatingSystem.toUpperCase()] ?? '',
  };
}
