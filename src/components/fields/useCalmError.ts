import { useEffect, useState } from 'react';

const PAUSE = 700;

/**
 * Delays an error until the viewer pauses typing, because the first letters of an input are never valid. The error of
 * an empty field (`empty_msg`) isn't delayed, because it only appears when a form is submitted.
 */
export function useCalmError(error = '') {
  const [settled, setSettled] = useState(error);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(error), PAUSE);
    return () => clearTimeout(timer);
  }, [error]);
  return error === settled || error === 'empty_msg' ? error : '';
}
