import { addEventListener } from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Whether the device is connected: true until the first report, nothing while the system can't tell. */
export function useNetworkState() {
  const [isConnected, setConnected] = useState<boolean | null>(true);
  useEffect(() => addEventListener((report) => setConnected(report.isConnected)), []);
  return isConnected;
}

/** Runs whenever a lost connection is back, until the returned function is called. */
export function onConnectionBack(listener: () => void) {
  let wasLost = false;
  return addEventListener(({ isConnected }) => {
    if (isConnected && wasLost) listener();
    wasLost = isConnected === false;
  });
}
