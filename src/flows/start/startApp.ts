import { AppUpgradeModal, type Theme } from '#/components';
import { getText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { exitApp, openLink } from '#/platform/system';
import { fetchTenant, reloadConfiguration } from '#/services/configuration';
import { renewSession } from '#/services/interceptors';
import { appLanguage } from '#/services/language';
import { subscriberId } from '#/services/session';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { AppUpgrade } from '#/store/types';
import { getAppUpdateInfo } from '#/utils/appUpdate';
import { firstConfiguration, firstProfiles } from './firstAnswers';

/** The version that was recommended last. The viewer is only asked once for each version, until the app restarts. */
let recommended: string | undefined;

/** If the installed version is too old, the viewer can't close the dialog. */
function announceUpdate(appUpgrade?: AppUpgrade) {
  const { isForceUpdate, isRecommendedUpdate, title, message, appUrl } = getAppUpdateInfo(
    appUpgrade,
    deviceInfo.appVersion,
    appLanguage(),
    platformFlags.isIOS ? 'IOS' : 'ANDROID',
  );
  const isNew = recommended !== appUpgrade?.recommendedUpgradeVersion;
  if (isForceUpdate || (isRecommendedUpdate && isNew)) {
    recommended = appUpgrade?.recommendedUpgradeVersion;
    AppUpgradeModal.show({
      title: title ?? getText('app_update_available'),
      subTitle: message,
      actionButtonText: getText('update'),
      cancelButtonText: isRecommendedUpdate ? getText('skip') : '',
      popUpType: isRecommendedUpdate,
      actionButtonOnPress: async () => {
        if ((await openLink(appUrl)) && isForceUpdate) exitApp();
      },
    });
  }
}

async function fetchTheme(): Promise<Theme | null> {
  const { tenantCode, auxData, logoFilePath, ...colours } = await fetchTenant();
  if (!tenantCode || tenantCode === 'master') return null;
  return {
    ...auxData,
    appLogo: logoFilePath ? { uri: `${auxData?.cloudFront}/${logoFilePath}` } : undefined,
    headingsColor: colours.secondaryColor,
    primaryColor: colours.primaryColor,
  };
}

/** Rejects if the configuration or the menu can't be fetched. The app then can't show its first page. */
export async function startApp(applyTheme: (theme: Theme) => void) {
  // A damaged account record has no id. The response to a token refresh contains the account and repairs it.
  if (selectIsSignedIn(store.getState()) && !subscriberId()) await renewSession();
  // The profile picker opens next and needs the profiles. Televisions have no profiles.
  if (selectIsSignedIn(store.getState()) && !platformFlags.isTV) firstProfiles.ask();
  fetchTheme().then(
    (theme) => theme && applyTheme(theme),
    () => {},
  );
  const { appUpgrade } = await firstConfiguration.take();
  announceUpdate(appUpgrade);
}

/** For an app that was never closed. */
export async function renewConfiguration() {
  const { appUpgrade } = await reloadConfiguration();
  announceUpdate(appUpgrade);
}
