import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { envConfig } from '#/services/environment';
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

test('a guest reports a problem once everything needed is there', async () => {
  const onClose = jest.fn();
  const player = {
    control$: createOnDemandControl(),
    metaData: { title: 'Harbour Lights', contentId: 'harbour-lights', genre: [] },
  } as Partial<Player> as Player;
  renderInApp(
    <PlayerContext value={player}>
      <TroubleshootModal onClose={onClose} />
    </PlayerContext>,
  );
  const submit = () =>
    act(async () => fireEvent.press(screen.getByRole('button', { name: 'Submit' })));
  const type = (field: string, typed: string) =>
    fireEvent.changeText(screen.getByLabelText(field), typed);

  await submit();
  expect(screen.getByText('Select the issue you want to report')).toBeOnTheScreen();
  fireEvent.press(await screen.findByRole('radio', { name: 'The title does not start' }));
  expect(screen.queryByRole('alert')).toBeNull();

  await submit();
  expect(screen.getByText('Please provide mandatory details')).toBeOnTheScreen();
  type('Name', 'Al');
  expect(screen.getByText('Name should be between 3-25 characters')).toBeOnTheScreen();
  type('Name', 'Asha');
  type('Email', 'asha@example.com');
  type('Additional Feedback (Optional)', 'Nothing but a black picture');
  expect(platform.state.catalogue.tickets).toEqual([]);

  await submit();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(platform.state.catalogue.tickets).toMatchObject([
    {
      subject: 'Troubleshoot Ticket',
      description: {
        userName: 'Asha',
        emailId: 'asha@example.com',
        feedback: 'Nothing but a black picture',
        issueType: 'PLAYBACK',
        contentId: 'harbour-lights',
        userType: 'GUEST',
      },
    },
  ]);
});
