import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { showScreen } from '../../test/showScreen';
import { BottomSheet } from './BottomSheet';
import { Text } from './Text';

jest.mock('./leavingSheets', () => jest.requireActual('./leavingSheets.ios'));

function Page() {
  const [shown, setShown] = useState<string>();
  return (
    <>
      <Text onPress={() => setShown(undefined)}>Close</Text>
      {['first', 'second'].map((name) => (
        <Text key={name} onPress={() => setShown(name)}>{`Open the ${name}`}</Text>
      ))}
      {['first', 'second'].map((name) => (
        <BottomSheet key={name} isVisible={name === shown}>
          <Text>{`The ${name}`}</Text>
        </BottomSheet>
      ))}
    </>
  );
}
const press = (text: string) => fireEvent.press(screen.getByText(text));
const isUp = (sheet: string) => screen.queryByText(sheet) !== null;

test('on an iPhone a sheet opens once the one before it has gone', async () => {
  showScreen(Page);
  press('Open the second');
  expect(isUp('The second')).toBe(true);
  press('Open the first');
  expect(isUp('The first')).toBe(false);
  await waitFor(() => expect(isUp('The first')).toBe(true));
  expect(isUp('The second')).toBe(false);

  // She changes her mind while it leaves.
  press('Close');
  press('Open the first');
  expect(isUp('The first')).toBe(true);
});
