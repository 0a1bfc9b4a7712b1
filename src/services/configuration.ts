/*
 * Loads what the app needs to set itself up: platform configuration, feature flags, menu,
 * translated texts, languages and tenant. Most functions follow one path: request, conversion by a
 * reader, dispatch to the store. The platform id links them, since the configuration may replace
 * the id with which the menu and the texts are requested. `reloadConfiguration` deals with that
 * order.
 */
import { withOwnTexts } from '#/localisation';
import { store } from '#/store';
import {
  setConfigInfo,
  setFeatureFlags,
  setLanguagesList,
  setMenuDataList,
  setPlatformId,
} from '#/store/auth';
import { setDictionary, setSelectedLanguage } from '#/store/miscellaneous';
import { setDateLanguage } from '#/utils/dates';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { ServiceFailure } from './failures';
import { toFeatureFlags, toLanguage, toPlatformConfig, toTenant } from './readers/configuration';
import { toMenuItem } from './readers/menu';
import { list, textsByName } from './readers/reading';
import { accepted, sendGetRequest } from './requests';

/** Identifies this app in requests for its menu and texts. */
export const currentPlatformId = () => store.getState().auth.platformId ?? envConfig.platformId;

export async function fetchPlatformConfig() {
  const answer = await accepted(
    sendGetRequest<{ platformId?: string; data?: unknown }[]>(apiConstants.CONFIG_ID),
  );
  const { platformId, data } = answer.data?.[0] ?? {};
  // Throws before any dispatch, so an answer without data leaves the stored configuration and
  // platform id untouched.
  if (!data) throw new ServiceFailure({ envelope: answer });
  const config = toPlatformConfig(data);
  // An answer without an id keeps the current one, which falls back to the environment's id as
  // long as the store has none.
  if (platformId) store.dispatch(setPlatformId(platformId));
  store.dispatch(setConfigInfo([config]));
  return config;
}

export async function fetchFeatureFlag() {
  const { data } = await accepted(
    sendGetRequest<{ data?: unknown }[]>(apiConstants.GET_FEATURE_FLAGS),
  );
  const flags = toFeatureFlags(data?.[0]?.data);
  store.dispatch(setFeatureFlags(flags));
  return flags;
}

/** @public */
export async function fetchPlatformSpecificMenuData() {
  const { data } = await accepted(
    sendGetRequest<{ menuDataList?: unknown }>(apiConstants.LIST_BY_PLATFORM, {
      params: { platformId: currentPlatformId() },
    }),
  );
  // An answer without a menu list stores an empty menu, and replaces the previous one.
  store.dispatch(setMenuDataList(list(toMenuItem)(data?.menuDataList) ?? []));
}

/** @public */
export async function fetchMultiLingualDictionary(platformId = currentPlatformId()) {
  const answer = await accepted(
    sendGetRequest<{ data?: unknown; languageCode?: string }[]>(
      apiConstants.fetchDictionary(platformId),
    ),
  );
  const { data, languageCode } = answer.data?.[0] ?? {};
  // This failure is what lets the app keep its old texts: nothing has been stored yet, and
  // `reloadConfiguration` may swallow it.
  if (!data) throw new ServiceFailure({ envelope: answer });
  // Comes before the dispatches, so whatever reacts to the new dictionary runs after the date
  // language has changed.
  if (languageCode) setDateLanguage(languageCode);
  store.dispatch(setDictionary(withOwnTexts(textsByName(data), languageCode)));
  if (languageCode) store.dispatch(setSelectedLanguage(languageCode));
}

/**
 * Fetches the configuration, the menu and the texts. If the texts can't be fetched, the app keeps the old ones. With
 * `needsTexts`, the call rejects instead.
 */
export async function reloadConfiguration({ needsTexts = false } = {}) {
  // A function rather than a promise, because it may have to run twice. Each run reads the
  // platform id anew. A failure of the menu isn't caught here and rejects the whole reload.
  const fetchMenuAndTexts = () =>
    Promise.all([
      fetchPlatformSpecificMenuData(),
      fetchMultiLingualDictionary().catch((failure) => {
        if (needsTexts) throw failure;
      }),
    ]);
  // To save time, the menu and the texts are requested together with the configuration. If the configuration contains a
  // new platform id, which is rare, they are requested again.
  const knownId = currentPlatformId();
  const [config] = await Promise.all([fetchPlatformConfig(), fetchMenuAndTexts()]);
  // For example, if the id was "a" and the configuration brought "b", the first menu and texts
  // belong to "a". Both were already stored when `Promise.all` resolved, so the answers for "b"
  // arrive later and replace them.
  if (currentPlatformId() !== knownId) await fetchMenuAndTexts();
  return config;
}

export async function getLanguageList() {
  const { data } = await accepted(sendGetRequest(apiConstants.LANGUAGE_LIST));
  const languages = list(toLanguage)(data) ?? [];
  store.dispatch(setLanguagesList(languages));
  return languages;
}

/**
 * Unlike the list of app languages, this one is only returned and not stored.
 */
export async function getSubtitleLanguageList() {
  const { data } = await accepted(sendGetRequest(apiConstants.SUBTITLE_LANGUAGE_LIST));
  return list(toLanguage)(data) ?? [];
}

/**
 * The tenant is looked up by the URL from the environment, and the result is left to the caller.
 */
export async function fetchTenant() {
  const { data } = await accepted(
    sendGetRequest(apiConstants.TENANT, {
      params: { url: envConfig.tenantUrl, platform: 'WEBAPP' },
    }),
  );
  return toTenant(data);
}
