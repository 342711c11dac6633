/*
 * Renders the boundary around a component that throws until a variable is changed, then follows
 * the failure from message and report to recovery.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Messages } from '@/app/Messages';
import { recorder } from '@/platform/recorder.web';
import { Text } from '@/ui/Text';
import { ErrorBoundary } from './ErrorBoundary';

test('an error in a screen is reported and shows a message, and the customer can try again', () => {
  // React logs caught render errors to the console, which would clutter the test's output.
  jest.spyOn(console, 'error').mockImplementation();
  const error = new Error('The screen is broken');
  let isBroken = true;
  function Screen() {
    if (isBroken) throw error;
    return <Text>Mended</Text>;
  }
  render(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  );
  expect(screen.getByText(Messages.requestError)).toBeVisible();
  // Exactly one call, with the error as its sole argument.
  expect(recorder.calls('errorMonitor', 'captureException')).toEqual([[error]]);

  // Must precede the press, or the retry would throw again.
  isBroken = false;
  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByText('Mended')).toBeVisible();
});
