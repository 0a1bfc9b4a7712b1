/*
 * Tests the report form against a demo backend that listens for real requests. Each test opens the
 * form with `open`, fills it in by its labels and then checks the screen or the tickets that the
 * backend has stored. The backend is shared by the whole file, so tickets pile up from one test to
 * the next.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { envConfig } from '#/services/environment';
import { setDateLanguage } from '#/utils/dates';
import { createDemoPlatform } from '../../../../demo/server';
import { createOnDemandControl } from '../../controlStore';
import { PlayerContext } from '../../PlayerContext';
import type { Player } from '../../types';
import { TroubleshootModal } from './TroubleshootModal';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

/**
 * The asynchronous `act` lets promises started by the press settle, so their state changes are
 * applied before the next check.
 */
const submit = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: 'Submit' })));
const type = (field: string, typed: string) =>
  fireEvent.changeText(screen.getByLabelText(field), typed);

function open(knownIssues?: { issueTypeName: string; issueValue: string }[]) {
  const onClose = jest.fn();
  const control$ = createOnDemandControl();
  // Holds just a few fields of a player, hence the casts. The address of the source has a query,
  // and the first test expects the ticket to hold the address without it.
  const player = {
    control$,
    metaData: { title: 'Harbour Lights', contentId: 'harbour-lights', genre: [] },
    source: { uri: 'https://example.com/film.mpd?token=secret', type: 'mpd' },
    errorCode: '3016',
  } as Partial<Player> as Player;
  renderInApp(
    <PlayerContext value={player}>
      <TroubleshootModal onClose={onClose} knownIssues={knownIssues} />
    </PlayerContext>,
  );
  return { onClose, control$ };
}

test('a guest can send a report once an issue, a name and an email address are given', async () => {
  const { onClose, control$ } = open();
  // Nothing is filled in yet, but the missing issue is the first mistake that the form looks for.
  await submit();
  expect(screen.getByText('Select the issue you want to report')).toBeOnTheScreen();
  fireEvent.press(await screen.findByRole('radio', { name: 'The title does not start' }));
  expect(screen.queryByRole('alert')).toBeNull();

  await submit();
  expect(screen.getByText('Please provide mandatory details')).toBeOnTheScreen();
  type('Name', 'Zoë');
  type('Email', 'zoe@example.com');
  const isRefused = (number: string) => {
    type('Mobile Number (Optional)', number);
    return !!screen.queryByText('Please enter valid mobile number');
  };
  // Refused for 8 digits, for 15 digits and for having no digits at all; 9 to 12 are allowed.
  expect(['71234567', '+255 712 345 678 901', 'none'].filter(isRefused)).toHaveLength(3);
  // These have 9, 12, 12 and 10 digits once the separators are removed. The last one stays in the
  // field, and the ticket below holds it with its spaces.
  const numbers = ['712345678', '255712345678', '+255 (712) 345-678', '0712 345 678'];
  expect(numbers.filter(isRefused)).toEqual([]);
  type('Additional Feedback (Optional)', 'Nothing but a black picture');
  // The two attempts so far were stopped by the form, so the backend has received nothing.
  expect(platform.state.catalogue.tickets).toEqual([]);

  control$.set('selectedVideoTrack', {
    index: 1,
    height: 480,
    bitrate: 1_500_000,
    type: 'resolution',
    disabled: false,
  });
  // Set after the form was opened, yet expected in the ticket: the form keeps the player object,
  // but `control$` within it still changes.
  control$.assign({ error: true, failure: 'PLAYBACK_ERROR' });
  await submit();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(platform.state.catalogue.tickets).toMatchObject([
    {
      subject: 'Troubleshoot Ticket',
      description: {
        userName: 'Zoë',
        emailId: 'zoe@example.com',
        phoneNumber: '0712 345 678',
        feedback: 'Nothing but a black picture',
        issueType: 'PLAYBACK',
        contentId: 'harbour-lights',
        streamURL: 'https://example.com/film.mpd',
        bitrate: 1_500_000,
        errorCode: '3016',
        errorDescription: 'PLAYBACK_ERROR',
        loggedDate: expect.any(Number),
        userType: 'GUEST',
      },
    },
  ]);
});

test('the list of issues can be fetched again, because nothing can be sent without it', async () => {
  await platform.control({ fail: { path: 'issue', with: 500 } });
  open();
  // The first fetch fails, so the button to try again appears; the second fetch brings the list.
  fireEvent.press(await screen.findByRole('button', { name: 'Try Again' }));
  await screen.findByRole('radio', { name: 'The title does not start' });
});

test('the short form sends the time in English, whatever the language of the app', async () => {
  setDateLanguage('swa');
  const { onClose } = open([{ issueTypeName: 'AUDIO', issueValue: 'Audio Related' }]);
  fireEvent.press(screen.getByRole('radio', { name: 'Audio Related' }));
  type('Name', 'Neema');
  type('Email', 'neema@example.com');
  await submit();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  // The language of the dates outlives the test, so it is set back.
  setDateLanguage('eng');
  // Skips the ticket of the first test, which therefore has to run before this one. The second
  // test sends none.
  const [, ticket] = platform.state.catalogue.tickets;
  expect(ticket).toMatchObject({
    description: { loggedDate: expect.stringMatching(/^\d{1,2}:\d\d [AP]M$/) },
  });
});
