import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { OrSeparator } from '@/ui/OrSeparator';
import { Text } from '@/ui/Text';
import { NumberPlateSearch } from '../numberPlate/NumberPlateSearch';
import type { PlateSearch } from '../useNumberPlateSearch';

interface Props {
  /** Missing if the search by number plate isn't offered. */
  plateSearch?: PlateSearch;
  /** Replaces `children` once a car was found by its number plate. */
  plateAction: ReactNode;
  /** Called if a guest tries to search by number plate. */
  onSignIn?: () => void;
  /** The dropdowns to choose a car manually, with a button that applies it. */
  children: ReactNode;
}

/** Finds a car by its number plate, if that is offered, or by dropdowns. */
export function CarFinder({ plateSearch, plateAction, onSignIn, children }: Props) {
  return (
    <View style={styles.finder}>
      {plateSearch && (
        <>
          <Text style={styles.title}>Find your car by Number Plate:</Text>
          <NumberPlateSearch
            search={plateSearch}
            openSignInModalRef={onSignIn}
            heightHeader={290}
          />
        </>
      )}
      {plateSearch?.numberPlateCar ? (
        plateAction
      ) : (
        <>
          {plateSearch && (
            <>
              <OrSeparator />
              <Text style={styles.title}>Select your car manually:</Text>
            </>
          )}
          {children}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  finder: { gap: 14 },
  title: { fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
});
