import type { UseFormReturn } from 'react-hook-form';
import { View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { Select } from '@/ui/Select';
import { CAR_LEVELS, NO_CAR, type CarChoice, type CarLevel } from './CarChoice';
import type { CarLists } from './useCarLists';

interface Props {
  form: UseFormReturn<CarChoice>;
  lists: CarLists;
  /** The car has to be named down to its modification. */
  isExact?: boolean;
  /** The maker can be changed, but not taken away. */
  isMakerKept?: boolean;
  /** Told of each level that the customer has chosen or cleared, after the form has it. */
  onChange?: (level: CarLevel) => void;
  /** Told when a list opens and when it has closed. */
  onListOpen?: (isOpen: boolean) => void;
}

const PLACEHOLDERS: Record<CarLevel, string> = {
  car_maker: 'Car Maker',
  model_line: 'Model Line',
  year: 'Year',
  modification: 'Modification',
};

/** The four dropdowns that lead to a car, each with what the choices above it leave. */
export function CarPickers({
  form,
  lists,
  isExact = false,
  isMakerKept = false,
  onChange,
  onListOpen,
}: Props) {
  const { control, getValues, reset, setValue } = form;

  const emptyFrom = (level: CarLevel) =>
    CAR_LEVELS.slice(CAR_LEVELS.indexOf(level)).forEach((lower) => setValue(lower, null));
  const choose = (level: CarLevel) => {
    const next = CAR_LEVELS[CAR_LEVELS.indexOf(level) + 1];
    if (next) emptyFrom(next);
    onChange?.(level);
  };
  const clear = (level: CarLevel) => {
    // Another model line is another car, whose VIN goes as well.
    if (level === 'model_line') reset({ ...NO_CAR, car_maker: getValues('car_maker') });
    else emptyFrom(level);
    onChange?.(level);
  };

  return (
    <View>
      {CAR_LEVELS.map((level) => (
        <Select
          key={level}
          control={control}
          name={level}
          placeholder={PLACEHOLDERS[level]}
          {...lists[level]}
          // A list that is on its way doesn't make the field blink.
          disabled={lists[level].data.length === 0 && !lists[level].loading}
          rules={{ required: isExact || level === 'car_maker' }}
          onValueChange={() => choose(level)}
          onClearClick={isMakerKept && level === 'car_maker' ? undefined : () => clear(level)}
          onOpen={() => onListOpen?.(true)}
          onClose={() => onListOpen?.(false)}
        />
      ))}
      {lists.retry && <ButtonOutlined title="TRY AGAIN" onPress={lists.retry} />}
    </View>
  );
}
