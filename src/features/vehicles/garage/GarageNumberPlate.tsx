import type { CarInput } from '@/api/records/vehicles';
import { NO_CAR } from '../CarChoice';
import { getCarYear, getVin } from '../numberPlateCar';
import { useCarForm } from '../useCarForm';
import type { PlateSearch } from '../useNumberPlateSearch';
import { VinAndSave } from './VinAndSave';

interface Props {
  plateSearch: PlateSearch;
  saveTitle: string;
  isSaving: boolean;
  /** The garage has no room for the car. */
  isFull: boolean;
  onSave: (car: CarInput) => void;
}

/** Saves a car that was found by its number plate. Renders nothing until the exact car is known. */
export function GarageNumberPlate({ plateSearch, saveTitle, isSaving, isFull, onSave }: Props) {
  const { lookwell, numberPlateCar, modification } = plateSearch;
  const { form } = useCarForm({ ...NO_CAR, vin: getVin(numberPlateCar) });
  if (!modification) return null;

  const save = form.handleSubmit(({ vin }) =>
    onSave({ vehicle_id: modification.id, year: getCarYear(lookwell, modification), vin }),
  );
  return (
    <VinAndSave
      control={form.control}
      title={saveTitle}
      isSaving={isSaving}
      onSave={isFull ? undefined : () => void save()}
    />
  );
}
