/*
 * Shows a check mark that, when pressed, closes the keyboard and reports the opposite of
 * `checked`. It holds no state, so the parent must pass the new value back.
 */
import { Keyboard } from 'react-native';
import { CheckMark } from '@/ui/CheckMark';
import { Pressable } from '@/ui/Pressable';

interface Props {
  label: string;
  checked: boolean;
  onChange: (isChecked: boolean) => void;
}

/** Ticks one part of the table, or all. */
export function PartCheckbox({ label, checked, onChange }: Props) {
  const toggle = () => {
    Keyboard.dismiss();
    onChange(!checked);
  };
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={checked}
      hitSlop={12}
      onPress={toggle}
    >
      <CheckMark checked={checked} />
    </Pressable>
  );
}
