/*
 * Keeps the viewer's favourites and subscriptions, and drops both at `logout`. Favourites change
 * by merging or deleting single ids, while the subscriptions are replaced as a whole.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { logout } from './auth';
import { addFieldActions } from './fieldActions';
import type { SubscriptionDetails } from './types';

export interface HomeState {
  /** By content id. */
  favouritesStatusMap: Record<string, boolean>;
  /** null until the subscriptions are fetched. */
  userSubscriptionDetails: SubscriptionDetails | null;
}

const initialState: HomeState = {
  favouritesStatusMap: {},
  userSubscriptionDetails: null,
};

export const addFavourites = createAction<Record<string, boolean>>('ADD_CONTENT_FAV_MAP');
export const addManyFavourites = createAction<Record<string, boolean> | null>(
  'ADD_MULTI_CONTENT_FAV_MAP',
);
export const removeFavourite = createAction<string>('REMOVE_CONTENT_FAV_MAP');
export const clearFavourites = createAction('CLEAR_FAV_MAP');
/**
 * A null payload makes the subscriptions unknown again, so `selectShownAccess` withholds its
 * answer from a signed-in viewer unless the access is "play".
 */
export const setUserSubscriptionDetails = createAction<SubscriptionDetails | null>(
  'SET_USER_SUBSCRIPTION_DETAILS',
);

export const home = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    userSubscriptionDetails: setUserSubscriptionDetails,
  });
  // `Object.assign` keeps ids that the payload doesn't name, lets the later value win for the
  // others and ignores null. Deleting an absent id changes nothing.
  builder
    .addCase(addFavourites, (state, { payload }) => {
      Object.assign(state.favouritesStatusMap, payload);
    })
    .addCase(addManyFavourites, (state, { payload }) => {
      Object.assign(state.favouritesStatusMap, payload);
    })
    .addCase(removeFavourite, (state, { payload }) => {
      delete state.favouritesStatusMap[payload];
    })
    .addCase(clearFavourites, (state) => {
      state.favouritesStatusMap = {};
    })
    .addCase(logout, () => initialState);
});
