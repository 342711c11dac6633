/*
 * Draws the card with two ways to supply a photo and passes each press on to the detector it gets
 * as props, so it keeps no state itself. While a detection runs, the upload button shows as
 * loading and the camera button is disabled. In debug mode a panel below the buttons takes over
 * sending the photo and using its result.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ScrollView } from '@/ui/ScrollView';
import { SheetHeader } from '@/ui/SheetHeader';
import { Text } from '@/ui/Text';
import { NumberPlateDetectorDebug } from './NumberPlateDetectorDebug';
import type { useNumberPlateDetector } from './useNumberPlateDetector';

/**
 * Derived from the hook's return type, so that a change in the hook shows up here as a type error
 * instead of a mismatch.
 */
type Props = ReturnType<typeof useNumberPlateDetector> & { onClose: () => void };

/** Offers to read the number plate from a photo of the gallery or the camera. */
export function NumberPlateDetector({ onClose, ...detector }: Props) {
  // `detector` stays whole because the debug panel gets all of it by spread.
  const { DEBUG_MODE, isDetecting } = detector;
  return (
    <View accessibilityViewIsModal style={styles.card}>
      <SheetHeader
        title={{ startText: 'Upload a photo' }}
        cross={20}
        onClose={onClose}
        style={styles.header}
      />
      <ScrollView showsVerticalScrollIndicator={false} style={styles.body}>
        <Text allowFontScaling maxFontSizeMultiplier={1.1} style={styles.text}>
          {`Upload a photo of the car's number plate or take a photo with your camera to detect it automatically.`}
        </Text>
        <View style={styles.buttons}>
          <ButtonSolid
            title="UPLOAD PHOTO"
            textStyle={styles.buttonText}
            style={styles.button}
            loading={isDetecting}
            onPress={() => void detector.onUploadPhoto()}
          />
          <ButtonSolid
            title="TAKE PHOTO"
            textStyle={styles.buttonText}
            style={styles.button}
            disabled={isDetecting}
            onPress={() => void detector.openCamera()}
          />
        </View>
        {DEBUG_MODE && <NumberPlateDetectorDebug {...detector} />}
      </ScrollView>
    </View>
  );
}

/**
 * The card grows with its content up to 80% of its parent's height. From there the body, which may
 * shrink but not grow, gives way and scrolls while the header stays in place.
 */
const styles = StyleSheet.create({
  card: {
    maxHeight: '80%',
    marginHorizontal: 20,
    padding: 20,
    backgroundColor: '#fff',
    borderRadius: 10,
  },
  header: { marginBottom: 12 },
  body: { flexGrow: 0, flexShrink: 1 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 20 },
  button: { flex: 1 },
  buttonText: { fontSize: 12 },
});
