/*
 * Follows one viewer through the whole app on a phone: signing in, a film, a channel and the
 * radio, then playback with the answers meant for televisions, and last a push message. The steps
 * share one running app and one session, so each depends on those before it.
 */
import { screen } from '@testing-library/react-native';
import { attachPushService, type PushData } from '#/platform/pushMessages';
import { fill, openTab, press, startApp, watch } from '../../scripts/onDevice';

/**
 * Does nothing until the app starts the push service below and hands over its own handler. Calling
 * it afterwards acts like a viewer opening a message.
 */
let openMessage = (_: PushData) => {};
// Attached while the module is evaluated, so the service is in place before the test calls
// `startApp`.
attachPushService({
  start({ onOpen }) {
    openMessage = onOpen;
    return () => {};
  },
});

test('on a phone a viewer signs in, watches a film and a channel, and listens to the radio', async () => {
  const { state } = await startApp();
  await fill('Enter Email Address', 'viewer@example.com');
  await press('Proceed');
  await press('Sign in with password');
  await fill('Password', 'Mivo1234');
  await press('Login');
  await press('Amani');

  await press('Harbour Lights');
  await press('My List');
  await screen.findByRole('button', { name: 'My List', selected: true });
  await press('Watch Now');
  await watch();

  await openTab('Live TV');
  await press('Mivo News');
  await watch();

  await openTab('Radio');
  await press('Play Coast FM');
  await screen.findByRole('button', { name: 'Pause Coast FM' });

  // Some platforms may send phones the same answers as televisions.
  state.control.answersFor = 'tv';
  await openTab('Live TV');
  await press('Mivo Sports');
  await watch();
  await openTab('Home');
  await press('Harbour Lights');
  await press(/^(Watch Now|Resume)/);
  await watch();

  // A push message first asks who is watching, because somebody else may have opened it.
  openMessage({});
  await screen.findByText('Who is Watching?');
});
