import { PixelRatio } from 'react-native';
import { deviceKind } from '#/platform/deviceKind';
import type { DeviceKind } from '#/platform/deviceKind.types';
import { screenSize } from '#/platform/screenSize';

/** The screen sizes that all lengths in the code refer to. */
const REFERENCE_SCREENS = {
  tv: { width: 1920, height: 1080 },
  tablet: { width: 720, height: 1280 },
  phone: { width: 375, height: 812 },
};

type Screen = { kind: DeviceKind; width: number; height: number; density: number };

const atLeastOne = (length: number) => Math.max(1, Math.floor(length));

/** Returns functions that convert lengths of the reference screen to lengths of the given screen. */
export function scalingFor({ kind, width, height, density }: Screen) {
  const reference = REFERENCE_SCREENS[kind];
  const isPortrait = kind !== 'tv';
  const screenWidth = isPortrait ? Math.min(width, height) : width;
  const screenHeight = isPortrait ? Math.max(width, height) : height;

  const widthFactor = screenWidth / reference.width;
  // Tablets scale heights by their shorter side, so that rows don't fill the screen in landscape.
  const heightFactor = (kind === 'tablet' ? screenWidth : screenHeight) / reference.height;

  return {
    screenWidth,
    screenHeight,
    normalize: (length: number) => atLeastOne(widthFactor * length),
    normalizeHeight: (length: number) => atLeastOne(heightFactor * length),
    normalizeFont: (size: number) =>
      Math.round(Math.round(size * widthFactor * density) / density - 2),
  };
}

const scaling = scalingFor({ ...screenSize, kind: deviceKind, density: PixelRatio.get() });

/**
 * The size of the screen when the app started, in portrait on phones and tablets. Later changes affect neither this
 * size nor the functions below.
 */
export const WINDOW_WIDTH = scaling.screenWidth;
export const WINDOW_HEIGHT = scaling.screenHeight;

/** For widths, sideways offsets, radii and icons. */
export const normalize = scaling.normalize;
export const normalizeWidth = scaling.normalize;
export const normalizeHeight = scaling.normalizeHeight;
export const normalizeFont = scaling.normalizeFont;
