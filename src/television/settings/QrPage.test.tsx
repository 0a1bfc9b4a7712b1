/*
 * Renders `QrPage` against a demo server and checks that a page which is only a link still tells
 * the viewer how to open it on a phone. The two cases differ in whether the page has a QR code.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { renderInApp } from '#/components/renderInApp';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../../../demo/server';
import { QrPage } from './QrPage';

// Jest hoists this call above the imports, so the imported modules already see a television.
jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'android' }));

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

test.each([
  ['a QR code', { QR_CODE: 'help/blog/picture' }, /^Scan the QR code/],
  ['only an address', {}, /^Open below URL/],
])('a page that is a link with %s can be opened on a phone', async (_, link, hint) => {
  const page = { ID: 'blog', PAGE_NAME: 'Our Blog', URL: 'blog.mivo.example', ...link };
  renderInApp(<QrPage page={page} onClose={() => {}} />);
  // The hint doesn't depend on the request, so without this wait the checks could pass while the
  // text is still loading.
  await waitFor(() => expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull());
  expect(screen.getByText(hint)).toBeOnTheScreen();
  expect(screen.getByText(page.URL)).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});
