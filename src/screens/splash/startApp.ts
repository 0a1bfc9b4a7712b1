import { AppUpgradeModal, type Theme } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { t } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { exitApp, openLink } from '#/platform/system';
import { fetchTenant, reloadConfiguration } from '#/services/configuration';
import type { AppUpgrade } from '#/store/records';
import { getAppUpdateInfo } from '#/utils/appUpdate';

/** Blocks the app behind the update notice when this version is too old; true when it does. */
function demandUpdate(appUpgrade?: AppUpgrade) {
  const language = LocalStorageService.getItem<string>(AsyncStorageKey.SELECTED_LANGUAGE) ?? 'EN';
  const update = getAppUpdateInfo(
    appUpgrade,
    deviceInfo.appVersion,
    language,
    platformFlags.isIOS ? 'IOS' : 'ANDROID',
  );
  if (!update.isForceUpdate) return false;
  AppUpgradeModal.show({
    title: update.title ?? t('app_update_available'),
    subTitle: update.message,
    actionButtonText: t('update'),
    popUpType: false,
    actionButtonOnPress: async () => {
      if (await openLink(update.appUrl)) exitApp();
    },
  });
  return true;
}

/** The tenant's own looks; the app's stay for the master tenant and after a failure. */
async function fetchTheme(): Promise<Theme | null> {
  const { tenantCode, auxData, logoFilePath, ...colours } = await fetchTenant();
  if (!tenantCode || tenantCode === 'master') return null;
  return {
    ...auxData,
    appLogo: { uri: `${auxData?.cloudFront}/${logoFilePath}` },
    headingsColor: colours.secondaryColor,
    primaryColor: colours.primaryColor,
  };
}

/** Fetches what the app starts with; rejects when the platform gives no configuration or menu. */
export async function startApp(applyTheme: (theme: Theme) => void) {
  const { appUpgrade } = await reloadConfiguration();
  if (demandUpdate(appUpgrade)) return;
  fetchTheme().then(
    (theme) => theme && applyTheme(theme),
    () => {},
  );
}
