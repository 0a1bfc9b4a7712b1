import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { watchForHaste } from '../hastyPress';

/**
 * Detects an accidental double press on "back". `hasJustReturned` is true for a moment after the viewer came back to
 * the page, or to an earlier step in it. A page with steps of its own reports that with `noteReturn`.
 */
export function useReturn() {
  const navigation = useNavigation();
  const [{ isHasty, noteChange }] = useState(() => watchForHaste(300));

  useEffect(() => {
    let wasLeft = false;
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (wasLeft) noteChange();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation, noteChange]);

  return { hasJustReturned: isHasty, noteReturn: noteChange };
}
