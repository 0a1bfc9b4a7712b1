import type { ImageSourcePropType } from 'react-native';

/** The app's own pictures, drawn by `scripts/drawAppPictures.mts`. */
export const imageAssets = {
  QT_LOGO_MOBILE: require('./png/wordmark.webp'),
  /** The logo without the name, for small spaces. */
  PROFILE_LOGO: require('./png/mark.webp'),
  QTLOGO: require('./png/mark.webp'),
  MIVO_HEART_ICON: require('./png/mark.webp'),
  MIVO_GOT_ALL: require('./png/gotItAll.webp'),
  INTRO_FIRST: require('./png/introWatch.webp'),
  INTRO_SEC: require('./png/introStream.webp'),
  INTRO_THIRD: require('./png/introCollect.webp'),
} satisfies Record<string, ImageSourcePropType>;
