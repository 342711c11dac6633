import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { videoThumbnail } from '@/platform/videoThumbnail';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PicturePlaceholder } from '@/ui/PicturePlaceholder';
import { ReturnRequestImage } from '@/ui/ReturnRequestImage';
import { ShadowContainer } from '@/ui/ShadowContainer';
import type { Attachment } from './attachments';

const PICTURE_HEIGHT = 160;

interface Props {
  asset: Attachment;
  onDelete: (asset: Attachment) => void;
}

/** One file that goes with the ticket. */
export function MediaItem({ asset, onDelete }: Props) {
  const { path, mime, width, height, storedName } = asset;
  return (
    <ShadowContainer style={styles.tile} contentContainerStyle={styles.content}>
      <View style={styles.picture}>
        {mime.startsWith('video') ? (
          <VideoPreview path={path} name={storedName} />
        ) : (
          <ReturnRequestImage uri={path} width={width} height={height} alt={storedName} />
        )}
      </View>
      <ButtonOutlined
        title="REMOVE"
        aria-label={`Remove ${storedName}`}
        onPress={() => onDelete(asset)}
      />
    </ShadowContainer>
  );
}

function VideoPreview({ path, name }: { path: string; name: string }) {
  const window = useWindowDimensions();
  const size = { width: (window.width - 60) * 0.46, height: PICTURE_HEIGHT };
  /** The URI of the thumbnail; undefined while it is created, and null if that has failed. */
  const [thumbnail, setThumbnail] = useState<string | null>();
  useEffect(() => {
    let isShown = true;
    const show = (address: string | null) => isShown && setThumbnail(address);
    videoThumbnail.make(path).then(show, () => show(null));
    return () => {
      isShown = false;
    };
  }, [path]);

  if (thumbnail === undefined) return <LoadingSpinner size="small" />;
  return (
    <>
      {thumbnail === null ? (
        <PicturePlaceholder contentFit="cover" alt={name} style={size} />
      ) : (
        <Image
          source={thumbnail}
          contentFit="cover"
          alt={name}
          accessibilityLabel={name}
          style={size}
        />
      )}
      <View style={styles.mark}>
        <Icons name="video" width={24} height={24} fill={colors.PRIMARY} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tile: { width: '46%' },
  content: { justifyContent: 'space-between', height: 234 },
  picture: {
    justifyContent: 'center',
    height: PICTURE_HEIGHT,
    overflow: 'hidden',
    borderRadius: 5,
  },
  // The light background keeps the icon visible on a dark thumbnail.
  mark: { position: 'absolute', top: 5, right: 5, borderRadius: 4, backgroundColor: '#fffc' },
});
