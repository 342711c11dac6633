import { devConsoleLog } from '@/config/devConsoleLog';
import { speech, type SpeechSession } from '@/platform/speech';

const START_LIMIT_MS = 3000;
const SILENCE_LIMIT_MS = 2000;

interface Listener {
  /** Called when the device starts to listen. */
  onStart: () => void;
  /** Called with the recognised text, which may be empty. */
  onEnd: (text: string) => void;
  /** Called if the customer has refused a permission. `onEnd` follows. */
  onRefused: () => void;
}

export interface Dictation {
  /** Stops listening and calls `onEnd` with an empty text. */
  cancel: () => void;
}

/** Listens in Indian English until the customer falls silent. */
export function startDictation({ onStart, onEnd, onRefused }: Listener): Dictation {
  let session: SpeechSession | undefined;
  let heard = '';
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;

  const end = (text: string) => {
    if (isOver) return;
    isOver = true;
    clearTimeout(timer);
    void session?.release();
    onEnd(text);
  };
  const stop = async () => {
    await session?.stop();
    end(heard);
  };
  const stopIn = (milliseconds: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => void stop(), milliseconds);
  };
  const hear = ([best = heard]: string[]) => {
    heard = best;
    stopIn(SILENCE_LIMIT_MS);
  };

  const begin = async () => {
    try {
      session = await speech.start('en-IN', {
        onPartialResults: hear,
        onResults: hear,
        // Results may still follow, or never come.
        onSpeechEnd: () => stopIn(SILENCE_LIMIT_MS),
        onError: (code) => {
          if (code === 'not-allowed') onRefused();
        },
      });
    } catch (error) {
      devConsoleLog('[voice] Could not listen', error);
      end('');
      return;
    }
    if (isOver) {
      void session.release();
      return;
    }
    onStart();
    stopIn(START_LIMIT_MS);
  };
  void begin();
  return { cancel: () => end('') };
}
