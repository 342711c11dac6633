/*
 * Lays out the chosen photo and the response, with one button that follows the progress: none
 * without a photo, one to detect once there is a photo, one to use the result once there is a
 * response. The state lives in the detector hook, which drops the old result when another photo is
 * selected, and so brings the detect button back.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { FactsBox } from '@/ui/photo/FactsBox';
import { PhotoPreview } from '@/ui/photo/PhotoPreview';
import { Text } from '@/ui/Text';
import type { PlateRecognitionResult } from './recognizeNumberPlate';
import type { useNumberPlateDetector } from './useNumberPlateDetector';

/**
 * Just what the panel reads, although the card spreads the hook's whole result into it.
 */
type Props = Pick<
  ReturnType<typeof useNumberPlateDetector>,
  | 'clearSelectedPhoto'
  | 'onDetectNumberPlate'
  | 'onUseResults'
  | 'photoInfo'
  | 'predictionResult'
  | 'selectedPhotoUri'
>;

/**
 * Takes the response itself as its props. A confidence of 0.97 is shown as "97.00%".
 */
const Prediction = (result: PlateRecognitionResult) => (
  <FactsBox
    isResult
    facts={[
      <>
        {'Result: '}
        <Text style={styles.plate}>{result.numberplate}</Text>
      </>,
      `Confidence: ${(result.confidence * 100).toFixed(2)}%`,
      `Valid format: ${result.is_valid_format ? 'Yes' : 'No'}`,
      `Processing time: ${result.processing_time_ms} ms`,
      `Type: ${result.type}`,
    ]}
  />
);

/** Shows the photo to send and the response, in builds that test the recognition. */
export function NumberPlateDetectorDebug({
  selectedPhotoUri,
  photoInfo,
  predictionResult,
  clearSelectedPhoto,
  onDetectNumberPlate,
  onUseResults,
}: Props) {
  // After a failed detection there is still no result, so the detect button stays and the same
  // photo can be sent again. A response without a plate does count as a result.
  return (
    <View style={styles.panel}>
      <PhotoPreview uri={selectedPhotoUri} info={photoInfo} onRemove={clearSelectedPhoto} />
      {selectedPhotoUri && !predictionResult && (
        <ButtonSolid
          fullWidth
          title="DETECT NUMBER PLATE"
          onPress={() => void onDetectNumberPlate()}
        />
      )}
      {selectedPhotoUri && predictionResult && (
        <ButtonSolid fullWidth title="USE RESULTS" onPress={onUseResults} />
      )}
      <ActivityIndicator size="large" color={colors.PRIMARY} />
      {predictionResult && <Prediction {...predictionResult} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, marginTop: 20 },
  plate: { fontFamily: fonts.bold },
});
