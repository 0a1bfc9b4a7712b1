/*
 * Draws the logo of a sign-in provider from vector paths. `ProviderMark` looks up the provider's
 * list in `marks` and lays one `Drawing` per path over the others, so that together they form the
 * logo. A logo in one colour is a list with a single path.
 */
import { StyleSheet, View } from 'react-native';
import { Drawing } from '#/platform/drawing';
import type { SocialProvider } from '#/platform/socialSignIn/types';
import { normalize } from '../theme/scaling';

/** The providers' logos as their brand rules demand: SVG paths in a box of 24 by 24, each with its own colour. */
const marks: Record<SocialProvider, { path: string; color: string }[]> = {
  GOOGLE: [
    {
      path: 'M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92c-.26 1.37-1.04 2.53-2.21 3.31v2.77h3.57c2.08-1.92 3.28-4.74 3.28-8.09z',
      color: '#4285F4',
    },
    {
      path: 'M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84C3.99 20.53 7.7 23 12 23z',
      color: '#34A853',
    },
    {
      path: 'M5.84 14.1c-.22-.66-.35-1.36-.35-2.1s.13-1.43.35-2.09V7.07H2.18C1.43 8.55 1 10.22 1 12s.43 3.45 1.18 4.94z',
      color: '#FBBC05',
    },
    {
      path: 'M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15C17.45 2.09 14.97 1 12 1 7.7 1 3.99 3.47 2.18 7.07l3.66 2.84c.87-2.6 3.3-4.53 6.16-4.53z',
      color: '#EA4335',
    },
  ],
  FACEBOOK: [
    {
      path: 'M24 12.07C24 5.45 18.63.07 12 .07S0 5.45 0 12.07c0 5.99 4.39 10.96 10.13 11.86v-8.39H7.08v-3.47h3.05V9.43c0-3.01 1.79-4.67 4.53-4.67 1.31 0 2.68.24 2.68.24v2.95h-1.51c-1.49 0-1.96.92-1.96 1.87v2.25h3.33l-.53 3.47h-2.8v8.39C19.61 23.03 24 18.06 24 12.07z',
      color: '#1877F2',
    },
  ],
  APPLE: [
    {
      path: 'M12.15 6.9c-.95 0-2.41-1.08-3.96-1.04-2.04.02-3.91 1.18-4.96 3.01-2.12 3.68-.55 9.1 1.52 12.09 1.01 1.45 2.21 3.09 3.79 3.04 1.52-.07 2.09-.99 3.94-.99 1.83 0 2.35.99 3.96.95 1.64-.03 2.67-1.48 3.67-2.95 1.16-1.69 1.64-3.33 1.67-3.41-.04-.02-3.19-1.22-3.22-4.86-.03-3.04 2.48-4.5 2.59-4.56-1.43-2.09-3.62-2.32-4.39-2.38-2-.15-3.67 1.1-4.61 1.1zM15.53 3.83c.84-1.01 1.4-2.43 1.24-3.83-1.2.05-2.66.8-3.53 1.82-.78.9-1.45 2.34-1.27 3.71 1.34.11 2.72-.68 3.56-1.7z',
      color: '#FFFFFF',
    },
  ],
};

/**
 * `marks` is a `Record` over `SocialProvider`, so a provider added to that type has to get its
 * paths there before this lookup compiles.
 */
export function ProviderMark({
  provider,
  size = normalize(26),
}: {
  provider: SocialProvider;
  /**
   * Side of the square in layout units, used as it is. Just the default passes through
   * `normalize`, so callers scale their own values.
   */
  size?: number;
}) {
  // Each layer fills the same square, which keeps the paths aligned. The colour serves as key, so
  // two paths of one provider must not share a colour.
  return (
    <View style={{ width: size, height: size }}>
      {marks[provider].map((mark) => (
        <View key={mark.color} style={StyleSheet.absoluteFill}>
          <Drawing {...mark} size={size} strokeWidth={0} filled />
        </View>
      ))}
    </View>
  );
}
