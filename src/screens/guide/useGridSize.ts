import { useWindowDimensions } from 'react-native';
import { normalize } from '#/components';
import platformFlags from '#/platform/flags';

export const CHANNEL_LEFT_BAR_WIDTH = normalize(platformFlags.isTab ? 96 : 76);
export const ROW_HEIGHT = normalize(platformFlags.isTab ? 72 : 60);

/** The part of the next hour that is visible at the right edge. */
const NEXT_WIDTH = normalize(32);
const SMALLEST_HOUR = normalize(240);

export function useGridSize() {
  const { width, height } = useWindowDimensions();
  const room = width - CHANNEL_LEFT_BAR_WIDTH - NEXT_WIDTH;
  const hours = Math.max(1, Math.floor(room / SMALLEST_HOUR));
  const hourWidth = Math.floor(room / hours);
  return {
    hours,
    hourWidth,
    /** Space after the last hour, without which that hour could not be scrolled to the left edge. */
    endWidth: width - CHANNEL_LEFT_BAR_WIDTH - hours * hourWidth,
    rows: Math.ceil(height / ROW_HEIGHT),
  };
}
