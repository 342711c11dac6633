import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import type { CarLevel } from './CarChoice';
import { CarPickers } from './CarPickers';
import { CarSearchButtons } from './carSearch/CarSearchButtons';
import { SaveCarLink } from './carSearch/SaveCarLink';
import { searchByCar } from './carSearch/searchByCar';
import { useCarForm } from './useCarForm';
import { useCarLists } from './useCarLists';
import { usePreselectedCar, type PreselectedCar } from './usePreselectedCar';

interface Props {
  /** The car to begin with. */
  searchVehicle?: PreselectedCar;
}

/** Chooses a car and searches parts for it, like `SearchByVehicleModal`, but within a page. */
export function SearchByVehicleView({ searchVehicle }: Props) {
  const dispatch = useAppDispatch();
  const { form, choice } = useCarForm();
  const lists = useCarLists(choice);
  const endPreselection = usePreselectedCar(form, lists, searchVehicle);
  const { modification, year } = choice;

  const search = form.handleSubmit((car) => dispatch(searchByCar(car)));
  const handleChange = (level: CarLevel) => {
    endPreselection();
    const chosen = level === 'modification' && form.getValues(level);
    if (chosen && !chosen.oem_url) void search();
  };

  return (
    <View style={styles.view}>
      <CarPickers form={form} lists={lists} onChange={handleChange} />
      {modification && year && <SaveCarLink modificationId={modification.id} year={year.id} />}
      <CarSearchButtons oemUrl={modification?.oem_url} onSearch={() => void search()} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { gap: 14 } });
