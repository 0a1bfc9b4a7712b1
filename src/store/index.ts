import { configureStore, type Middleware } from '@reduxjs/toolkit';
import { type TypedUseSelectorHook, useSelector } from 'react-redux';
import { report } from '#/platform/analytics';
import { auth, logout } from './auth';
import { home } from './home';
import { miscellaneous } from './miscellaneous';

/** After signing out, analytics must not count further events for the former viewer. */
const forgetAnalyticsUser: Middleware = () => (next) => (action) => {
  if (logout.match(action)) report('app', 'setUserId', null);
  return next(action);
};

export const store = configureStore({
  reducer: { home, auth, miscellaneous },
  /**
   * In development, these checks would go through the whole store after every action, which takes too long with all its
   * translations.
   */
  middleware: (defaults) =>
    defaults({ immutableCheck: false, serializableCheck: false }).concat(forgetAnalyticsUser),
});

export type RootState = ReturnType<typeof store.getState>;

export const useAppSelector: TypedUseSelectorHook<RootState> = useSelector;
