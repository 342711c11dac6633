import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { renderScreen } from '../../test/renderScreen';
import { BottomSheet } from './BottomSheet';
import { Text } from './Text';

jest.mock('./leavingSheets', () => jest.requireActual('./leavingSheets.ios'));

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
const press = (text: string) => fireEvent.press(screen.getByText(text));
const isUp = (sheet: string) => screen.queryByText(sheet) !== null;

test('on an iPhone a sheet opens once the one before it has gone', async () => {
  renderScreen(Page);
  press('Open the second');
  expect(isUp('The second')).toBe(true);
  press('Open the first');
  expect(isUp('The first')).toBe(false);
  await waitFor(() => expect(isUp('The first')).toBe(true));
  expect(isUp('The second')).toBe(false);

  // Reopened while it is closing, the sheet doesn't wait.
  press('Close');
  press('Open the first');
  expect(isUp('The first')).toBe(true);
});

function BusyPage() {
  const [hasResponse, setHasResponse] = useState(false);
  const [isEditing, setIsEditing] = useState(true);
  return (
    <>
      <Text onPress={() => setHasResponse(true)}>Answer</Text>
      <BottomSheet isVisible={isEditing}>
        <Text onPress={() => setIsEditing(false)}>Save</Text>
        <BottomSheet isVisible>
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
