import { useEffect, useRef, useState } from 'react';
import { FirebaseService } from '@/analytics/FirebaseService';
import { permissions } from '@/platform/permissions';
import { startDictation, type Dictation } from './startDictation';

/** Recognises speech. The host passes the text on with `handOver`, once the listening sheet has closed. */
export function useVoiceInput(onSpeechResults: (text: string) => void) {
  const [isListening, setIsListening] = useState(false);
  const [isBlocked, setIsBlocked] = useState(false);
  const dictation = useRef<Dictation>(undefined);
  const heard = useRef('');
  useEffect(() => () => dictation.current?.cancel(), []);

  const listen = async () => {
    const status = await permissions.request('microphone');
    if (status === 'blocked') setIsBlocked(true);
    if (status !== 'granted') return;
    dictation.current?.cancel();
    dictation.current = startDictation({
      onStart: () => setIsListening(true),
      onEnd(text) {
        heard.current = text;
        setIsListening(false);
      },
      // On an iPhone, speech recognition needs a permission besides the microphone's.
      onRefused: () => setIsBlocked(true),
    });
  };

  return {
    isListening,
    /** A permission is blocked: only the app's settings can grant it. */
    isBlocked,
    closeSettingsQuestion: () => setIsBlocked(false),
    listen: () => void listen(),
    cancel: () => dictation.current?.cancel(),
    handOver() {
      const text = heard.current;
      heard.current = '';
      if (!text) return;
      void FirebaseService.logEvent('voice_recognition', { query: text });
      onSpeechResults(text);
    },
  };
}
