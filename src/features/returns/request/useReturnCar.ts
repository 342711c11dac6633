import { skipToken } from '@reduxjs/toolkit/query';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import type { GarageCar } from '@/api/records/vehicles';
import { userApi } from '@/features/account/userApi';
import { NO_CAR, type CarChoice, type CarLevel } from '@/features/vehicles/CarChoice';
import { useCarForm } from '@/features/vehicles/useCarForm';
import { useCarLists } from '@/features/vehicles/useCarLists';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import type { SelectItem } from '@/ui/selectRows';
import type { ReturnsPackageItem } from '../ReturnsPackage';

type ReturnCar = Pick<
  ReturnsPackageItem,
  'modification' | 'modificationCarMakerId' | 'modificationModelLineId' | 'modificationYear' | 'vin'
>;

const NO_RETURN_CAR: ReturnCar = {
  modification: undefined,
  modificationCarMakerId: undefined,
  modificationModelLineId: undefined,
  modificationYear: undefined,
  vin: undefined,
};

interface GarageOption extends SelectItem {
  car: GarageCar;
}

interface GarageValues {
  option: GarageOption | null;
  vin: string;
}

export const toGarageOption = (car: GarageCar): GarageOption => ({
  id: car.modification_id,
  name: [car.car_maker_name, car.model_name, car.type_liters, car.year].join(' '),
  car,
});

/** The name is filled in from the lists of `useCarLists`, once they are loaded. */
const toRecord = (id: number | undefined) => (id === undefined ? null : { id, name: '' });

const toChoice = (car: ReturnCar): CarChoice => ({
  car_maker: toRecord(car.modificationCarMakerId),
  model_line: toRecord(car.modificationModelLineId),
  year: toRecord(car.modificationYear),
  modification: toRecord(car.modification),
  vin: car.vin,
});

/**
 * The form for the car that a part didn't fit: a car from the garage, or one that is chosen level by level.
 * `stored` is the car of a prepared item. The garage isn't loaded until a car is needed.
 */
export function useReturnCar(stored: ReturnCar | undefined, isNeeded: boolean) {
  const { garageCars, garageCarsLoading } = useAppSelector(selectUserGarage);
  userApi.useGetGarageQuery(isNeeded ? undefined : skipToken);
  const [storedGarageCar] = useState(() =>
    garageCars.find((car) => car.modification_id === stored?.modification),
  );
  const garageForm = useForm<GarageValues>({
    mode: 'all',
    defaultValues: {
      option: storedGarageCar ? toGarageOption(storedGarageCar) : null,
      vin: (storedGarageCar && stored?.vin) ?? '',
    },
  });
  const isStoredByHand = stored?.modification !== undefined && !storedGarageCar;
  const { form: manualForm, choice } = useCarForm(isStoredByHand ? toChoice(stored) : NO_CAR);
  const [isManualOpen, setIsManualOpen] = useState(isStoredByHand);
  const isManual = garageCars.length === 0 || choice.car_maker !== null;
  const isLoading = garageCarsLoading && garageCars.length === 0;

  return {
    garageForm,
    garageCars,
    isLoading,
    manualForm,
    lists: useCarLists(choice),
    /** The VIN can be typed once the car is fully chosen. */
    canTypeVin: choice.modification !== null,
    isManual,
    isManualOpen: isManualOpen || isManual,
    openManual: () => setIsManualOpen(true),

    chooseFromGarage({ car }: GarageOption) {
      garageForm.setValue('vin', car.vin, { shouldValidate: true });
      manualForm.reset(NO_CAR);
      setIsManualOpen(false);
    },
    chooseByHand(level: CarLevel) {
      if (level === 'car_maker') garageForm.reset({ option: null, vin: '' });
      if (level !== 'modification') manualForm.setValue('vin', '');
    },
    /** Shows the errors. Resolves to whether there are none. */
    async validate(): Promise<boolean> {
      // The fields aren't rendered yet, so the car can't have been chosen.
      if (isLoading) return false;
      let isValid = false;
      const accept = () => {
        isValid = true;
      };
      await (isManual ? manualForm.handleSubmit(accept) : garageForm.handleSubmit(accept))();
      return isValid;
    },
    /**
     * The car in the format of a prepared item. If no car is needed, the fields are undefined, to overwrite
     * those of an edited item.
     */
    getCar(): ReturnCar {
      if (!isNeeded) return NO_RETURN_CAR;
      if (isManual) {
        const { car_maker, model_line, year, modification, vin } = manualForm.getValues();
        return {
          modification: modification?.id,
          modificationCarMakerId: car_maker?.id,
          modificationModelLineId: model_line?.id,
          modificationYear: year?.id,
          vin,
        };
      }
      const { option, vin } = garageForm.getValues();
      return {
        modification: option?.car.modification_id,
        modificationCarMakerId: option?.car.car_maker_id,
        modificationModelLineId: option?.car.model_line_id,
        modificationYear: option?.car.year,
        vin,
      };
    },
  };
}

export type ReturnCarFields = ReturnType<typeof useReturnCar>;
