import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { OrSeparator } from '@/ui/OrSeparator';
import { sanitizeCode } from '@/ui/sanitizeCode';
import { getLastNumberPlate } from './lastNumberPlate';
import { normalizeNumberPlate } from './numberPlate/normalizeNumberPlate';
import { NumberPlateDetectorModal } from './numberPlate/NumberPlateDetectorModal';
import { NumberPlateField } from './numberPlate/NumberPlateField';
import { NumberPlateOption } from './numberPlate/NumberPlateOption';
import { useNumberPlateDetector } from './numberPlate/useNumberPlateDetector';
import { useNumberPlateLookup } from './numberPlate/useNumberPlateLookup';
import type { NumberPlateSearchData } from './numberPlateCar';

interface Props {
  successGetCarByNumberPlate: (data: NumberPlateSearchData) => void;
  /** Called in place of a lookup when nobody is signed in. */
  openSignInModalRef: () => void;
  /**
   * The plate in the parent's state. Without it, the form starts with the last plate that had a car. When
   * the parent clears it, the field is cleared, too.
   */
  numberPlate?: string;
  /** Adds a button to choose the car without its number plate. */
  onSelectCarManually?: () => void;
  /** The category of the parts that the customer is looking for. */
  categoryId?: number;
  setLoadingGetCarByNumberPlate?: (isLoading: boolean) => void;
}

const LONGEST = 11;

const isValid = (plate: string) =>
  plate.length >= 7 && plate.length <= LONGEST && /\d/.test(plate) && /[A-Z]/.test(plate);

/** Finds a car by its registration number, typed or read from a photo. */
export function NumberPlateForm({
  successGetCarByNumberPlate,
  openSignInModalRef,
  numberPlate,
  onSelectCarManually,
  categoryId,
  setLoadingGetCarByNumberPlate,
}: Props) {
  const dispatch = useAppDispatch();
  const isSignedIn = Boolean(useAppSelector(selectUserState).access_token);
  const [text, setText] = useState(() => numberPlate || getLastNumberPlate() || '');
  const [isDetectorOpen, setIsDetectorOpen] = useState(false);
  const detector = useNumberPlateDetector((plate) => {
    setText(normalizeNumberPlate(plate));
    setIsDetectorOpen(false);
  });
  const { lookUp, isLoading } = useNumberPlateLookup({
    categoryId,
    onFound: successGetCarByNumberPlate,
    onLoading: setLoadingGetCarByNumberPlate,
  });

  const [lastPlate, setLastPlate] = useState(numberPlate);
  if (numberPlate !== lastPlate) {
    setLastPlate(numberPlate);
    if (!numberPlate) setText('');
  }

  const changeText = (typed: string) => {
    // A photo that is still being read must not replace what was typed after it.
    detector.clearSelectedPhoto();
    setText(sanitizeCode(normalizeNumberPlate(typed), text, LONGEST));
  };
  const submit = () => {
    if (!isSignedIn) {
      openSignInModalRef();
      return;
    }
    Keyboard.dismiss();
    if (!isValid(text)) {
      dispatch(showErrorText('Number plate is invalid'));
      return;
    }
    detector.clearSelectedPhoto();
    CleverTapService.setUserProperties({ last_numberplate: text });
    void lookUp(text);
  };

  return (
    <View style={styles.form}>
      <NumberPlateField
        value={text}
        onChangeText={changeText}
        onSubmit={submit}
        isLoading={isLoading}
      />
      <OrSeparator />
      <View style={styles.options}>
        <NumberPlateOption
          title="Find by plate photo"
          label="Find parts by number plate photo"
          icon="search-camera"
          onPress={() => setIsDetectorOpen(true)}
        />
        {onSelectCarManually && (
          <NumberPlateOption
            title="Enter car details"
            label="Enter car details manually"
            icon="search-car"
            onPress={onSelectCarManually}
          />
        )}
      </View>
      <NumberPlateDetectorModal
        detector={detector}
        visible={isDetectorOpen}
        onClose={() => setIsDetectorOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  options: { flexDirection: 'row', gap: 12 },
});
