import type { UseFormReturn } from 'react-hook-form';
import { View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { Select } from '@/ui/Select';
import { CAR_LEVELS, NO_CAR, type CarChoice, type CarLevel } from './CarChoice';
import type { CarLists } from './useCarLists';

interface Props {
  form: UseFormReturn<CarChoice>;
  lists: CarLists;
  /** All four levels are required, not only the maker. */
  isExact?: boolean;
  /** The maker can be changed, but not cleared. */
  isMakerKept?: boolean;
  /** Called with the level that the customer has chosen or cleared, once the form is updated. */
  onChange?: (level: CarLevel) => void;
  /** Called with true when a list opens, and with false when it closes. */
  onListOpen?: (isOpen: boolean) => void;
}

const PLACEHOLDERS: Record<CarLevel, string> = {
  car_maker: 'Car Maker',
  model_line: 'Model Line',
  year: 'Year',
  modification: 'Modification',
};

/** The four dropdowns that select a car. Each lists only what matches the choices above it. */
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
    // Without its model line it is another car: clear the VIN, too.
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
          // Keep the field enabled while its list loads: otherwise it would flicker.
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
