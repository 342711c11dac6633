import { setStringAsync } from 'expo-clipboard';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { PressableView } from '@/ui/PressableView';

interface Props {
  label: string;
  /** Missing while it loads. */
  value?: string | number | null;
  /** Shows only the end of the value, which can't be copied or shared then. */
  isSecret?: boolean;
}

const mask = (secret: string) => secret && `${'*'.repeat(12)}${secret.slice(-6)}`;

/** A label and its value. A press copies the value, and a press on the label shares it. */
export function DebugItemView({ label, value, isSecret = false }: Props) {
  const dispatch = useAppDispatch();
  const text = String(value ?? '');

  if (isSecret) return <ParameterValueView fullWidth label={label} value={mask(text)} />;

  const copy = async () => {
    if (!text || !(await setStringAsync(text))) return;
    dispatch(showTimeoutAlert({ type: 'success', message: `${label} copied to clipboard!` }));
  };
  return (
    <PressableView onPress={copy}>
      <ParameterValueView fullWidth share label={label} value={text} />
    </PressableView>
  );
}
