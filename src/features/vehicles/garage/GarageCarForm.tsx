/*
 * Lets the customer name a car by pickers or, when adding, by number plate, and saves it to the
 * garage. Both ways end in `save`, which either adds a car or updates the given one and calls
 * `onSave` on success. A saved car is first turned into the form's shape by `toChoice`.
 */
import { useState } from 'react';
import type { CarInput, GarageCar, Modification } from '@/api/records/vehicles';
import { useAddGarageItemMutation, useUpdateGarageItemMutation } from '@/features/account/userApi';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { selectVehiclesState } from '@/store/vehiclesSlice';
import type { CarChoice } from '../CarChoice';
import { CarPickers } from '../CarPickers';
import { CarFinder } from '../selectCar/CarFinder';
import { useCarForm } from '../useCarForm';
import { useCarLists } from '../useCarLists';
import { useNumberPlateSearch } from '../useNumberPlateSearch';
import { GARAGE_CARS_MAX } from '../vehiclesConstants';
import { GarageNumberPlate } from './GarageNumberPlate';
import { VinAndSave } from './VinAndSave';
import { wasSaved } from './wasSaved';

interface Props {
  /** The saved car to be changed. Without one a car is added. */
  car?: GarageCar;
  /** The customer selects a car for a part's page. It is saved in the garage as well. */
  isPicked: boolean;
  hasPlateSearch: boolean;
  onSave: () => void;
}

/**
 * Rebuilds the pickers' choice from a saved car, so that editing starts with its levels filled in.
 * A missing year becomes null, and `saveChosen` then does nothing until a year is picked.
 */
function toChoice(car: GarageCar, modifications: Modification[]): CarChoice {
  const { modification_id: id, modification_name, type_liters, type_engine } = car;
  const listed = modifications.find((modification) => modification.id === id);
  const facts = [modification_name, type_liters && `${type_liters}L`, type_engine];
  // The listed name is preferred. If the modification isn't in the store's list, the name is
  // joined from the saved facts: "VXI", 1.2 and "Petrol" give "VXI/1.2L/Petrol", and without
  // litres "VXI/Petrol".
  const name = listed?.name ?? facts.filter(Boolean).join('/');
  return {
    car_maker: { id: car.car_maker_id, name: car.car_maker_name },
    model_line: { id: car.model_line_id, name: car.model_line_name },
    year: car.year ? { id: car.year, name: String(car.year) } : null,
    modification: { id, name },
    vin: car.vin,
  };
}

/** Saves a car in the garage, or changes one that is there. */
export function GarageCarForm({ car, isPicked, hasPlateSearch, onSave }: Props) {
  const dispatch = useAppDispatch();
  const { modifications } = useAppSelector(selectVehiclesState);
  const { garageCars } = useAppSelector(selectUserGarage);
  const { form, choice } = useCarForm(car && toChoice(car, modifications));
  const lists = useCarLists(choice);
  // Hooks must run on every render, so this one is called even when a car is edited and the plate
  // search isn't passed on.
  const plateSearch = useNumberPlateSearch();
  const [addGarageItem] = useAddGarageItemMutation();
  const [updateGarageItem] = useUpdateGarageItemMutation();
  const [isSaving, setIsSaving] = useState(false);
  const saveTitle = isPicked ? 'Select' : 'Save';

  const save = async (input: CarInput) => {
    setIsSaving(true);
    // `customer_vehicle_id` names the garage entry to change, whereas the input's `vehicle_id` is
    // the modification, which the edit may replace.
    const { error } = car
      ? await updateGarageItem({ ...input, customer_vehicle_id: car.customer_vehicle_id })
      : await addGarageItem(input);
    // An error isn't final: `wasSaved` gets the input, the cars known when the save began and the
    // error, and can still count the save as done. The buttons stay in their saving state until it
    // has answered.
    const isSaved = !error || (await dispatch(wasSaved(input, garageCars, error)));
    setIsSaving(false);
    if (isSaved) onSave();
  };
  const saveChosen = form.handleSubmit(async ({ modification, year, vin }) => {
    // Only a choice with both a modification and a year is saved. The check also narrows the
    // types, as either can be null.
    if (modification && year) await save({ vehicle_id: modification.id, year: year.id, vin });
  });

  return (
    <CarFinder
      plateSearch={hasPlateSearch && !car ? plateSearch : undefined}
      plateAction={
        <GarageNumberPlate
          plateSearch={plateSearch}
          saveTitle={saveTitle}
          isSaving={isSaving}
          isFull={!isPicked && garageCars.length >= GARAGE_CARS_MAX}
          onSave={(found) => void save(found)}
        />
      }
    >
      <CarPickers isExact form={form} lists={lists} />
      <VinAndSave
        control={form.control}
        title={saveTitle}
        isSaving={isSaving}
        onSave={() => void saveChosen()}
      />
    </CarFinder>
  );
}
