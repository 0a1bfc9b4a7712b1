import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** A hasty second press on "back" comes this soon after the first, in milliseconds. */
const HASTE = 300;

/**
 * To be asked at each press on "back": tells whether the page, or an earlier step in it, has only just come back. The
 * press then still means what was there before.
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

  return () => {
    const pause = Date.now() - returnedAt.current;
    returnedAt.current = Date.now();
    return pause < HASTE;
  };
}
