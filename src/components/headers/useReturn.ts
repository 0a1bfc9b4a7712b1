import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { watchForHaste } from '../hastyPress';

/**
 * Tells whether the page, or an earlier step in it, has only just come back: a press on "back" then is a hasty second
 * one. The page notes its own steps.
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
