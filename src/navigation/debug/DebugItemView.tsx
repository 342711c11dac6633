import { setStringAsync } from 'expo-clipboard';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { PressableView } from '@/ui/PressableView';

interface Props {
  label: string;
  /** Missing while it loads. */
  value?: string | number | null;
  /** Shows only the end of the value, and hands it to nobody. */
  isSecret?: boolean;
}

const mask = (secret: string) => secret && `${'*'.repeat(12)}${secret.slice(-6)}`;

/** One fact. A press copies it, and a press on its name shares it. */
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
