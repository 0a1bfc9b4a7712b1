import { addEventListener, configure, type NetInfoState } from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

// Otherwise iPhones send a request to Google every minute to find out whether the internet can be reached.
configure({ reachabilityShouldRun: () => false });

/** Android's first report has `isConnected: false` and the type "unknown", because the connection isn't checked yet. */
const isLost = ({ isConnected, type }: NetInfoState) => isConnected === false && type !== 'unknown';

export function useNetworkState() {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => addEventListener((report) => setConnected(!isLost(report))), []);
  return isConnected;
}

export function onConnectionBack(listener: () => void) {
  let wasLost = false;
  return addEventListener((report) => {
    const isBack = wasLost && report.isConnected;
    wasLost = !isBack && (wasLost || isLost(report));
    if (isBack) listener();
  });
}
