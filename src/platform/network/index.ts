import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Android sends its first report before it has checked the connection: `isConnected` is false and `type` "unknown". */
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
