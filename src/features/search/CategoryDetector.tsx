import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { LoadingModal } from '@/ui/LoadingModal';
import { CameraModal } from '@/ui/photo/CameraModal';
import { ScrollView } from '@/ui/ScrollView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { useIsShownFor } from '@/ui/useIsShownFor';
import { AnchoredTooltip } from './AnchoredTooltip';
import { CategoryDetectorDebug } from './photo/CategoryDetectorDebug';
import { CATEGORY_DETECTOR, type DetectorSource } from './photo/categoryDetectorLog';
import { useCategoryDetector } from './photo/useCategoryDetector';
import { useTooltipPersistence } from './useTooltipPersistence';

const TOOLTIP_DELAY_MS = 800;

interface Props {
  /** Called with the category's name, or with an empty string if none was recognised. */
  onUseResults: (name: string) => void;
  /** Where the detector is shown. Only "modal" has tooltips that explain the buttons, once. */
  source: DetectorSource;
  /** Called before `onUseResults` when no category was recognised. */
  onClose?: () => void;
}

/** Takes a photo of a part and tells its category, for a customer who doesn't know what it is called. */
export function CategoryDetector(props: Props) {
  const detector = useCategoryDetector(props);
  const { DEBUG_MODE } = detector;

  const { isTooltipAvailable, markAsShown } = useTooltipPersistence('category-detector-modal');
  const isExplaining = useIsShownFor(
    TOOLTIP_DELAY_MS,
    props.source === 'modal' && isTooltipAvailable,
  );
  const [isUploadExplained, setIsUploadExplained] = useState(false);
  const uploadButton = useRef<View>(null);
  const cameraButton = useRef<View>(null);

  return (
    <View style={styles.frame}>
      <ShadowContainer style={styles.card} contentContainerStyle={styles.card}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <Text style={styles.text}>
            {`If you're not sure about the exact part category that you're looking for, upload a photo of the needed part, and we will detect the part category automatically`}
          </Text>
          <View style={styles.buttons}>
            <View ref={uploadButton} collapsable={false} style={styles.button}>
              <ButtonSolid
                title="UPLOAD PHOTO"
                textStyle={styles.buttonText}
                onPress={() => void detector.onUploadPhoto()}
              />
            </View>
            <View ref={cameraButton} collapsable={false} style={styles.button}>
              <ButtonSolid
                title="TAKE PHOTO"
                textStyle={styles.buttonText}
                onPress={() => void detector.openCamera()}
              />
            </View>
          </View>
          {DEBUG_MODE && <CategoryDetectorDebug {...detector} />}
        </ScrollView>
      </ShadowContainer>
      {isExplaining && !isUploadExplained && (
        <AnchoredTooltip
          anchor={uploadButton}
          placement="above"
          text="Upload a photo of the part from your gallery"
          action="Next"
          onAction={() => setIsUploadExplained(true)}
          onSkip={markAsShown}
          onPressOutside={markAsShown}
        />
      )}
      {isExplaining && isUploadExplained && (
        <AnchoredTooltip
          anchor={cameraButton}
          placement="above"
          text="Take a photo of the part with your camera"
          action="OK"
          onAction={markAsShown}
        />
      )}
      <CameraModal
        isVisible={detector.isCameraVisible}
        onClose={detector.closeCamera}
        onCapture={(path) => void detector.onCapturePhoto(path)}
        featureName={CATEGORY_DETECTOR}
      />
      {!DEBUG_MODE && (
        <LoadingModal
          loading={detector.isPredicting}
          message="Uploading photo"
          subtitle="Please don't close the application and don't leave the page"
          onCancel={detector.cancelDetection}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  card: { flexShrink: 1 },
  text: { fontSize: 14, lineHeight: 20, fontFamily: fonts.medium, color: colors.PRIMARY },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 15 },
  button: { width: '48%' },
  buttonText: { fontSize: 12 },
});
