import { configureStore, type Middleware } from '@reduxjs/toolkit';
import { type TypedUseSelectorHook, useSelector } from 'react-redux';
import { report } from '#/platform/analytics';
import { auth, logout } from './auth';
import { home } from './home';
import { miscellaneous } from './miscellaneous';

/** Whoever signed out is no longer the one that app analytics counts. */
const forgetAnalyticsUser: Middleware = () => (next) => (action) => {
  if (logout.match(action)) report('app', 'setUserId', null);
  return next(action);
};

export const store = configureStore({
  reducer: { home, auth, miscellaneous },
  /** A day's guide or the dictionary is too much to walk through after every action. */
  middleware: (defaults) =>
    defaults({ immutableCheck: false, serializableCheck: false }).concat(forgetAnalyticsUser),
});

export type RootState = ReturnType<typeof store.getState>;

export const useAppSelector: TypedUseSelectorHook<RootState> = useSelector;
