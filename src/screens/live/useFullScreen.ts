import { useLayoutEffect, useState } from 'react';
import { commonOptions, fullScreenOptions } from '#/navigation/pageOptions';
import { useAppNavigation } from '#/navigation/params';

/** In full screen the page is in landscape and the system bars are hidden. */
export function useFullScreen() {
  const navigation = useAppNavigation();
  const [isFullScreen, setFullScreen] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions(isFullScreen ? fullScreenOptions : commonOptions);
  }, [navigation, isFullScreen]);
  return { isFullScreen, setFullScreen };
}
