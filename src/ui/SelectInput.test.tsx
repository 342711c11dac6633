/*
 * Tests the dropdown through the rendered screen: what it reports, and when, as its sheet closes.
 * The helper `openSelect` renders it, opens the sheet and hands back a list in which the callbacks
 * note their names and arguments, so one comparison checks calls and order together. Time is
 * faked, and `wait` moves it on, which lets a test look at the screen midway through the closing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { recorder } from '@/platform/recorder.web';
import { setNotificationTransition } from '@/store/coreSlice';
import type { AppStore } from '@/store/store';
import { renderScreen } from '../../test/renderScreen';
import { SelectInput } from './SelectInput';
import type { SelectItem } from './selectRows';
import { Text } from './Text';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The last row has the id 0 and no `value`, which makes it the one that cannot be chosen.
 */
const YEARS = [
  { id: 1, name: '2019' },
  { id: 2, name: '2020' },
  { id: 0, name: 'Any year' },
];

/** Renders a dropdown, opens it, and gives the calls that it makes from then on, in their order. */
function openSelect(props: Partial<ComponentProps<typeof SelectInput<SelectItem>>> = {}) {
  const calls: unknown[][] = [];
  const note = (name: string) => (value?: unknown) => void calls.push([name, value]);
  const store = renderScreen(() => (
    <SelectInput
      data={YEARS}
      placeholder="Year"
      onSubmitClick={note('submit')}
      onValueChange={note('value')}
      onClose={note('close')}
      {...props}
    />
  ));
  // Opening makes calls of its own, such as `onValueChange` with the current item. The sheet gets
  // a second to settle, then both records are emptied, so tests see only what follows.
  fireEvent.press(screen.getByRole('combobox'));
  wait(1000);
  calls.length = 0;
  recorder.clear();
  return { calls, store };
}

/**
 * Inside `act`, so that state changes made by the timers are rendered before the next check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a choice applies once the sheet has closed', () => {
  const { calls } = openSelect();
  fireEvent.press(screen.getByText('2020'));
  // The sheet takes 200 ms to leave: at 150 ms nothing may have been reported, at 250 ms
  // everything has.
  wait(150);
  expect(calls).toEqual([]);
  wait(100);
  expect(calls).toEqual([
    ['submit', true],
    ['value', YEARS[1]],
    ['close', undefined],
  ]);
  expect(screen.queryByText('2019')).toBeNull();
  // The item has no `value`, so the event carries its id, 2.
  expect(recorder.calls('analytics', 'logEvent')).toEqual([
    ['Close_Select_Input_Modal', { name: 'Year', item_name: '2020', item_value: 2 }],
  ]);
});

test('the sheet blocks the screen for 400 ms after a choice, in case of a double tap', () => {
  openSelect();
  fireEvent.press(screen.getByText('2020'));
  wait(250);
  wait(100);
  // At 350 ms the choice has been applied, yet the backdrop still catches touches. At 500 ms it is
  // gone.
  expect(screen.getByTestId('backdrop')).toBeOnTheScreen();
  wait(150);
  expect(screen.queryByTestId('backdrop')).toBeNull();
});

test('a row without an id and a value cannot be chosen', () => {
  const { calls } = openSelect();
  fireEvent.press(screen.getByText('Any year'));
  wait(1000);
  // Not even `close` is noted, so the press leaves the sheet open.
  expect(calls).toEqual([]);
});

/** Not by `fireEvent`, which takes the gesture for a touch. */
const escape = () =>
  screen.UNSAFE_root.findAll(
    ({ props }) => props.onAccessibilityEscape,
  )[0]?.props.onAccessibilityEscape();

test.each([
  ['the backdrop', () => fireEvent(screen.getByTestId('backdrop'), 'responderRelease')],
  ['VoiceOver’s gesture to go back', escape],
  ['a notification', (store: AppStore) => store.dispatch(setNotificationTransition(true))],
])('closed by %s it applies nothing', (_cause, close) => {
  // The current item is pending from the moment of opening, so there is something that could be
  // applied by mistake.
  const { calls, store } = openSelect({ value: YEARS[0] });
  act(() => void close(store));
  wait(1000);
  expect(calls).toEqual([['close', undefined]]);
});

test('the cross of a full-screen list applies the current item', () => {
  const renderItem = ({ name }: SelectItem) => <Text>{`Year ${name}`}</Text>;
  const { calls } = openSelect({ value: YEARS[0], renderItem, startText: 'Choose' });
  expect(screen.getByText('Year 2020')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  wait(1000);
  // Opening made the 2019 item pending, and the cross confirms it as if it had been pressed.
  expect(calls).toContainEqual(['value', YEARS[0]]);
});

test('clearing leaves nothing to apply', () => {
  const onClearClick = jest.fn();
  const { calls } = openSelect({ value: YEARS[0], onClearClick });
  fireEvent.press(screen.getByText('CLEAR'));
  wait(1000);
  expect(onClearClick).toHaveBeenCalledTimes(1);
  // Neither `submit` nor `value` follows: the caller learns of the clearing from `onClearClick`
  // alone.
  expect(calls).toEqual([['close', undefined]]);
});
