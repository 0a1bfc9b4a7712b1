import { Platform } from 'react-native';

/** Where a development build finds the demo platform: an Android emulator calls its host 10.0.2.2. */
export const serviceOrigin = `http://${Platform.OS === 'android' ? '10.0.2.2' : 'localhost'}:8080/`;
