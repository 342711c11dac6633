import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GarageCar, Modification } from '@/api/records/vehicles';
import { useAddGarageItemMutation, useUpdateGarageItemMutation } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { selectVehiclesState } from '@/store/vehiclesSlice';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { FormInput } from '@/ui/FormInput';
import { ValidationPatterns } from '@/ui/ValidationPatterns';
import type { CarChoice } from '../CarChoice';
import { CarPickers } from '../CarPickers';
import { CarFinder, type PlateSearch } from '../carSearch/CarFinder';
import { getCarYear, getVin } from '../numberPlateCar';
import { useCarForm } from '../useCarForm';
import { useCarLists } from '../useCarLists';
import { GARAGE_CARS_MAX } from '../vehiclesConstants';

interface Props {
  /** The saved car to be changed. Without one a car is added. */
  car?: GarageCar;
  /** The car is being picked for something else, for which it is saved too. */
  isPicked: boolean;
  hasPlateSearch: boolean;
  onSave: () => void;
  onOpenPayment: () => void;
}

const VIN_RULES = {
  pattern: ValidationPatterns.VIN,
  maxLength: ValidationPatterns.MAX_LENGTH.VIN,
};

function toChoice(car: GarageCar, modifications: Modification[]): CarChoice {
  const { modification_id: id, modification_name, type_liters, type_engine } = car;
  const listed = modifications.find((modification) => modification.id === id);
  const name = listed?.name ?? `${modification_name}/${type_liters}L/${type_engine}`;
  return {
    car_maker: { id: car.car_maker_id, name: car.car_maker_name },
    model_line: { id: car.model_line_id, name: car.model_line_name },
    year: { id: car.year, name: String(car.year) },
    modification: { id, name },
    vin: car.vin,
  };
}

/** Saves a car in the garage, or changes one that is there. */
export function GarageCarForm({ car, isPicked, hasPlateSearch, onSave, onOpenPayment }: Props) {
  const { modifications } = useAppSelector(selectVehiclesState);
  const { garageCars } = useAppSelector(selectUserGarage);
  const { form, choice } = useCarForm(car && toChoice(car, modifications));
  const lists = useCarLists(choice);
  const [plateSearch, setPlateSearch] = useState<PlateSearch>({});
  const [addGarageItem, { isLoading: isAdding }] = useAddGarageItemMutation();
  const [updateGarageItem, { isLoading: isUpdating }] = useUpdateGarageItemMutation();

  const save = form.handleSubmit(async ({ modification, year, vin }) => {
    const found = plateSearch.modification;
    const vehicle_id = found?.id ?? modification?.id;
    const builtIn = found ? getCarYear(plateSearch.lookwell, found) : year?.id;
    if (!vehicle_id || !builtIn) return;
    const input = { vehicle_id, year: builtIn, vin };
    const { error } = car
      ? await updateGarageItem({ ...input, customer_vehicle_id: car.customer_vehicle_id })
      : await addGarageItem(input);
    if (!error) onSave();
  });

  const isFull = !isPicked && garageCars.length >= GARAGE_CARS_MAX;
  return (
    <CarFinder
      hasPlateSearch={hasPlateSearch && !car}
      plateSearch={plateSearch}
      onPlateSearch={setPlateSearch}
      onPlateCar={(found) => form.setValue('vin', getVin(found) ?? '')}
      onOpenPayment={onOpenPayment}
      action={
        <View style={styles.action}>
          <FormInput
            control={form.control}
            name="vin"
            placeholder="VIN"
            autoCapitalize="characters"
            autoCorrect={false}
            rules={VIN_RULES}
          />
          {!(plateSearch.numberPlateCar && isFull) && (
            <ButtonSolid
              title={isPicked ? 'Select' : 'Save'}
              textStyle={styles.save}
              loading={isAdding || isUpdating}
              onPress={() => void save()}
            />
          )}
        </View>
      }
    >
      <CarPickers isExact form={form} lists={lists} />
    </CarFinder>
  );
}

const styles = StyleSheet.create({
  action: { gap: 14 },
  save: { fontSize: 16 },
});
