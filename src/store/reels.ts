/*
 * Caches catalogue answers under the id they belong to, so that one page's answer can be found
 * again by id. Rails, their items and details each have their own map, while favourites and
 * recommendations are single values that a new payload replaces. `logout` empties everything.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { logout } from './auth';
import { addFieldActions } from './fieldActions';

interface Page {
  id: string;
  data: unknown;
  pagination?: { offset: number; limit: number };
}

/** Answers of the catalogue services that a page keeps for others. */
export interface ReelsState {
  /** Page id to its rails. */
  railsData: Record<string, Page>;
  /** Rail id to its items. */
  railContentData: Record<string, Page>;
  /** Content id to its details. */
  assetDetailData: Record<string, unknown>;
  favouritesData: unknown[];
  recommendData: unknown;
}

const initialState: ReelsState = {
  railsData: {},
  railContentData: {},
  assetDetailData: {},
  favouritesData: [],
  recommendData: null,
};

export const updateRailsData = createAction<Page>('RAILS_DATA_UPDATE');
export const setRailContentData = createAction<Page>('RAIL_CONTENT_DATA');
export const setAssetDetailData = createAction<{ id: string; data: unknown }>('ASSET_DETAIL_DATA');
export const setFavouritesData = createAction<unknown[]>('FAVOURITES_DATA');
export const setRecommendData = createAction<unknown>('GET_RECOMMEND_DATA');

export const reels = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    favouritesData: setFavouritesData,
    recommendData: setRecommendData,
  });
  // An answer for a known id replaces the stored one, pagination included: a second page of items
  // isn't appended to the first. Rails and rail items keep the whole payload with its id, but
  // details keep just `data`.
  builder
    .addCase(updateRailsData, (state, { payload }) => {
      state.railsData[payload.id] = payload;
    })
    .addCase(setRailContentData, (state, { payload }) => {
      state.railContentData[payload.id] = payload;
    })
    .addCase(setAssetDetailData, (state, { payload }) => {
      state.assetDetailData[payload.id] = payload.data;
    })
    .addCase(logout, () => initialState);
});
