import type { Speech, SpeechListener, SpeechSession } from './speech';
import { standInState, type SpeechEvent } from './standIns.web';

const WORD_MS = 200;

let running: SpeechSession | null = null;

/** The events that a recogniser sends while the customer says a text. */
function createEvents(text: string): SpeechEvent[] {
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
  let activeListener = listener;
  let partialTexts: string[] = [];
  const report = ({ type, texts = [] }: SpeechEvent) => {
    if (type === 'partialResults') partialTexts = texts;
    if (type === 'results') partialTexts = [];
    if (type === 'partialResults') activeListener.onPartialResults?.(texts);
    else if (type === 'results') activeListener.onResults?.(texts);
    else if (type === 'speechEnd') activeListener.onSpeechEnd?.();
    else if (type === 'error') activeListener.onError?.(texts[0] ?? 'unknown');
    else end();
  };
  const unsubscribe = standInState.speechHeard.subscribe(report);
  const timers = createEvents(text).map((event, index) =>
    setTimeout(() => report(event), WORD_MS * (index + 1)),
  );
  const end = () => {
    if (running !== session) return;
    running = null;
    unsubscribe();
    timers.forEach((timer) => clearTimeout(timer));
    activeListener.onEnd?.();
  };
  const session: SpeechSession = {
    async stop() {
      if (partialTexts.length > 0) activeListener.onResults?.(partialTexts);
      end();
    },
    async release() {
      activeListener = {};
      end();
    },
  };
  return session;
}

/** Instead of speaking, the customer types into a prompt. A test can set the text. */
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
