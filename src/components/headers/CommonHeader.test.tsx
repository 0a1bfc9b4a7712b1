/*
 * Presses the logo twice, before and after one entry is put into the menu of the shared store, and
 * expects only the second press to reach the mocked ResetStack.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ResetStack } from '#/navigation/navigationRef';
import { store } from '#/store';
import { setMenuDataList } from '#/store/auth';
import { renderInApp } from '../renderInApp';
import { CommonHeader } from './CommonHeader';

jest.mock('#/navigation/navigationRef');

test('the logo opens the home page once the menu has loaded', () => {
  renderInApp(<CommonHeader />);
  fireEvent.press(screen.getByLabelText('Mivo'));
  expect(ResetStack).not.toHaveBeenCalled();
  // The braceless void makes the callback return undefined, so act runs synchronously and the logo
  // is enabled before the next press.
  act(() => void store.dispatch(setMenuDataList([{ id: '1' }])));
  fireEvent.press(screen.getByLabelText('Mivo'));
  expect(ResetStack).toHaveBeenCalledWith('HomeScreen');
});
