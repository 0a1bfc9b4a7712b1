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

/** The looks that a tenant may change. After a tenant's theme any field may be missing. */
export type Theme = {
  /** A picture of the app, or the address of the tenant's SVG logo. */
  appLogo?: number | { uri?: string };
  headingsColor?: string;
  primaryColor?: string;
  backgroundColor?: string;
  /** Cards of dialogs and sheets. */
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

/** The defaults reach what is mounted outside the provider: the notices above the whole app. */
export const ThemeStore = createContext<{
  themeState: ThemeState;
  dispatchThemeAction: Dispatch<ThemeAction>;
}>({ themeState: initialState, dispatchThemeAction: () => {} });

/** A tenant's theme replaces the whole record: nothing of the former one shines through. */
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

/** What a tenant has changed, for what the app's own theme leaves as it was drawn. */
export function useTenantTheme() {
  const theme = useTheme();
  return theme === initialState.themes ? noTheme : theme;
}

/** The address of the tenant's logo, when a tenant's theme is on. */
export function useTenantLogo() {
  const { appLogo } = useTenantTheme();
  return typeof appLogo === 'object' ? appLogo.uri : undefined;
}
