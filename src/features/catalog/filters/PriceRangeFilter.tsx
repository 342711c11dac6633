import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { ErrorLine } from '@/ui/ErrorLine';
import { FormInput } from '@/ui/FormInput';
import { ValidationPatterns } from '@/ui/ValidationPatterns';
import { isUsableRange, type PriceRange } from './priceRange';
import { PriceSlider } from './PriceSlider';

interface Props {
  /** What the parts cost, in whole rupees. */
  aggregation: PriceRange;
  /** The range in the query. An end that isn't set is 0. */
  selectedRange: PriceRange;
  /** Called after every change, even if the range is invalid. */
  onChange: (range: PriceRange) => void;
}

const RULES = { required: true, min: 1, pattern: ValidationPatterns.NUMBER };

/** Chooses a range of prices, typed or with a slider. */
export function PriceRangeFilter({ aggregation: limits, selectedRange, onChange }: Props) {
  const start = { min: selectedRange.min || limits.min, max: selectedRange.max || limits.max };
  const [range, setRange] = useState(isUsableRange(start) ? start : limits);
  const { control, getValues, setValue } = useForm({
    mode: 'all',
    defaultValues: { priceMin: String(start.min), priceMax: String(start.max) },
  });
  const [from, to] = useWatch({ control, name: ['priceMin', 'priceMax'] });

  const lowest = limits.min || 1;

  /** Reports the range as typed. An empty field stands for the lowest or the highest price of the parts. */
  const report = () => {
    const { priceMin, priceMax } = getValues();
    const typed = { min: Number(priceMin || lowest), max: Number(priceMax || limits.max) };
    const isOnSlider = typed.min >= limits.min && typed.max <= limits.max;
    if (isUsableRange(typed) && isOnSlider) setRange(typed);
    onChange(typed);
  };
  const type = (text: string) => {
    if (!text || Number(text)) report();
  };
  /** On blur, an empty field gets the price that it stands for. */
  const fill = (name: 'priceMin' | 'priceMax', limit: number) => () => {
    if (!getValues(name)) setValue(name, String(limit), { shouldValidate: true });
  };
  const slide = (newRange: PriceRange) => {
    setValue('priceMin', String(newRange.min), { shouldValidate: true });
    setValue('priceMax', String(newRange.max), { shouldValidate: true });
    setRange(newRange);
    onChange(newRange);
  };

  return (
    <View style={styles.panel}>
      <View style={styles.fields}>
        <FormInput
          control={control}
          name="priceMin"
          aria-label="Price from"
          keyboardType="number-pad"
          rules={{ ...RULES, onBlur: fill('priceMin', lowest) }}
          onTextInputChange={type}
          containerStyle={styles.field}
        />
        <FormInput
          control={control}
          name="priceMax"
          aria-label="Price to"
          keyboardType="number-pad"
          rules={{ ...RULES, onBlur: fill('priceMax', limits.max) }}
          onTextInputChange={type}
          containerStyle={styles.field}
        />
      </View>
      <ErrorLine
        text={
          Number(from) > Number(to) && to
            ? "Price 'from' can't be higher than price 'to'"
            : undefined
        }
      />
      {limits.min !== limits.max && <PriceSlider limits={limits} range={range} onChange={slide} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 10 },
  fields: { flexDirection: 'row', justifyContent: 'space-between' },
  field: { width: '45%' },
});
