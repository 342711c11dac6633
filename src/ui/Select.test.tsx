import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { renderScreen } from '../../test/renderScreen';
import { ButtonSolid } from './ButtonSolid';
import { Select } from './Select';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const REASONS = [
  { id: 1, name: 'Damaged', needsPhoto: true },
  { id: 2, name: 'Wrong part', needsPhoto: false },
];

const onValueChange = jest.fn();
const onSubmit = jest.fn();

function Form() {
  const { control, handleSubmit } = useForm<{ reason: (typeof REASONS)[number] | null }>({
    defaultValues: { reason: null },
  });
  return (
    <>
      <Select
        control={control}
        name="reason"
        placeholder="Reason"
        data={REASONS}
        rules={{ required: true }}
        onValueChange={onValueChange}
      />
      <ButtonSolid title="SEND" onPress={handleSubmit((values) => onSubmit(values))} />
    </>
  );
}

async function chooseWrongPart() {
  await userEvent.press(screen.getByRole('combobox'));
  await userEvent.press(await screen.findByRole('radio', { name: 'Wrong part' }));
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
}

test('the chosen record becomes the value of the field, and onValueChange is called once', async () => {
  renderScreen(Form);
  await userEvent.press(screen.getByText('SEND'));
  expect(screen.getByText('This field is required.')).toBeOnTheScreen();

  await chooseWrongPart();
  await chooseWrongPart();
  expect(onValueChange.mock.calls).toEqual([[REASONS[1]]]);
  expect(screen.queryByText('This field is required.')).toBeNull();

  // The button takes no second press within a second.
  act(() => jest.advanceTimersByTime(1000));
  await userEvent.press(screen.getByText('SEND'));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledWith({ reason: REASONS[1] }));
});
