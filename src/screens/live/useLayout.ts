import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The share of a wide window that the video and its programme take; the schedule has the rest. */
const WIDE_SHARE = 0.58;
/** Something has to be left below the video. */
const HIGHEST_SHARE = 0.6;

/** The video is on top. Windows wider than high have room for the schedule beside it. */
export function useLayout() {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const isWide = width > height;
  const videoWidth = isWide ? Math.round(width * WIDE_SHARE) : width;
  const videoHeight = Math.round(Math.min((videoWidth * 9) / 16, height * HIGHEST_SHARE));
  return { isWide, video: { top, width: videoWidth, height: videoHeight } };
}

export type Layout = ReturnType<typeof useLayout>;
