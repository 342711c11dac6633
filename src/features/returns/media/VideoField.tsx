/*
 * Renders the video part of a return's media form from the object that useReturnMedia builds, and
 * keeps no state of its own. A press on the button calls media.addVideo, and the picked video
 * comes back through `media` as a preview once its thumbnail exists. The notice about a stored
 * video and the preview are independent, so both show while a new video waits to replace a stored
 * one.
 */
import { StyleSheet, View } from 'react-native';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { ReturnRequestImage } from '@/ui/ReturnRequestImage';
import { Text } from '@/ui/Text';
import type { ReturnMedia } from './useReturnMedia';

interface Props {
  media: ReturnMedia;
  /** The marketplace's hint about videos, from the remote configuration. */
  text: string;
}

/** The field for the video of a delivery's unpacking. */
export function VideoField({ media, text }: Props) {
  // Undefined until a video is picked for the current shipment; the hook leaves out one picked for
  // another shipment.
  const { video } = media;
  return (
    <View style={styles.field}>
      <PageTitle slim startText="Upload" endText="Video" />
      {text !== '' && <AlertMessage type="warning" message={text} />}
      {media.shipmentVideo && (
        <Text style={styles.text}>
          Unpacking video of the original shipping box of this item was already uploaded previously.
          You can replace it with new video if needed.
        </Text>
      )}
      {video && (
        <ReturnRequestImage
          uri={video.thumbnail}
          width={video.file.width}
          height={video.file.height}
          alt="New video"
        />
      )}
      <ButtonOutlined
        title="UPLOAD NEW VIDEO"
        loading={media.isPreparing}
        onPress={() => void media.addVideo()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 10 },
  text: { lineHeight: 20, color: colors.PRIMARY },
});
