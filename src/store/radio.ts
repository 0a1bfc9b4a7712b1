/*
 * Keeps the list of radio channels; each `setRadioContentData` replaces it, taking the array out
 * of the payload's `data`.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { EpgChannel } from './records';

const initialState = { radioContentData: [] as EpgChannel[] };

export const setRadioContentData = createAction<{ data: EpgChannel[] }>('RADIO_CONTENT_DATA');

export const radio = createReducer(initialState, (builder) => {
  builder.addCase(setRadioContentData, (state, { payload }) => {
    state.radioContentData = payload.data;
  });
});
