import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { OrSeparator } from '@/ui/OrSeparator';
import { Text } from '@/ui/Text';
import { NumberPlateSearch } from '../numberPlate/NumberPlateSearch';
import type { PlateSearch } from '../useNumberPlateSearch';

interface Props {
  /** Given where the car can be named by its number plate as well. */
  plateSearch?: PlateSearch;
  /** What to do with the car behind a number plate. */
  plateAction: ReactNode;
  /** Somebody has to sign in first. */
  onSignIn?: () => void;
  /** The pickers, with what to do with the car that they lead to. */
  children: ReactNode;
}

/** Names a car by its number plate, where that is offered, or by the pickers. */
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
