import { render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import { TextInput } from './TextInput';

function Field({ keyboardType }: { keyboardType?: KeyboardTypeOptions }) {
  const [text, setText] = useState('');
  return (
    <TextInput aria-label="Field" keyboardType={keyboardType} value={text} onChangeText={setText} />
  );
}

test.each([
  ['number-pad', '५६०००१', '560001'],
  ['phone-pad', '+৯১', '+91'],
  ['number-pad', '۰۹', '09'],
  ['default', 'गली ५', 'गली ५'],
] as const)(
  'a field with the keyboard "%s" takes "%s" as "%s"',
  async (keyboardType, typed, taken) => {
    render(<Field keyboardType={keyboardType} />);
    await userEvent.type(screen.getByLabelText('Field'), typed);
    expect(screen.getByLabelText('Field')).toHaveDisplayValue(taken);
  },
);
