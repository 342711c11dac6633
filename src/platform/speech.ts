import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { Platform } from 'react-native';

/** What one listening session reports. Texts are candidates, the best first. */
export interface SpeechListener {
  /** The customer is still speaking; each list replaces the one before. */
  onPartialResults?: (texts: string[]) => void;
  onResults?: (texts: string[]) => void;
  /** The customer has stopped speaking. Results may still follow. */
  onSpeechEnd?: () => void;
  /** Such as "no-speech" or "network". `onEnd` follows. */
  onError?: (code: string) => void;
  /** The session is over: nothing more comes. */
  onEnd?: () => void;
}

export interface SpeechSession {
  /** Stops listening; settles when the session is over. What was heard still comes as results. */
  stop(): Promise<void>;
  /** Ends the session at once; from now on nothing is reported. */
  release(): Promise<void>;
}

/** Speech recognition. Request the permission "microphone" first. */
export interface Speech {
  /** Whether this device can recognise speech. */
  isAvailable(): boolean;
  /**
   * Listens until the customer stops speaking, in a language such as "en-IN". Releases an earlier session
   * that is still running. Resolves when the device listens, rejects when it can't.
   */
  start(language: string, listener: SpeechListener): Promise<SpeechSession>;
}

let running: SpeechSession | null = null;

function listen(language: string, listener: SpeechListener): Promise<SpeechSession> {
  let activeListener = listener;
  let markEnded = () => {};
  const ended = new Promise<void>((resolve) => {
    markEnded = resolve;
  });
  const session: SpeechSession = {
    stop() {
      if (running === session) recognizer.stop();
      return ended;
    },
    release() {
      activeListener = {};
      if (running === session) recognizer.abort();
      return ended;
    },
  };
  running = session;
  return new Promise((resolve, reject) => {
    const subscriptions = [
      recognizer.addListener('start', () => resolve(session)),
      recognizer.addListener('result', ({ isFinal, results }) => {
        const texts = results.map(({ transcript }) => transcript);
        if (isFinal) activeListener.onResults?.(texts);
        else activeListener.onPartialResults?.(texts);
      }),
      recognizer.addListener('speechend', () => activeListener.onSpeechEnd?.()),
      recognizer.addListener('error', ({ error, message }) => {
        reject(new Error(message));
        activeListener.onError?.(error);
      }),
      recognizer.addListener('end', () => {
        subscriptions.forEach((subscription) => subscription.remove());
        running = null;
        reject(new Error('Speech recognition has ended'));
        activeListener.onEnd?.();
        markEnded();
      }),
    ];
    recognizer.start({ lang: language, interimResults: true });
  });
}

export const speech: Speech = {
  isAvailable: () => recognizer.isRecognitionAvailable(),
  async start(language, listener) {
    await running?.release();
    // On iOS, speech recognition needs a permission of its own, besides the microphone's.
    if (Platform.OS === 'ios') await recognizer.requestSpeechRecognizerPermissionsAsync();
    return listen(language, listener);
  },
};
