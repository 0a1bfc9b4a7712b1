import { screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';
import { signedIn } from '../../e2e/visitors';
import { openTab, press, startApp, watch } from '../../scripts/onDevice';

Object.assign(Platform.constants, { uiMode: 'tv' });
Object.assign(jest.requireMock('react-native/Libraries/Components/View/ViewNativeComponent'), {
  Commands: { setDestinations() {} },
});
const window = { width: 960, height: 540, scale: 2, fontScale: 1 };
Dimensions.set({ window, screen: window });

test('a viewer signs in on a television with a phone, and watches a film and a channel', async () => {
  const { state, url } = await startApp();
  await press(/Web Browser/);
  const { children } = await screen.findByText(/^\d{6}$/);
  // Screen readers only read the focused button, so its hint contains the code.
  screen.getByHintText(new RegExp([...String(children[0])].join(' ')));
  const { TOKEN_DETAILS } = await signedIn(url);
  await fetch(`${url}login/v1/smart-tv/validate`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({ code: children[0] }),
  });
  // Meanwhile other devices have signed in.
  const [account] = state.accounts.accounts;
  if (account) account.deviceLimit = account.devices.length;
  await press('Remove All Devices');
  await press('Remove');
  await screen.findAllByHintText('Harbour Lights');
  await press('Watch Now');
  await watch();
  const video = () => screen.getByTestId('video').props;
  const { drm } = video().source;
  expect(drm.certificateUrl).toBe(`${url}drm-service/v1/certificate`);
  expect(drm.licenseServer).toMatch(`${url}drm-service/v1/licence`);

  // Some remotes have a key for each.
  for (const eventType of ['pause', 'pause', 'play']) {
    DeviceEventEmitter.emit('onHWKeyEvent', { eventType, eventKeyAction: 1 });
    await waitFor(() => expect(video().paused).toBe(eventType === 'pause'));
  }

  await openTab('Live TV');
  await press('Mivo News');
  await watch();
  // A channel plays even if the service has no guide for televisions.
  state.control.failures.push({ path: 'channel-day', times: 99, with: 404 });
  await openTab('Live TV');
  await press('Mivo Music');
  await watch();

  // Some platforms send televisions the same answers as phones.
  state.control.answersFor = 'phone';
  await openTab('Home');
  await press('Watch Now');
  await watch();
  await openTab('Live TV');
  await press('Mivo Sports');
  await watch();
});
