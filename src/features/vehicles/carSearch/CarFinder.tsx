import type { Dispatch, ReactNode, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationInfo } from '@/api/records/vehicles';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { OrSeparator } from '@/ui/OrSeparator';
import { Text } from '@/ui/Text';
import { NumberPlateSearch } from '../numberPlate/NumberPlateSearch';
import type { NumberPlateCar } from '../numberPlateCar';

/** What the search by number plate has led to so far. */
export interface PlateSearch {
  lookwell?: LookwellResult;
  numberPlateCar?: NumberPlateCar;
  /** The car, once it is known exactly. */
  modification?: ModificationInfo;
}

interface Props {
  hasPlateSearch: boolean;
  plateSearch: PlateSearch;
  onPlateSearch: Dispatch<SetStateAction<PlateSearch>>;
  /** Told of the car behind a number plate, and of none when the plate is taken back. */
  onPlateCar?: (car: NumberPlateCar | undefined) => void;
  /** Somebody has to sign in first. */
  onSignIn?: () => void;
  /** The prompt to buy points is about to open. */
  onOpenPayment: () => void;
  /** The pickers. */
  children: ReactNode;
  /** What to do with the car. It is there unless a number plate leaves more than one car. */
  action: ReactNode;
}

/** Names a car by its number plate, where that is offered, or by the pickers. */
export function CarFinder({
  hasPlateSearch,
  plateSearch,
  onPlateSearch,
  onPlateCar,
  onSignIn,
  onOpenPayment,
  children,
  action,
}: Props) {
  const { numberPlateCar, modification } = plateSearch;
  const set = (change: PlateSearch) => onPlateSearch((before) => ({ ...before, ...change }));
  return (
    <View style={styles.finder}>
      {hasPlateSearch && (
        <>
          <Text style={styles.title}>Find your car by Number Plate:</Text>
          <NumberPlateSearch
            onSetLookwell={(lookwell) => set({ lookwell })}
            onSetNumberPlateCar={(car) => {
              set({ numberPlateCar: car });
              onPlateCar?.(car);
            }}
            onSetSelectVehicle={(found) => set({ modification: found })}
            openSignInModalRef={onSignIn}
            onOpenPayment={onOpenPayment}
            heightHeader={290}
          />
        </>
      )}
      {!numberPlateCar && (
        <>
          {hasPlateSearch && (
            <>
              <OrSeparator />
              <Text style={styles.title}>Select your car manually:</Text>
            </>
          )}
          {children}
        </>
      )}
      {(!numberPlateCar || modification) && action}
    </View>
  );
}

const styles = StyleSheet.create({
  finder: { gap: 14 },
  title: { fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
});
