import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Android's first report comes before the system has been asked: it knows of no connection, nor of its lack. */
const isLost = ({ isConnected, type }: NetInfoState) => isConnected === false && type !== 'unknown';

/** Whether the device is connected, as far as the system can tell. */
export function useNetworkState() {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => addEventListener((report) => setConnected(!isLost(report))), []);
  return isConnected;
}

/** Runs whenever a lost connection is back, until the returned function is called. */
export function onConnectionBack(listener: () => void) {
  let wasLost = false;
  return addEventListener((report) => {
    const isBack = wasLost && report.isConnected;
    wasLost = !isBack && (wasLost || isLost(report));
    if (isBack) listener();
  });
}
