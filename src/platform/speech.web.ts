import type { Speech, SpeechListener, SpeechSession } from './speech';
import { standInState, type SpeechEvent } from './standIns.web';

const WORD_MS = 200;

let running: SpeechSession | null = null;

/** What a recogniser reports while a text is being said. */
function recognise(text: string): SpeechEvent[] {
  const words = text.split(' ').filter(Boolean);
  if (words.length === 0) return [];
  const partial = words.map((_, index) => words.slice(0, index + 1).join(' '));
  return [
    ...partial.map((heard): SpeechEvent => ({ type: 'partialResults', texts: [heard] })),
    { type: 'speechEnd' },
    { type: 'results', texts: [text] },
    { type: 'end' },
  ];
}

function listen(text: string, listener: SpeechListener): SpeechSession {
  let told = listener;
  let unsettled: string[] = [];
  const hear = ({ type, texts = [] }: SpeechEvent) => {
    if (type === 'partialResults') unsettled = texts;
    if (type === 'results') unsettled = [];
    if (type === 'partialResults') told.onPartialResults?.(texts);
    else if (type === 'results') told.onResults?.(texts);
    else if (type === 'speechEnd') told.onSpeechEnd?.();
    else if (type === 'error') told.onError?.(texts[0] ?? 'unknown');
    else end();
  };
  const stopHearing = standInState.speechHeard.subscribe(hear);
  const timers = recognise(text).map((event, index) =>
    setTimeout(() => hear(event), WORD_MS * (index + 1)),
  );
  const end = () => {
    if (running !== session) return;
    running = null;
    stopHearing();
    timers.forEach((timer) => clearTimeout(timer));
    told.onEnd?.();
  };
  const session: SpeechSession = {
    async stop() {
      if (unsettled.length > 0) told.onResults?.(unsettled);
      end();
    },
    async release() {
      told = {};
      end();
    },
  };
  return session;
}

/** The words are typed into a prompt before the app listens, or set by a test. */
export const speech: Speech = {
  isAvailable: () => standInState.speech !== null,
  async start(_language, listener) {
    await running?.release();
    const text =
      standInState.speech === undefined
        ? globalThis.prompt?.('What do you say?')
        : standInState.speech;
    if (text == null) throw new Error('The device doesn’t listen');
    running = listen(text, listener);
    return running;
  },
};
