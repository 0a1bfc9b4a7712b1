import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { watchForHaste } from '../hastyPress';

/**
 * Detects accidental double presses on "back". `hasJustReturned()` is true for a moment after the viewer came back to
 * the page. Pages with several steps call `noteReturn` when the viewer goes back to an earlier step.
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
