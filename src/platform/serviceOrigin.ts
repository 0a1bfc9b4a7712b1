import { Platform } from 'react-native';

/** The address of the demo backend, for development builds. Android emulators reach their host computer at 10.0.2.2. */
export const serviceOrigin = `http://${Platform.OS === 'android' ? '10.0.2.2' : 'localhost'}:8080/`;
