/*
 * Arranges the upload part of the return form: the video field, a hint with a link to sample
 * pictures, and one group per configured photo type. It keeps no photos itself. The media object
 * is passed down to the fields, which read from it and change it, while the config supplies texts
 * and photo types.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { PhotoGroup } from './PhotoGroup';
import {
  ReturnPhotoExamplesModal,
  type ReturnPhotoExamplesModalHandle,
} from './ReturnPhotoExamplesModal';
import type { ReturnsConfig } from './returnsConfig';
import type { ReturnMedia } from './useReturnMedia';
import { VideoField } from './VideoField';

interface Props {
  media: ReturnMedia;
  /**
   * Without photoTypes no photo group is rendered, though the heading and the hint remain. The
   * type field of each entry serves as its key and must be unique.
   */
  config: ReturnsConfig;
}

/** The fields for photos and a video of the delivered parts. */
export function MediaFields({ media, config }: Props) {
  // The examples sheet keeps its own visibility; the link only asks it to open, so opening it
  // doesn't render these fields again.
  const examples = useRef<ReturnPhotoExamplesModalHandle>(null);
  return (
    <View style={styles.fields}>
      {media.hasShipment && <VideoField media={media} text={config.videoText} />}
      <PageTitle slim startText="Upload" endText="Photo" />
      <AlertMessage
        type="warning"
        messageComponent={() => (
          <Text style={styles.text}>
            {`${config.photoText} `}
            <Text role="link" style={styles.link} onPress={() => examples.current?.openModal()}>
              Show examples
            </Text>
          </Text>
        )}
      />
      {config.photoTypes?.map((type) => (
        <PhotoGroup key={type.type} type={type} media={media} />
      ))}
      <ReturnPhotoExamplesModal ref={examples} />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 20, paddingTop: 8 },
  text: { flexShrink: 1, fontFamily: fonts.bold, lineHeight: 22, color: colors.PRIMARY },
  link: { textDecorationLine: 'underline' },
});
