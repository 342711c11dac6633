/*
 * Offers two ways to choose a car, which both end in `onChange`: a press on a car from the garage,
 * or the pickers, whose form is created here. The filters come from the owner and return changed
 * after a choice. They narrow the lists of the pickers, mark the matching garage car and supply
 * the ids for the preselection. The form's own choice decides whether the button for saving the
 * car appears.
 */
import { StyleSheet, View } from 'react-native';
import type { SearchParameters } from '@/api/records/catalogue';
import type { NamedRecord } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { CarPickers } from '@/features/vehicles/CarPickers';
import { GarageRetry } from '@/features/vehicles/GarageRetry';
import { getCarLabel } from '@/features/vehicles/getCarLabel';
import { getFirstYear } from '@/features/vehicles/getFirstYear';
import { fromChoice, fromGarageCar, type SelectedCar } from '@/features/vehicles/SelectedCar';
import { useCarForm } from '@/features/vehicles/useCarForm';
import { useCatalogueCarLists } from '@/features/vehicles/useCatalogueCarLists';
import { usePreselectedCar } from '@/features/vehicles/usePreselectedCar';
import { useSaveCar } from '@/features/vehicles/useSaveCar';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useQueryCar } from '../query/useQueryCar';

interface Props {
  /** The current filters. Only cars with parts that match them can be chosen. */
  selectedFilters: SearchParameters;
  /** The makers with parts, once they are known. */
  carMakers?: NamedRecord[];
  /** The car is the only filter. The shop refuses a query without any, so the maker can't be cleared. */
  isCarNeeded: boolean;
  /**
   * The car may be incomplete, since the pickers report after each change. `useFilterDraft` only
   * updates the draft for such a car, and applies the query at once if there is a modification.
   */
  onChange: (car: SelectedCar) => void;
}

/** Chooses the car that the parts have to fit: from the garage, or by maker, model line and so on. */
export function VehicleFilter({ selectedFilters, carMakers, isCarNeeded, onChange }: Props) {
  // With an empty garage the row of cars is left out, but `GarageRetry` is rendered all the same.
  const { garageCars } = useAppSelector(selectUserGarage);
  const { car } = useQueryCar(selectedFilters);
  const { form, choice } = useCarForm();
  // Depends on the form's choice as well as on the filters, so the lists can follow a pick before
  // the owner passes new filters.
  const lists = useCatalogueCarLists(choice, carMakers, selectedFilters);
  // A filter that is set wins; otherwise the id comes from the query's car. A query with just a
  // modification thus still yields a maker, a model line and a year once that car is known. Until
  // then these ids are undefined.
  const endPreselection = usePreselectedCar(form, lists, {
    carMaker: selectedFilters['filter[carMaker]'] ?? car?.parent.car_maker.id,
    modelLine: selectedFilters['filter[modelLine]'] ?? car?.parent.model_line.id,
    year: selectedFilters['filter[year]'] ?? (car ? getFirstYear(car) : undefined),
    modification: selectedFilters['filter[modification]'],
  });
  // What the pickers hold now, which can differ from the car in the filters.
  const { modification, year } = choice;
  // Hooks must run on every render, so this one also runs without a modification. The button below
  // waits for both a modification and a year, because saving needs the year's id.
  const { canSave, isSaving, save } = useSaveCar(modification?.id);
  // Garage cars are matched by modification, so two saved cars of the same modification are both
  // marked.
  const chosenId = selectedFilters['filter[modification]'];

  return (
    <View style={styles.panel}>
      {garageCars.length > 0 && (
        <View style={styles.garage}>
          {garageCars.map((saved) => (
            <Pressable
              key={saved.customer_vehicle_id}
              role="button"
              aria-label={getCarLabel(saved)}
              aria-current={saved.modification_id === chosenId}
              onPress={() => onChange(fromGarageCar(saved))}
              style={[styles.car, saved.modification_id === chosenId && styles.chosen]}
            >
              <ImageView image={saved.image} prefix={MEDIA_URL.base} style={styles.picture} />
              <Text style={styles.carName}>{saved.model_line_name}</Text>
            </Pressable>
          ))}
        </View>
      )}
      <GarageRetry />
      <CarPickers
        form={form}
        lists={lists}
        isMakerKept={isCarNeeded}
        onChange={() => {
          // From here the customer's choice counts. The preselection ends before the choice is
          // reported, because the report brings new filters, and with them new ids for the
          // preselection above.
          endPreselection();
          // Reads the form at the moment of the change, as `choice` still dates from the last
          // render.
          onChange(fromChoice(form.getValues()));
        }}
      />
      {modification && year && canSave && (
        <ButtonSolid
          title="SAVE CAR IN MY GARAGE"
          backgroundColor="#fff"
          textStyle={styles.save}
          loading={isSaving}
          onPress={() => save(year.id)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 10 },
  garage: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  car: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: 5,
  },
  chosen: { borderColor: colors.PRIMARY },
  picture: { width: 30, height: 23 },
  carName: { fontSize: 13, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  save: { color: colors.MAIN_ACTION },
});
