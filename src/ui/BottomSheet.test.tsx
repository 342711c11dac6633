import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform } from 'react-native';
import { trackPicker } from '@/platform/pickerWindow';
import { renderScreen } from '../../test/renderScreen';
import { BottomSheet } from './BottomSheet';
import { Text } from './Text';

jest.mock('./leavingSheets', () => jest.requireActual('./leavingSheets.ios'));
jest.mock('./SheetModal', () => jest.requireActual('./SheetModal.ios'));

const mockModals = { open: 0, most: 0, reportsEnd: true };

/** A busy iPhone takes a while to close a modal that the app has hidden. */
jest.mock('react-native/Libraries/Modal/Modal', () => {
  const { useEffect, useEffectEvent } = jest.requireActual('react');
  function Modal({ visible = true, onDismiss, children }: Record<string, unknown>) {
    const reportEnd = useEffectEvent(onDismiss);
    useEffect(() => {
      if (!visible) return undefined;
      mockModals.open += 1;
      mockModals.most = Math.max(mockModals.most, mockModals.open);
      return () =>
        setTimeout(() => {
          mockModals.open -= 1;
          if (mockModals.reportsEnd) reportEnd();
        }, 150);
    }, [visible]);
    return visible ? children : null;
  }
  return { __esModule: true, default: Modal };
});

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  Object.assign(mockModals, { most: 0, reportsEnd: true });
});
afterEach(async () => {
  // iOS never shows a modal that opens while another is open or closing.
  expect(mockModals.most).toBe(1);
  await waitFor(() => expect(mockModals.open).toBe(0));
});

const press = (text: string) => fireEvent.press(screen.getByText(text));
const isUp = (sheet: string) => screen.queryByText(sheet) !== null;

function Page() {
  const [openSheet, setOpenSheet] = useState<string>();
  return (
    <>
      <Text onPress={() => setOpenSheet(undefined)}>Close</Text>
      {['first', 'second'].map((name) => (
        <Text key={name} onPress={() => setOpenSheet(name)}>{`Open the ${name}`}</Text>
      ))}
      {['first', 'second'].map((name) => (
        <BottomSheet key={name} isVisible={name === openSheet}>
          <Text>{`The ${name}`}</Text>
        </BottomSheet>
      ))}
    </>
  );
}

test.each([
  ['once the one before it has gone', true],
  ['even if iOS never reports the end of the one before it', false],
])('on an iPhone a sheet opens %s', async (_when, reportsEnd) => {
  mockModals.reportsEnd = reportsEnd;
  renderScreen(Page);
  press('Open the second');
  expect(isUp('The second')).toBe(true);
  press('Open the first');
  expect(isUp('The first')).toBe(false);
  await waitFor(() => expect(isUp('The first')).toBe(true), { timeout: 3000 });
  expect(isUp('The second')).toBe(false);

  // Reopened while it is closing, the sheet doesn't wait.
  press('Close');
  press('Open the first');
  expect(isUp('The first')).toBe(true);
});

test('on an iPhone a sheet stays beneath the photo picker, and closes after it', async () => {
  let closePicker = () => {};
  renderScreen(Page);
  press('Open the first');
  await act(async () => {
    void trackPicker(new Promise<void>((resolve) => (closePicker = resolve)));
  });
  press('Open the second');
  await waitFor(() => expect(isUp('The first')).toBe(false));
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(mockModals.open).toBe(1);
  expect(isUp('The second')).toBe(false);
  closePicker();
  await waitFor(() => expect(isUp('The second')).toBe(true));
});

function BusyPage() {
  const [hasResponse, setHasResponse] = useState(false);
  const [isEditing, setIsEditing] = useState(true);
  return (
    <>
      <Text onPress={() => setHasResponse(true)}>Answer</Text>
      <BottomSheet isVisible={isEditing}>
        <Text onPress={() => setIsEditing(false)}>Save</Text>
        <BottomSheet isVisible={isEditing}>
          <Text>The list of a field</Text>
        </BottomSheet>
      </BottomSheet>
      <BottomSheet isVisible={hasResponse}>
        <Text>What was asked for</Text>
      </BottomSheet>
    </>
  );
}

test('on an iPhone a sheet opens above the sheet that contains it, but waits for any other', async () => {
  renderScreen(BusyPage);
  expect(isUp('The list of a field')).toBe(true);
  press('Answer');
  expect(isUp('What was asked for')).toBe(false);
  press('Save');
  await waitFor(() => expect(isUp('What was asked for')).toBe(true));
  expect(isUp('Save')).toBe(false);
});

function PageWithTwoSheets() {
  const [isFirstOpen, setIsFirstOpen] = useState(true);
  return (
    <>
      <BottomSheet isVisible={isFirstOpen}>
        <Text onPress={() => setIsFirstOpen(false)}>Where to?</Text>
      </BottomSheet>
      <BottomSheet isVisible>
        <Text>You are led on</Text>
      </BottomSheet>
    </>
  );
}

test('on an iPhone two sheets that come at once open one after the other', async () => {
  renderScreen(PageWithTwoSheets);
  expect(isUp('Where to?')).toBe(true);
  expect(isUp('You are led on')).toBe(false);
  press('Where to?');
  await waitFor(() => expect(isUp('You are led on')).toBe(true));
  expect(isUp('Where to?')).toBe(false);
});
