import {
  createContext,
  type Dispatch,
  type ReactNode,
  useContext,
  useMemo,
  useReducer,
} from 'react';
import { imageAssets } from '#/assets/images';
import platformFlags from '#/platform/flags';
import { COLORS } from './colors';

/** The part of the app's look that a tenant can change. */
export type Theme = {
  /** An image that is part of the app (a number), or the URL of the tenant's SVG logo. */
  appLogo?: number | { uri?: string };
  headingsColor?: string;
  primaryColor?: string;
  backgroundColor?: string;
  modalBackgroundColor?: string;
};

type ThemeAction = { type: string; payload?: Theme };
type ThemeState = { themes: Theme };

const initialState: ThemeState = {
  themes: {
    appLogo: imageAssets.QT_LOGO_MOBILE,
    headingsColor: COLORS.COLOR_FFFFFF,
    primaryColor: platformFlags.isTV ? COLORS.COLOR_FFFFFF : COLORS.COLOR_2680EB,
    backgroundColor: platformFlags.isTV ? COLORS.COLOR_380460 : COLORS.COLOR_000000,
    modalBackgroundColor: COLORS.COLOR_091E38,
  },
};

/** `NoInternet` and `BlurModal` get these defaults, because they are mounted outside the provider. */
export const ThemeStore = createContext<{
  themeState: ThemeState;
  dispatchThemeAction: Dispatch<ThemeAction>;
}>({ themeState: initialState, dispatchThemeAction: () => {} });

/** Replaces the whole theme. A merge would keep fields of the previous theme that the tenant's theme leaves out. */
function themeReducer(state: ThemeState, { type, payload }: ThemeAction): ThemeState {
  return type === 'SET_THEME_DATA' ? { themes: payload ?? {} } : state;
}

export function ThemeProvider({ children }: { children: ReactNode }) {
  const [themeState, dispatchThemeAction] = useReducer(themeReducer, initialState);
  const value = useMemo(() => ({ themeState, dispatchThemeAction }), [themeState]);
  return <ThemeStore value={value}>{children}</ThemeStore>;
}

export function useTheme(): Theme {
  return useContext(ThemeStore).themeState.themes;
}

const noTheme: Theme = {};

/**
 * Returns the tenant's theme, or an empty record while the app's default theme is in use. For components that only
 * change their colours for a tenant.
 */
export function useTenantTheme() {
  const theme = useTheme();
  return theme === initialState.themes ? noTheme : theme;
}

/** Returns the URL of the tenant's logo, or undefined with the app's default theme. */
export function useTenantLogo() {
  const { appLogo } = useTenantTheme();
  return typeof appLogo === 'object' ? appLogo.uri : undefined;
}
