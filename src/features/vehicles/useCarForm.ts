import { useForm, useWatch } from 'react-hook-form';
import { CAR_LEVELS, NO_CAR, type CarChoice } from './CarChoice';

/** A form that names a car, and what is chosen in it. */
export function useCarForm(car = NO_CAR) {
  const form = useForm<CarChoice>({ defaultValues: car });
  const [car_maker, model_line, year, modification] = useWatch({
    control: form.control,
    name: CAR_LEVELS,
  });
  const choice: CarChoice = { car_maker, model_line, year, modification };
  return { form, choice };
}
