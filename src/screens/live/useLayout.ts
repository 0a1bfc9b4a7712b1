import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** In wide windows: the share of the width for the video and the text below it. The schedule gets the rest. */
const WIDE_SHARE = 0.58;
/** The most that the video may take of the window's height, so that the schedule below it stays visible. */
const HIGHEST_SHARE = 0.6;

export function useLayout() {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const isWide = width > height;
  const videoWidth = isWide ? Math.round(width * WIDE_SHARE) : width;
  const videoHeight = Math.round(Math.min((videoWidth * 9) / 16, height * HIGHEST_SHARE));
  return { isWide, video: { top, width: videoWidth, height: videoHeight } };
}

export type Layout = ReturnType<typeof useLayout>;
