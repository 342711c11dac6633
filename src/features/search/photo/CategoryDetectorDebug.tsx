import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import type { CategoryPrediction } from './predictCategory';
import type { useCategoryDetector } from './useCategoryDetector';

const toPercent = (share: number) => `${(share * 100).toFixed(2)}%`;

function Prediction({ result, confidence, scoring = [] }: CategoryPrediction) {
  return (
    <View style={[styles.box, styles.prediction]}>
      <Text style={styles.fact}>
        {'Result: '}
        <Text style={styles.result}>{result}</Text>
      </Text>
      <Text style={styles.fact}>{`Confidence: ${toPercent(confidence)}`}</Text>
      <Text style={styles.heading}>Top 3 Scoring:</Text>
      {scoring.slice(0, 3).map(({ alias, score }) => (
        <Text key={alias} style={[styles.fact, styles.score]}>
          {`• ${alias}: ${toPercent(score)}`}
        </Text>
      ))}
    </View>
  );
}

/** For builds that test the recognition: what is sent, and what comes back. */
export function CategoryDetectorDebug({
  selectedPhotoUri,
  photoInfo,
  predictionResult,
  isPredicting,
  clearSelectedPhoto,
  onDetectCategory,
  onUseResults,
}: ReturnType<typeof useCategoryDetector>) {
  return (
    <View style={styles.panel}>
      {selectedPhotoUri && (
        <Pressable role="button" aria-label="Remove the photo" onPress={clearSelectedPhoto}>
          <Image source={selectedPhotoUri} contentFit="contain" style={styles.photo} />
        </Pressable>
      )}
      {photoInfo && (
        <View style={styles.box}>
          <Text style={styles.fact}>{`Size: ${photoInfo.sizeMb} MB`}</Text>
          <Text style={styles.fact}>
            {`Dimensions: ${photoInfo.width} x ${photoInfo.height} px`}
          </Text>
          <Text style={styles.fact}>{`Date: ${photoInfo.date}`}</Text>
        </View>
      )}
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
  photo: { width: '100%', aspectRatio: 1, backgroundColor: colors.GREY_LIGHT },
  box: {
    gap: 4,
    padding: 10,
    backgroundColor: colors.DISABLED_BACKGROUND,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
  },
  prediction: { borderColor: colors.PRIMARY },
  fact: { fontSize: 12, color: colors.BLOCK_TEXT },
  result: { fontFamily: fonts.bold, color: colors.PRIMARY },
  heading: { fontSize: 12, fontFamily: fonts.bold, color: colors.BLOCK_TEXT },
  score: { marginLeft: 10 },
});
