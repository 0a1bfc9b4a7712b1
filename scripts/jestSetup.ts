import { configure } from '@testing-library/react-native';
import { Dimensions, View } from 'react-native';

// The preset replaces `fetch` with a mock, but these tests send requests to a real server.
const originals = globalThis as { originalfetch?: typeof fetch };
if (originals.originalfetch) globalThis.fetch = originals.originalfetch;

process.env.EXPO_PUBLIC_FIRST_LANGUAGE = 'eng';

// Long enough for a busy machine.
configure({ asyncUtilTimeout: 20_000 });

// The real module needs a device.
jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: () => () => {},
  configure() {},
}));

const phone = { width: 390, height: 844, scale: 3, fontScale: 1 };
Dimensions.set({ window: phone, screen: phone });

// The views of the preset lack this function for televisions.
Object.assign(View.prototype, { requestTVFocus() {} });
