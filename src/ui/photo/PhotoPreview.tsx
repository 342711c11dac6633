import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { colors } from '../colors';
import { Pressable } from '../Pressable';
import { FactsBox } from './FactsBox';
import type { PhotoInfo } from './useImagePicker';

interface Props {
  uri?: string;
  info?: PhotoInfo;
  /** A press on the photo takes it away. */
  onRemove: () => void;
}

/** For builds that test a recognition: the photo that is sent. */
export const PhotoPreview = ({ uri, info, onRemove }: Props) => (
  <>
    {uri && (
      <Pressable role="button" aria-label="Remove the photo" onPress={onRemove}>
        <Image source={uri} contentFit="contain" style={styles.photo} />
      </Pressable>
    )}
    {info && (
      <FactsBox
        facts={[
          `Size: ${info.sizeMb} MB`,
          `Dimensions: ${info.width} x ${info.height} px`,
          `Date: ${info.date}`,
        ]}
      />
    )}
  </>
);

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 1, backgroundColor: colors.GREY_LIGHT },
});
