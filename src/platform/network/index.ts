import { addEventListener } from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Whether the device is connected: true until the first report, nothing while the system can't tell. */
export function useNetworkState() {
  const [isConnected, setConnected] = useState<boolean | null>(true);
  useEffect(() => addEventListener((report) => setConnected(report.isConnected)), []);
  return isConnected;
}
