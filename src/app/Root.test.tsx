/*
 * Replaces `App` by a mock that throws, and checks that the error reaches both the monitor and the
 * customer, and that the button recovers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { recorder } from '@/platform/recorder.web';
import { App } from './App';
import { Root } from './Root';

jest.mock('./App', () => ({ App: jest.fn() }));

test('a render error is reported and shows a message with a button to try again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const error = new Error('The screen is broken');
  // Throws at each call, not once: React may retry a failed render before it falls back.
  jest.mocked(App).mockImplementation(() => {
    throw error;
  });
  render(<Root />);
  expect(await screen.findByText(Messages.requestError)).toBeVisible();
  expect(recorder.calls('errorMonitor', 'captureException')).toEqual([[error]]);

  // Has to come before the press, which renders `App` again.
  jest.mocked(App).mockReturnValue(<></>);
  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  expect(screen.queryByText(Messages.requestError)).toBeNull();
});
