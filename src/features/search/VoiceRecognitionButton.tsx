/*
 * Connects the microphone button to the voice hook, which holds the state of listening and of
 * missing permission. A press starts listening and opens the sheet. The hook hands over its result
 * when the sheet reports that it is hidden, not as soon as words are heard. If access is blocked,
 * a question leads to the app settings.
 */
import Animated, { ZoomIn } from 'react-native-reanimated';
import { links } from '@/platform/links';
import { speech } from '@/platform/speech';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';
import { ListeningSheet } from './voice/ListeningSheet';
import { useVoiceInput } from './voice/useVoiceInput';

const appearing = ZoomIn.delay(500).duration(300);

interface Props {
  /** Called with the recognised text. */
  onSpeechResults: (text: string) => void;
}

/** The microphone in a search field. Renders nothing if the device can't recognise speech. */
export function VoiceRecognitionButton({ onSpeechResults }: Props) {
  // The hook is called before the early return, since React needs the same hooks on every render.
  const voice = useVoiceInput(onSpeechResults);
  if (!speech.isAvailable()) return null;

  const openSettings = () => {
    // The question is closed first, so that it isn't still open when the customer comes back from
    // the settings.
    voice.closeSettingsQuestion();
    void links.openAppSettings();
  };
  return (
    <>
      <PressableView aria-label="Search by voice" hitSlop={10} onPress={voice.listen}>
        <Animated.View entering={appearing}>
          <Icons name="microphone" width={24} height={24} fill={colors.PRIMARY} />
        </Animated.View>
      </PressableView>
      <ListeningSheet
        isVisible={voice.isListening}
        onCancel={voice.cancel}
        onHide={voice.handOver}
      />
      <SweetAlertConfirm
        visible={voice.isBlocked}
        header="Speech recognition"
        message="Grant speech recognition and microphone permissions in app settings to use voice input"
        onCancel={voice.closeSettingsQuestion}
        onConfirm={openSettings}
      />
    </>
  );
}
