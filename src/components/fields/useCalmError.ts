import { useEffect, useState } from 'react';

const PAUSE = 700;

/**
 * The key of an error that typing brought, once the typing rests: nobody is told off for a first letter. Its end
 * shows at once, and so does a field that was left empty: its form was sent.
 */
export function useCalmError(error = '') {
  const [settled, setSettled] = useState(error);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(error), PAUSE);
    return () => clearTimeout(timer);
  }, [error]);
  return error === settled || error === 'empty_msg' ? error : '';
}
