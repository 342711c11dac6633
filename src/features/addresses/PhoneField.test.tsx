/*
 * Types '+91 98470 12345' into the field and expects the form to hold '9847012345', without the
 * code and the spaces.
 */
import { render, renderHook, screen, userEvent } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { toAddressValues } from './AddressValues';
import { PhoneField } from './PhoneField';

test('the country code is removed from a typed number, which keeps all ten digits', async () => {
  const { result } = renderHook(() => useForm({ defaultValues: toAddressValues() }));
  render(<PhoneField form={result.current} />);
  // Characters arrive one by one, so unfinished texts are sanitized too.
  await userEvent.type(screen.getByPlaceholderText('Mobile'), '+91 98470 12345');
  expect(result.current.getValues('phone')).toBe('9847012345');
});
