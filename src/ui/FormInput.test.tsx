import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import type { ComponentProps } from 'react';
import { useForm } from 'react-hook-form';
import { AppState, TextInput } from 'react-native';
import { selectAlertState } from '@/store/alertSlice';
import { renderScreen } from '../../test/renderScreen';
import { ButtonSolid } from './ButtonSolid';
import { companyNameValidator } from './companyNameValidator';
import { FormInput } from './FormInput';
import {
  ADDRESS,
  CITY,
  EMAIL,
  GST,
  NAME,
  NUMBER,
  PHONE,
  PIN,
  URL_REGEX,
  VIN,
  WISHLIST,
} from './ValidationPatterns';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

type Values = Record<string, string>;

interface FormProps extends Partial<ComponentProps<typeof FormInput<Values, string>>> {
  text?: string;
  /** An error that the form's own code sets. */
  error?: { type: string; message?: string };
}

/** A form of one field with a button that checks it, or sets the given error. */
function Form({ name = 'field', text = '', error, ...props }: FormProps) {
  const { control, handleSubmit, setError } = useForm<Values>({ defaultValues: { [name]: text } });
  const check = error ? () => setError(name, error) : handleSubmit(() => undefined);
  return (
    <>
      <FormInput {...props} control={control} name={name} placeholder="Field" />
      <ButtonSolid title="SAVE" onPress={check} />
    </>
  );
}

const field = () => screen.getByPlaceholderText('Field');

const companyName = { validate: { wrongCompanyName: companyNameValidator } };
const verified = { validate: { phoneVerified: () => false } };
const repeated = { validate: { passwordVerify: () => false } };

test.each<[FormProps, string]>([
  [{ rules: { required: true } }, 'This field is required'],
  [{ rules: { required: 'Enter a VIN' } }, 'Enter a VIN'],
  [{ text: 'a', rules: { minLength: 2 } }, 'Please enter at least 2 characters'],
  [{ text: 'abc', rules: { maxLength: 2 } }, 'Maximum length is 2 characters'],
  [{ text: '1', rules: { min: 2 } }, 'Please enter a value greater than or equal to 2'],
  [{ text: '3', rules: { max: 2 } }, 'Please enter a value less than or equal to 2'],
  [
    { text: 'a--', rules: companyName },
    "Please use at least 2 Latin letters or numbers, but not less than 3 characters in total. You can also use the following symbols .,-/&'",
  ],
  [{ text: '1', rules: repeated }, 'Passwords do not match'],
  [{ text: '1', rules: verified }, 'This phone number is already saved'],
  [{ text: 'a@b', rules: { pattern: EMAIL } }, 'Please enter a valid email address.'],
  [{ text: 'a', rules: { pattern: NUMBER } }, 'Please enter only numbers.'],
  [{ text: 'a', rules: { pattern: PHONE } }, 'Please enter valid phone number.'],
  [{ text: '_', rules: { pattern: ADDRESS } }, 'Address is not valid.'],
  [
    { text: '1', rules: { pattern: NAME } },
    'Please enter Latin letters with no numbers and no symbols.',
  ],
  [{ text: '1', rules: { pattern: PIN } }, 'Please enter valid PIN.'],
  [{ text: '1', rules: { pattern: VIN } }, 'Please enter valid VIN.'],
  [{ text: 'a', rules: { pattern: GST } }, 'Please enter valid GST.'],
  [{ text: '_', rules: { pattern: CITY } }, 'Please, use English characters.'],
  [{ text: '_', rules: { pattern: WISHLIST } }, 'Wishlist name is not valid.'],
  [{ text: 'a', rules: { pattern: URL_REGEX } }, 'Url to your video has invalid format.'],
  [{ error: { type: 'manual', message: 'Taken' } }, 'Taken'],
  [{ error: { type: 'api', message: 'GST is unknown' } }, 'GST is unknown'],
  [{ name: 'pin', error: { type: 'api', message: 'No such PIN' } }, 'Wrong PIN'],
  [{ error: { type: 'phone' } }, 'Please enter valid phone number.'],
  [{ error: { type: 'username' } }, 'Please enter a valid email address.'],
  [
    { error: { type: 'username' }, flagPhoneAuthorization: true },
    'Please enter a valid phone number or email address',
  ],
])('a field with %j shows the error "%s"', async (form, line) => {
  render(<Form {...form} />);
  await userEvent.press(screen.getByText('SAVE'));
  expect(screen.getByRole('alert')).toHaveTextContent(line);
});

test.each([
  [' ', ''],
  ['Sharma  Auto\t Parts', 'Sharma Auto Parts'],
  [' Sharma Auto ', ' Sharma Auto '],
  ['Sharma  Auto\n\nParts', 'Sharma Auto\n\nParts'],
])('needless white space goes while the customer types: "%s"', (typed, stored) => {
  const onTextInputChange = jest.fn();
  render(<Form needRemoveSpaces onTextInputChange={onTextInputChange} />);
  fireEvent.changeText(field(), typed);
  expect(field().props.value).toBe(stored);
  expect(onTextInputChange).toHaveBeenCalledWith(stored);
});

test("a form's own change handler replaces the field's", () => {
  const onTextInputChange = jest.fn();
  const onChangeText = jest.fn();
  render(<Form onChangeText={onChangeText} onTextInputChange={onTextInputChange} />);
  fireEvent.changeText(field(), 'Typed');
  expect(onChangeText).toHaveBeenCalledWith('Typed');
  expect(onTextInputChange).not.toHaveBeenCalled();
  expect(field().props.value).toBe('');
});

test('an address counts its characters, with or without an error line', () => {
  render(<Form name="address" rules={{ maxLength: 110 }} hideErrors />);
  expect(screen.getByText('0/110')).toBeOnTheScreen();
  fireEvent.changeText(field(), '12 MG Road');
  expect(screen.getByText('10/110')).toBeOnTheScreen();
});

test('the eye shows a hidden text', () => {
  render(<Form secureTextEntry />);
  expect(field().props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(field().props.secureTextEntry).toBe(false);
});

test('pressing a field with hasCopy copies its text and shows a toast', async () => {
  const store = renderScreen(() => <Form text="asha@tarvel.example" hasCopy />);
  await userEvent.press(screen.getByText('Copy'));
  expect(setStringAsync).toHaveBeenCalledWith('asha@tarvel.example');
  expect(selectAlertState(store.getState()).timeoutAlertParams).toEqual({
    type: 'success',
    message: 'Email copied to clipboard',
  });
});

test('the field loses the focus when the app goes to the background', () => {
  const blur = jest.spyOn(TextInput.prototype, 'blur');
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<Form />);
  act(() => listen.mock.calls.forEach(([, onChange]) => onChange('background')));
  expect(blur).toHaveBeenCalled();
});
