import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { renderScreen } from '../../test/renderScreen';
import { BottomSheet } from './BottomSheet';
import { Text } from './Text';

const mockEnds: ((finished: boolean) => void)[] = [];
jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  __esModule: true,
  withTiming: (value: number, _options: object, onEnd: (finished: boolean) => void) => {
    mockEnds.push(onEnd);
    return value;
  },
}));

const onHide = jest.fn();
function Page() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <BottomSheet isVisible={isOpen} onHide={onHide}>
      <Text onPress={() => setIsOpen(false)}>Close</Text>
    </BottomSheet>
  );
}

test('a sheet that closes just as it has slid in leaves no window behind', async () => {
  renderScreen(Page);
  fireEvent.press(screen.getByText('Close'));
  const [reportOpened, reportClosed] = mockEnds;
  await act(async () => reportOpened?.(true));
  // The phone is busy: React renders only after both the timer and the report.
  await act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 200));
    reportClosed?.(true);
    await Promise.resolve();
  });
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));

  expect(onHide).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('backdrop', { includeHiddenElements: true })).toBeNull();
});
