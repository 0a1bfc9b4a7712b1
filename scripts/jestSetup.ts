import { configure } from '@testing-library/react-native';
import { Dimensions, View } from 'react-native';

// The preset replaces `fetch` with a stand-in; these tests talk to a real server.
const originals = globalThis as { originalfetch?: typeof fetch };
if (originals.originalfetch) globalThis.fetch = originals.originalfetch;

process.env.EXPO_PUBLIC_FIRST_LANGUAGE = 'eng';

// What doesn't come in that time is missing, on a busy machine too.
configure({ asyncUtilTimeout: 20_000 });

// There is no device to ask.
jest.mock('@react-native-community/netinfo', () => ({ addEventListener: () => () => {} }));

const phone = { width: 390, height: 844, scale: 3, fontScale: 1 };
Dimensions.set({ window: phone, screen: phone });

// The preset's views know nothing of televisions.
Object.assign(View.prototype, { requestTVFocus() {} });
