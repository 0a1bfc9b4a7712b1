/*
 * Drives the focus components and remote hooks with simulated events under fake timers, then
 * checks what listeners hear and which views ask for the focus. Key events go through
 * `DeviceEventEmitter` into the handler in `remote.tsx`, which calls the callbacks of `Listener`;
 * these write to `log`. The later tests re-render groups with other children and count focus
 * requests or `setDestinations` calls, so they clear or install their mocks just before the step
 * that counts.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { BackHandler, DeviceEventEmitter, View } from 'react-native';
import { Focusable } from '.';
import { findNeighbour } from './elements';
import { useLayer } from './layers';
import { FocusGroup, focus, useRemote } from './remote';
import { useBack } from './useBack';

const requestTVFocus = jest.spyOn(View.prototype as View, 'requestTVFocus');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * The return value of the `hold` callback. It is read at each call, so a case can change it after
 * `Listener` has been rendered.
 */
let isUsed = false;
const log: string[] = [];
const entry = (name: string, key: string, moved: boolean) =>
  log.push(`${name} ${key}${moved ? ' moved' : ''}`);

function Listener() {
  useRemote(
    ({ key, moved }) => entry('release', key, moved),
    ({ key, moved }) => {
      entry('hold', key, moved);
      return isUsed;
    },
  );
  return <Focusable />;
}

/**
 * Registers a layer without showing anything. The list of layers belongs to the module, so this
 * also covers a `Listener` that was rendered in a separate tree.
 */
function Question() {
  useLayer(true);
  return null;
}

describe('the remote', () => {
  // Sends the event that React Native gets for a key of the remote.
  const send = (eventType: string, eventKeyAction?: 0 | 1) =>
    act(() => DeviceEventEmitter.emit('onHWKeyEvent', { eventType, eventKeyAction }));
  const moveFocus = () => fireEvent(screen.getByRole('button'), 'focus');

  beforeEach(() => {
    isUsed = false;
    log.length = 0;
    render(<Listener />);
    // The page takes the focus when it opens, long before the user presses a key.
    moveFocus();
    // Lets the initial focus event grow old. The first case expects no `moved`, while the second
    // still counts a focus event from 100 ms before.
    pass(1000);
  });

  test.each([
    ['a press that moves nothing', false, () => send('left', 1), ['hold left', 'release left']],
    [
      'a press that moves the focus',
      false,
      () => {
        moveFocus();
        pass(100);
        send('left', 1);
      },
      ['hold left moved', 'release left moved'],
    ],
    [
      'a swipe, after which the focus moves',
      false,
      () => {
        // The listeners hear of the swipe after 200 ms. The focus moves at 50 ms and the clock
        // reaches 250 ms, so the move is counted.
        send('swipeLeft');
        pass(50);
        moveFocus();
        pass(200);
      },
      ['hold left moved', 'release left moved'],
    ],
    [
      'a held key as moved if a listener has handled it',
      true,
      () => {
        // Calls `hold` at 0, 80 and 160 ms, so 170 ms give three entries. The release adds no
        // further `hold`, and the last wait would reveal a repetition that kept running.
        send('longRight', 0);
        pass(170);
        send('longRight', 1);
        pass(1000);
      },
      ['hold right', 'hold right', 'hold right', 'release right moved'],
    ],
    ['only the release of OK', false, () => send('select', 1), ['release select']],
  ])('reports %s', (_case, uses, press, expected) => {
    isUsed = uses;
    press();
    expect(log).toEqual(expected);
  });

  test('a page gets no keys while a dialog covers it', () => {
    const question = render(<Question />);
    send('left', 1);
    expect(log).toEqual([]);
    question.unmount();
    send('left', 1);
    expect(log).toEqual(['hold left', 'release left']);
  });
});

test('a page that is locked after it has opened can keep the back key from leaving it', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const page = renderHook((isLocked: boolean) => useBack(() => isLocked), { initialProps: false });
  page.rerender(true);
  // Returning true tells React Native that the back key has been handled.
  expect(listen.mock.lastCall?.[1]({ type: '', timeStamp: 0 })).toBe(true);
});

test('a page gets the focus when its content is mounted late, and hidden controls never get it', () => {
  const page = (...content: ReactNode[]) =>
    createElement(FocusGroup, { focusId: 'page', testID: 'page' }, ...content);
  render(page());
  expect(focus('page')).toBe(true);
  // Android gives the focus to a list that is still empty.
  fireEvent(screen.getByTestId('page'), 'focus');
  pass(1000);
  requestTVFocus.mockClear();

  const controls = (areShown: boolean) => (
    <FocusGroup focusable={areShown}>
      <Focusable />
    </FocusGroup>
  );
  // The same `Focusable` stays mounted when `areShown` changes, so the later focus request comes
  // from its becoming focusable, not from a new mount.
  screen.rerender(page(controls(false)));
  pass(1000);
  expect(screen.getByRole('button').props.focusable).toBe(false);
  expect(requestTVFocus).not.toHaveBeenCalled();

  screen.rerender(page(controls(true)));
  pass(1000);
  expect(screen.getByRole('button').props.focusable).toBe(true);
  expect(requestTVFocus).toHaveBeenCalledTimes(1);

  // Content that is mounted later must not take the focus from an element that has it.
  fireEvent(screen.getByRole('button'), 'focus');
  screen.rerender(page(controls(true), controls(true)));
  pass(1000);
  expect(requestTVFocus).toHaveBeenCalledTimes(1);
});

test('on Android an arrow key that leads to a group focuses its `begin` element', () => {
  render(
    <FocusGroup focusId="seasons" begin="season-2">
      <Focusable focusId="season-1" />
      <Focusable focusId="season-2" testID="second" />
    </FocusGroup>,
  );
  // Also tests a group that has had the focus before.
  for (const _time of [1, 2]) {
    // `Focusable` passes such views on as `nextFocusUp` and the like, so the id of a group has to
    // lead to an element inside it.
    expect(findNeighbour('seasons')?.props.testID).toBe('second');
    fireEvent(screen.getByTestId('second'), 'focus');
  }
});

test('a group gives the focus to its `begin` element, even if a list mounts that element late', () => {
  const group = (...episodes: string[]) => (
    <FocusGroup begin="episode-40">
      {episodes.map((id) => (
        <Focusable key={id} focusId={id} />
      ))}
    </FocusGroup>
  );
  render(group('episode-1'));
  const lead = jest.fn();
  // Replaced before `episode-40` exists, so the single call must come from its late arrival.
  Object.assign(screen.UNSAFE_getAllByType(View)[0]?.instance, { setDestinations: lead });
  screen.rerender(group('episode-1', 'episode-40'));
  expect(lead).toHaveBeenCalledTimes(1);
});

test('a "try again" button hands the focus to the fetched content, even if that comes much later', () => {
  const page = (content: ReactNode) => <FocusGroup>{content}</FocusGroup>;
  render(page(<Focusable key="retry" standsIn />));
  fireEvent(screen.getByRole('button'), 'focus');
  // Unmounting the focused button makes its cleanup call `focus` for the surrounding group, which
  // is empty now. That request has to outlast the wait until content arrives.
  screen.rerender(page(null));
  pass(1000);
  requestTVFocus.mockClear();
  screen.rerender(page(<Focusable key="content" />));
  pass(1000);
  expect(requestTVFocus).toHaveBeenCalledTimes(1);
});
