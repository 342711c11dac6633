/*
 * Draws the state of the category detector as a panel with the photo, one button, a spinner and
 * the prediction. It keeps no state of its own: all values and handlers come from the hook's
 * return value. The one button first starts the detection and, once there is a prediction, hands
 * the result on.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { FactsBox } from '@/ui/photo/FactsBox';
import { PhotoPreview } from '@/ui/photo/PhotoPreview';
import { Text } from '@/ui/Text';
import type { CategoryPrediction } from './predictCategory';
import type { useCategoryDetector } from './useCategoryDetector';

/**
 * Expects a share from 0 to 1: 0.8731 becomes "87.31%".
 */
const toPercent = (share: number) => `${(share * 100).toFixed(2)}%`;

/**
 * The reply may lack `scoring`, hence the empty default. The scores are cut to three but not
 * sorted, so they must arrive with the likeliest first.
 */
const Prediction = ({ result, confidence, scoring = [] }: CategoryPrediction) => (
  <FactsBox
    isResult
    facts={[
      <>
        {'Result: '}
        <Text style={styles.result}>{result}</Text>
      </>,
      `Confidence: ${toPercent(confidence)}`,
      <Text key="heading" style={styles.heading}>
        Top 3 Scoring:
      </Text>,
      ...scoring.slice(0, 3).map(({ alias, score }) => `   • ${alias}: ${toPercent(score)}`),
    ]}
  />
);

/** Shows the photo to send and the response, in builds that test the recognition. */
export function CategoryDetectorDebug({
  selectedPhotoUri,
  photoInfo,
  predictionResult,
  isPredicting,
  clearSelectedPhoto,
  onDetectCategory,
  onUseResults,
}: ReturnType<typeof useCategoryDetector>) {
  // The button is hidden during a detection, so no second one can be started here. The arrow
  // function keeps the press event from arriving as `path`, which would replace the default, the
  // selected photo. After a failed request there is no prediction, so the button offers the
  // detection again.
  return (
    <View style={styles.panel}>
      <PhotoPreview uri={selectedPhotoUri} info={photoInfo} onRemove={clearSelectedPhoto} />
      {selectedPhotoUri && !isPredicting && (
        <ButtonSolid
          fullWidth
          title={predictionResult ? 'USE RESULTS' : 'DETECT CATEGORY'}
          onPress={predictionResult ? onUseResults : () => void onDetectCategory()}
        />
      )}
      {isPredicting && <LoadingSpinner />}
      {predictionResult && <Prediction {...predictionResult} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, marginTop: 20 },
  result: { fontFamily: fonts.bold, color: colors.PRIMARY },
  heading: { fontFamily: fonts.bold },
});
