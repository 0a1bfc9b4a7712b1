import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** A hasty second press on "back" comes this soon after the first, in milliseconds. */
const HASTE = 300;

/**
 * Tells whether the page, or an earlier step in it, has only just come back: a press then still means what was there
 * before. The page notes its own steps.
 */
export function useReturn() {
  const navigation = useNavigation();
  const returnedAt = useRef(0);

  useEffect(() => {
    let wasLeft = false;
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (wasLeft) returnedAt.current = Date.now();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);

  return {
    hasJustReturned: () => Date.now() - returnedAt.current < HASTE,
    noteReturn: () => {
      returnedAt.current = Date.now();
    },
  };
}
