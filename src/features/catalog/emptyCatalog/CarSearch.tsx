/*
 * Offers two ways to choose a car: by number plate, if the remote flag allows it, and by manual
 * selection. A car found by its plate goes to the plate sheet through a ref, while its plate goes
 * back into the form as state. `sheet` names the sheet in use and is shared with
 * `CarSearchSheets`, which can change it through `onChange`.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { CarSearchSheets } from '@/features/vehicles/CarSearchSheets';
import type { NumberPlateSearchData } from '@/features/vehicles/numberPlateCar';
import { NumberPlateForm } from '@/features/vehicles/NumberPlateForm';
import type { SearchByNumberPlateModalHandle } from '@/features/vehicles/SearchByNumberPlateModal';
import { SearchByVehicleView } from '@/features/vehicles/SearchByVehicleView';
import { showNumberPlateSignIn } from '@/features/vehicles/showNumberPlateSignIn';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { OrSeparator } from '@/ui/OrSeparator';
import { Text } from '@/ui/Text';
import { EmptyHeading } from './EmptyHeading';

interface Props {
  /**
   * Supplies the category for the plate form, and the car's ids where `redirectModification` is
   * absent. If the chosen modification is 12 and the query has none, the manual selection starts
   * with 12. The year comes from the query in both cases.
   */
  query: SearchParameters;
  /** The car that the customer has chosen, if the query was widened to other cars. */
  redirectModification?: ModificationInfo;
}

/** Lets the customer choose a car after a search without results: the part may be found by the car. */
export function CarSearch({ query, redirectModification }: Props) {
  const dispatch = useAppDispatch();
  // The flag also controls the titles and the separator: with manual selection alone there is
  // nothing to tell apart.
  const hasPlateSearch = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_NUMBER_PLATE_SEARCH);
  const plateSheet = useRef<SearchByNumberPlateModalHandle>(null);
  // One value instead of a flag for each sheet, so two can't be chosen at once; null means none.
  const [sheet, setSheet] = useState<'vehicle' | 'numberPlate' | null>(null);
  const [numberPlate, setNumberPlate] = useState<string>();

  // The sheet receives the found car at once through its ref, whereas both state changes take
  // effect with the next render. If the ref is still empty, the call is skipped and the state
  // changes all the same.
  const showFoundCar = (found: NumberPlateSearchData) => {
    plateSheet.current?.openModal(found);
    setNumberPlate(found.numberPlate);
    setSheet('numberPlate');
  };

  return (
    <>
      <EmptyHeading>Try to find required product by Car</EmptyHeading>
      {hasPlateSearch && (
        <>
          <Text style={styles.title}>Find your car by Number Plate:</Text>
          <NumberPlateForm
            numberPlate={numberPlate}
            categoryId={query['filter[category]']}
            successGetCarByNumberPlate={showFoundCar}
            openSignInModalRef={() => dispatch(showNumberPlateSignIn())}
          />
          <OrSeparator />
          <Text style={styles.title}>Select your car manually:</Text>
        </>
      )}
      <SearchByVehicleView
        searchVehicle={{
          carMaker: redirectModification?.parent.car_maker.id ?? query['filter[carMaker]'],
          modelLine: redirectModification?.parent.model_line.id ?? query['filter[modelLine]'],
          year: query['filter[year]'],
          modification: redirectModification?.id ?? query['filter[modification]'],
        }}
      />
      <CarSearchSheets
        plateSheet={plateSheet}
        flagNumberPlateSearch={hasPlateSearch}
        sheet={sheet}
        onChange={setSheet}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
});
