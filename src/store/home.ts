import { createAction, createReducer } from '@reduxjs/toolkit';
import { logout } from './auth';
import { addFieldActions } from './fieldActions';
import type {
  EpgChannel,
  PackRecord,
  SmartCardOtp,
  StaticPage,
  SubscriptionDetails,
} from './records';

export interface HomeState {
  /** Content id to true for the viewer's favourites. */
  favouritesStatusMap: Record<string, boolean>;
  /** What the current profile may watch; nothing until fetched. */
  userSubscriptionDetails: SubscriptionDetails | null;
  /** The subscriptions and smart cards of the whole account. */
  allUserSubscriptionDetails: SubscriptionDetails | null;
  /** The packs on offer. */
  subscriptionDetails: { data: PackRecord[] } | null;
  smartCardOtpData: { data: SmartCardOtp } | null;
  userTransactionHistory: unknown;
  /** Page id to the text or the questions of a help page. */
  staticPageData: Record<string, unknown>;
  channelData: EpgChannel[] | null;
  currentChannelIndex: number;
  activeEPGChannel: string | null;
  liveContentStreamType: unknown;
  contentStreamName: string | null;
  activeSportId: string | null;
}

const initialState: HomeState = {
  favouritesStatusMap: {},
  userSubscriptionDetails: null,
  allUserSubscriptionDetails: null,
  subscriptionDetails: null,
  smartCardOtpData: null,
  userTransactionHistory: null,
  staticPageData: {},
  channelData: [],
  currentChannelIndex: 0,
  activeEPGChannel: null,
  liveContentStreamType: false,
  contentStreamName: null,
  activeSportId: null,
};

export const addFavourites = createAction<Record<string, boolean>>('ADD_CONTENT_FAV_MAP');
export const addManyFavourites = createAction<Record<string, boolean> | null>(
  'ADD_MULTI_CONTENT_FAV_MAP',
);
export const removeFavourite = createAction<string>('REMOVE_CONTENT_FAV_MAP');
export const clearFavourites = createAction('CLEAR_FAV_MAP');
export const setUserSubscriptionDetails = createAction<SubscriptionDetails | null>(
  'SET_USER_SUBSCRIPTION_DETAILS',
);
export const setAllUserSubscriptionDetails = createAction<SubscriptionDetails | null>(
  'SET_ALL_USER_SUBSCRIPTION_DETAILS',
);
export const setSubscriptionDetails =
  createAction<HomeState['subscriptionDetails']>('SUBSCRIPTION_DETAILS');
export const setSmartCardOtpData = createAction<HomeState['smartCardOtpData']>('SMARTCARD_TOKEN');
export const setTransactionHistory = createAction<unknown>('SET_TRANSACTION_HISTORY');
export const addStaticPage = createAction<StaticPage>('GET_STATIC_PAGE_DATA');
export const setChannelData = createAction<EpgChannel[] | null>('CHANNEL_DATA');
export const setCurrentChannelIndex = createAction<number>('SET_CURRENT_CHANNEL_INDEX');
export const setActiveEPGChannel = createAction<string | null>('SET_ACTIVE_EPG_CHANNEL');
export const setCurrentContentStreamType = createAction<unknown>('SET_CONTENT_TYPE');
export const setCurrentContentStreamName = createAction<string | null>('SET_CONTENT_NAME');
export const setActiveSport = createAction<string | null>('ACTIVE_SPORT');

export const home = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    userSubscriptionDetails: setUserSubscriptionDetails,
    allUserSubscriptionDetails: setAllUserSubscriptionDetails,
    subscriptionDetails: setSubscriptionDetails,
    smartCardOtpData: setSmartCardOtpData,
    userTransactionHistory: setTransactionHistory,
    channelData: setChannelData,
    currentChannelIndex: setCurrentChannelIndex,
    activeEPGChannel: setActiveEPGChannel,
    liveContentStreamType: setCurrentContentStreamType,
    contentStreamName: setCurrentContentStreamName,
    activeSportId: setActiveSport,
  });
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
    .addCase(addStaticPage, (state, { payload }) => {
      state.staticPageData[payload.id] =
        payload.type === 'TEXT' ? payload.content : payload.faqList;
    })
    .addCase(logout, () => initialState);
});
