import { createAction, createReducer } from '@reduxjs/toolkit';
import { addFieldActions } from './fieldActions';
import type { FooterEntry, Intention } from './types';

export interface MiscellaneousState {
  /** Texts from the backend by key, in `selectedLanguage`. */
  dictionary: Record<string, string>;
  selectedLanguage: string;
  /** What the app does after the viewer has signed in and chosen a profile. */
  intention: Intention | null;
  footerData: FooterEntry[] | null;
  /** The viewer doesn't want to be asked again whether they are still watching. */
  inactivePlaybackPromptCheckbox: boolean;
}

const initialState: MiscellaneousState = {
  dictionary: {},
  selectedLanguage: 'eng',
  intention: null,
  footerData: null,
  inactivePlaybackPromptCheckbox: false,
};

export const setDictionary = createAction<Record<string, string>>('MULTILINGUAL_DICTIONARY');
export const setSelectedLanguage = createAction<string>('SELECTED_LANGUAGE');
export const setIntention = createAction<Intention | null>('SET_INTENTION');
export const setFooterData = createAction<FooterEntry[] | null>('SET_FOOTER_DATA');
export const toggleInactivePlaybackPromptCheckbox = createAction(
  'INACTIVE_PLAYBACK_PROMPT_CHECKBOX',
);

export const miscellaneous = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    dictionary: setDictionary,
    selectedLanguage: setSelectedLanguage,
    intention: setIntention,
    footerData: setFooterData,
  });
  builder.addCase(toggleInactivePlaybackPromptCheckbox, (state) => {
    state.inactivePlaybackPromptCheckbox = !state.inactivePlaybackPromptCheckbox;
  });
});
