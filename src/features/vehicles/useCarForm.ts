import { useForm, useWatch } from 'react-hook-form';
import { CAR_LEVELS, NO_CAR, type CarChoice } from './CarChoice';

/** The form to choose a car, and its current values. */
export function useCarForm(car = NO_CAR) {
  const form = useForm<CarChoice>({ defaultValues: car });
  const [car_maker, model_line, year, modification] = useWatch({
    control: form.control,
    name: CAR_LEVELS,
  });
  const choice: CarChoice = { car_maker, model_line, year, modification };
  return { form, choice };
}
