import { Image } from 'expo-image';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import type { useNumberPlateDetector } from './useNumberPlateDetector';

type Props = Pick<
  ReturnType<typeof useNumberPlateDetector>,
  | 'clearSelectedPhoto'
  | 'onDetectNumberPlate'
  | 'onUseResults'
  | 'photoInfo'
  | 'predictionResult'
  | 'selectedPhotoUri'
>;

/** For builds that test the recognition: what is sent, and all that comes back. */
export function NumberPlateDetectorDebug({
  selectedPhotoUri,
  photoInfo,
  predictionResult,
  clearSelectedPhoto,
  onDetectNumberPlate,
  onUseResults,
}: Props) {
  return (
    <View style={styles.panel}>
      {selectedPhotoUri && (
        <Pressable role="button" aria-label="Remove the photo" onPress={clearSelectedPhoto}>
          <Image source={selectedPhotoUri} contentFit="contain" style={styles.photo} />
        </Pressable>
      )}
      {photoInfo && (
        <View style={styles.facts}>
          <Text>{`Size: ${photoInfo.sizeMb} MB`}</Text>
          <Text>{`Dimensions: ${photoInfo.width} x ${photoInfo.height} px`}</Text>
          <Text>{`Date: ${photoInfo.date}`}</Text>
        </View>
      )}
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
      {predictionResult && (
        <View style={[styles.facts, styles.result]}>
          <Text style={styles.resultText}>
            Result: <Text style={styles.plate}>{predictionResult.numberplate}</Text>
          </Text>
          <Text
            style={styles.resultText}
          >{`Confidence: ${(predictionResult.confidence * 100).toFixed(2)}%`}</Text>
          <Text
            style={styles.resultText}
          >{`Valid format: ${predictionResult.is_valid_format ? 'Yes' : 'No'}`}</Text>
          <Text
            style={styles.resultText}
          >{`Processing time: ${predictionResult.processing_time_ms} ms`}</Text>
          <Text style={styles.resultText}>{`Type: ${predictionResult.type}`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, marginTop: 20 },
  photo: { width: '100%', aspectRatio: 1 },
  facts: { gap: 4, padding: 10, backgroundColor: colors.PAGE_BACKGROUND, borderRadius: 5 },
  result: { backgroundColor: colors.PRIMARY },
  resultText: { color: '#fff' },
  plate: { fontFamily: fonts.bold, color: '#fff' },
});
