import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { recorder } from '@/platform/recorder.web';
import { speech } from '@/platform/speech';
import { standIns } from '@/platform/standIns.web';
import { renderScreen } from '../../../test/renderScreen';
import { VoiceRecognitionButton } from './VoiceRecognitionButton';

const onSpeechResults = jest.fn();
const Page = () => <VoiceRecognitionButton onSpeechResults={onSpeechResults} />;

async function speak(text: string) {
  standIns.setSpeech(text);
  renderScreen(Page);
  await userEvent.press(screen.getByRole('button', { name: 'Search by voice' }));
}
const isListening = () => screen.findByText('Listening...');
const isOver = () => waitFor(() => expect(screen.queryByText('Listening...')).toBeNull());

beforeEach(() => {
  jest.clearAllMocks();
  recorder.clear();
  // The blocked case below changes this permission, so it is granted anew before each test.
  standIns.setPermission('microphone', 'granted');
});

test('the recognised text is passed on after a silence', async () => {
  await speak('oil filter');
  await isListening();
  await isOver();
  expect(onSpeechResults.mock.calls).toEqual([['oil filter']]);
  expect(recorder.calls('analytics', 'logEvent')).toContainEqual([
    'voice_recognition',
    { query: 'oil filter' },
  ]);
});

test.each(['', 'speechEnd'] as const)('listening stops if nothing is heard (%s)', async (type) => {
  await speak('');
  await isListening();
  // With an empty type no event is sent, and listening has to end by itself.
  if (type) act(() => standIns.hear({ type }));
  await isOver();
  expect(onSpeechResults).not.toHaveBeenCalled();
});

test('dismissing the sheet discards the recognised text', async () => {
  await speak('');
  await isListening();
  // Something was already heard when the sheet is dismissed, and a final result still arrives
  // afterwards. Neither may reach the callback.
  act(() => standIns.hear({ type: 'partialResults', texts: ['oil', 'boil'] }));
  fireEvent(screen.getByTestId('backdrop'), 'responderRelease');
  act(() => standIns.hear({ type: 'results', texts: ['oil filter'] }));
  await isOver();
  expect(onSpeechResults).not.toHaveBeenCalled();
});

/** An iPhone asks for two permissions, and the customer may refuse only the second one. */
const refuseSpeechRecognition = () =>
  jest.spyOn(speech, 'start').mockImplementationOnce(async (_language, { onError }) => {
    // The refusal is reported twice, by the callback and by the rejected promise, and must still
    // lead to a single question.
    onError?.('not-allowed');
    throw new Error('Not authorized');
  });

test.each([
  ['a microphone that is blocked', () => standIns.setPermission('microphone', 'blocked')],
  ['speech recognition that was refused', refuseSpeechRecognition],
])('%s leads to the settings', async (_case, refuse) => {
  refuse();
  await speak('oil filter');
  await userEvent.press(await screen.findByRole('button', { name: 'OK' }));
  expect(recorder.calls('links', 'openAppSettings')).toHaveLength(1);
  expect(screen.queryByText('Listening...')).toBeNull();
});

test('there is no button where speech can’t be recognised', () => {
  // Null means no recognition at all, whereas an empty string means that nothing is heard.
  standIns.setSpeech(null);
  renderScreen(Page);
  expect(screen.queryByRole('button')).toBeNull();
});
