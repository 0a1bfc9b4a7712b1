import { store } from '#/store';
import {
  setConfigInfo,
  setFeatureFlags,
  setLanguagesList,
  setMenuDataList,
  setPlatformId,
} from '#/store/auth';
import { setDictionary, setSelectedLanguage } from '#/store/miscellaneous';
import type { FeatureFlags, LanguageRecord, PlatformConfig } from '#/store/records';
import { setDateLanguage } from '#/utils/dates';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { ServiceFailure } from './failures';
import { toMenuItem } from './records/menu';
import { list } from './records/reading';
import { accepted, sendGetRequest } from './requests';

/** Names this app to the configuration services. */
export const currentPlatformId = () => store.getState().auth.platformId ?? envConfig.platformId;

/** The platform configuration, which the store's selectors then read. */
export async function fetchConfigId() {
  const answer = await accepted(
    sendGetRequest<{ platformId?: string; data?: PlatformConfig }[]>(apiConstants.CONFIG_ID),
  );
  const { platformId, data: config } = answer.data?.[0] ?? {};
  if (!config) throw new ServiceFailure({ envelope: answer });
  if (platformId) store.dispatch(setPlatformId(platformId));
  store.dispatch(setConfigInfo([config]));
  return config;
}

export async function fetchFeatureFlag() {
  const { data } = await accepted(
    sendGetRequest<{ data?: FeatureFlags }[]>(apiConstants.GET_FEATURE_FLAGS),
  );
  const flags = data?.[0]?.data ?? {};
  store.dispatch(setFeatureFlags(flags));
  return flags;
}

/**
 * The tabs of the app.
 * @public
 */
export async function fetchPlatformSpecificMenuData() {
  const { data } = await accepted(
    sendGetRequest<{ menuDataList?: unknown }>(apiConstants.LIST_BY_PLATFORM, {
      params: { platformId: currentPlatformId() },
    }),
  );
  store.dispatch(setMenuDataList(list(toMenuItem)(data?.menuDataList) ?? []));
}

/**
 * The screen texts in the stored language.
 * @public
 */
export async function fetchMultiLingualDictionary(platformId = currentPlatformId()) {
  const answer = await accepted(
    sendGetRequest<{ data?: Record<string, string>; languageCode?: string }[]>(
      apiConstants.fetchDictionary(platformId),
    ),
  );
  const { data: texts, languageCode } = answer.data?.[0] ?? {};
  if (!texts) throw new ServiceFailure({ envelope: answer });
  if (languageCode) setDateLanguage(languageCode);
  store.dispatch(setDictionary(texts));
  if (languageCode) store.dispatch(setSelectedLanguage(languageCode));
  return texts;
}

/**
 * Everything a page needs from the platform before it can be drawn: at the start, and again in the
 * new language after a change of profile or language. The built-in texts stand in for missing ones,
 * unless the texts are what it is about.
 */
export async function reloadConfiguration({ needsTexts = false } = {}) {
  const fetchMenuAndTexts = () =>
    Promise.all([
      fetchPlatformSpecificMenuData(),
      fetchMultiLingualDictionary().catch((failure) => {
        if (needsTexts) throw failure;
      }),
    ]);
  // Nobody waits for the platform's id, which is nearly always the one that is known already.
  const knownId = currentPlatformId();
  const [config] = await Promise.all([fetchConfigId(), fetchMenuAndTexts()]);
  if (currentPlatformId() !== knownId) await fetchMenuAndTexts();
  return config;
}

/** The languages of the app. */
export async function getLanguageList() {
  const { data } = await accepted(sendGetRequest<LanguageRecord[]>(apiConstants.LANGUAGE_LIST));
  store.dispatch(setLanguagesList(data ?? []));
  return data ?? [];
}

export async function getSubtitleLanguageList() {
  const { data } = await accepted(
    sendGetRequest<LanguageRecord[]>(apiConstants.SUBTITLE_LANGUAGE_LIST),
  );
  return data ?? [];
}

/** How the tenant's brand looks; `tenantCode` "master" keeps the app's own looks. */
export interface Tenant {
  tenantCode?: string;
  primaryColor?: string;
  secondaryColor?: string;
  logoFilePath?: string;
  /** Theme values, `cloudFront` (the address before the logo's path) among them. */
  auxData?: Record<string, string>;
}

export async function fetchTenant() {
  const { data } = await accepted(
    sendGetRequest<Tenant>(apiConstants.TENANT, {
      params: { url: envConfig.tenantUrl, platform: 'WEBAPP' },
    }),
  );
  return data ?? {};
}
