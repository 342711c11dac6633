import { TextLink } from '@/ui/TextLink';
import { useSaveCar } from '../useSaveCar';

interface Props {
  modificationId: number;
  year?: number;
  vin?: string;
}

/** A link that saves a car in the customer's garage. Renders nothing if the car can't be added. */
export function SaveCarLink({ modificationId, year, vin }: Props) {
  const { canSave, isSaving, save } = useSaveCar(modificationId);
  if (!canSave) return null;
  return (
    <TextLink title="Save Car in My Garage" loading={isSaving} onPress={() => save(year, vin)} />
  );
}
