/*
 * Holds what is shown for one live channel, from the channel itself to its guide by day. Actions
 * for single fields go through `addFieldActions`, where the payload replaces the old value. The
 * guide grows instead: each `setChannelEPGList` writes one day and leaves the others.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { addFieldActions } from './fieldActions';
import type { EpgChannel, EpgEvent } from './records';

/** What the live channel page shows. Days are epoch milliseconds. */
export interface ChannelState {
  currentChannelData: EpgChannel | null;
  currentPlayingEPGData: EpgEvent | null;
  channelDaysList: number[];
  currentChannelDay: number | null;
  /** A day's date text to its programmes, gaps filled. */
  channelEPGList: Record<string, EpgEvent[]>;
}

const initialState: ChannelState = {
  currentChannelData: null,
  currentPlayingEPGData: null,
  channelDaysList: [],
  currentChannelDay: null,
  channelEPGList: {},
};

export const setCurrentChannelData = createAction<EpgChannel | null>('SET_CURRENT_CHANNEL_DATA');
export const setCurrentPlayingEPGData = createAction<EpgEvent | null>(
  'SET_CURRENT_PLAYING_EPG_DATA',
);
export const setChannelDaysList = createAction<number[]>('SET_CHANNEL_DAYS_LIST');
export const setCurrentChannelDay = createAction<number | null>('SET_CURRENT_CHANNEL_DAY');
export const setChannelEPGList = createAction<{ epgData: EpgEvent[]; day: string }>(
  'SET_CHANNEL_EPG_LIST',
);
/**
 * Resets every field at once, including the guide of all days.
 */
export const clearChannelReducer = createAction('CLEAR_CHANNEL_REDUCER');

export const channelReducer = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    currentChannelData: setCurrentChannelData,
    currentPlayingEPGData: setCurrentPlayingEPGData,
    channelDaysList: setChannelDaysList,
    currentChannelDay: setCurrentChannelDay,
  });
  // `addFieldActions` would replace the whole guide, so this case writes just the entry of
  // `payload.day`. The same day sent again overwrites its earlier programmes.
  builder
    .addCase(setChannelEPGList, (state, { payload }) => {
      state.channelEPGList[payload.day] = payload.epgData;
    })
    .addCase(clearChannelReducer, () => initialState);
});
