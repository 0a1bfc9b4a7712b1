import { useLayoutEffect, useState } from 'react';
import { commonOptions, fullScreenOptions } from '#/navigation/pageOptions';
import { useAppNavigation } from '#/navigation/params';

/** Whether the video has the whole screen. The device is turned for it, and its bars go. */
export function useFullScreen() {
  const navigation = useAppNavigation();
  const [isFullScreen, setFullScreen] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions(isFullScreen ? fullScreenOptions : commonOptions);
  }, [navigation, isFullScreen]);
  return { isFullScreen, setFullScreen };
}
