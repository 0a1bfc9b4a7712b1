import { createAction, createReducer } from '@reduxjs/toolkit';
import { addFieldActions } from './fieldActions';
import type { DeepLinkParams, FooterEntry } from './records';

export interface MiscellaneousState {
  /** The server's screen texts by key, in the current language. */
  dictionary: Record<string, string>;
  /** The language of the dictionary. */
  selectedLanguage: string;
  appLoaderMobile: boolean;
  /** The link to follow once a profile is chosen. */
  deepLinkParams: DeepLinkParams | null;
  footerData: FooterEntry[] | null;
  selectedSeasonIndex: number;
  selectedSeasonEpisodesData: { episodeNumber?: number }[] | null;
  /** The viewer asked not to be asked again whether they are still watching. */
  inactivePlaybackPromptCheckbox: boolean;
  isSafeToFetchCWHistory: boolean | null;
  spotlightData: unknown;
  isLowEndDevice: boolean;
}

const initialState: MiscellaneousState = {
  dictionary: {},
  selectedLanguage: 'eng',
  appLoaderMobile: true,
  deepLinkParams: null,
  footerData: null,
  selectedSeasonIndex: 0,
  selectedSeasonEpisodesData: null,
  inactivePlaybackPromptCheckbox: false,
  isSafeToFetchCWHistory: null,
  spotlightData: {},
  isLowEndDevice: false,
};

export const setDictionary = createAction<Record<string, string>>('MULTILINGUAL_DICTIONARY');
export const setSelectedLanguage = createAction<string>('SELECTED_LANGUAGE');
export const toggleAppLoader = createAction<boolean>('SET_APP_LOADER');
export const setDeepLinkParams = createAction<DeepLinkParams | null>('DEEP_LINK_PARAMS');
export const setFooterData = createAction<FooterEntry[] | null>('SET_FOOTER_DATA');
export const setSelectedSeasonIndex = createAction<number>('SET_SELECTED_SEASON_INDEX');
export const setSelectedSeasonEpisodes = createAction<
  MiscellaneousState['selectedSeasonEpisodesData']
>('SET_SELECTED_SEASON_EPISODES');
export const toggleInactivePlaybackPromptCheckbox = createAction(
  'INACTIVE_PLAYBACK_PROMPT_CHECKBOX',
);
export const updateCwBackPress = createAction<boolean>('UPDATE_CW_BACK_PRESS');
export const setSpotlightInfo = createAction<unknown>('SPOTLIGHT_DATA');
export const setIsLowEndDevice = createAction<boolean>('SET_IS_LOW_END_DEVICE');

export const miscellaneous = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    dictionary: setDictionary,
    selectedLanguage: setSelectedLanguage,
    appLoaderMobile: toggleAppLoader,
    deepLinkParams: setDeepLinkParams,
    footerData: setFooterData,
    selectedSeasonIndex: setSelectedSeasonIndex,
    selectedSeasonEpisodesData: setSelectedSeasonEpisodes,
    isSafeToFetchCWHistory: updateCwBackPress,
    spotlightData: setSpotlightInfo,
    isLowEndDevice: setIsLowEndDevice,
  });
  builder.addCase(toggleInactivePlaybackPromptCheckbox, (state) => {
    state.inactivePlaybackPromptCheckbox = !state.inactivePlaybackPromptCheckbox;
  });
});
