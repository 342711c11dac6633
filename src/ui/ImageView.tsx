import { Image, type ImageLoadEventData, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { getPictureUrl } from './getPictureUrl';
import { PicturePlaceholder } from './PicturePlaceholder';
import { useLoadedSize } from './useLoadedSize';
import { useRetryWhenOnline } from './useRetryWhenOnline';

interface Props extends Omit<ImageProps, 'style'> {
  /** A path on the media host when `prefix` is given, else a whole address. */
  image?: string | null;
  /** One of the `MEDIA_URL` bases. */
  prefix?: string;
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The box's width divided by its height. If given, the box shrinks to the shape of the loaded picture. */
  ratio?: number;
}

/** The size that leaves no empty stripes beside a picture in a box of the given ratio. */
function fitSize(picture: { width: number; height: number }, ratio: number, box: ImageStyle) {
  const pictureRatio = Math.round((picture.width / picture.height) * 100) / 100;
  if (pictureRatio > ratio) {
    return {
      width: box.width ?? picture.width,
      height: typeof box.width === 'number' ? box.width / pictureRatio : box.height,
    };
  }
  if (pictureRatio < ratio) {
    return {
      width: typeof box.height === 'number' ? box.height * pictureRatio : box.width,
      height: box.height ?? picture.height,
    };
  }
  return undefined;
}

/** A remote picture fitted into the caller's box, or the placeholder when there is none. */
export function ImageView({
  image,
  prefix,
  style,
  containerStyle,
  ratio,
  alt,
  allowDownscaling,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onError,
  ...placeholderProps
}: Props) {
  const url = getPictureUrl(image, prefix);
  // Stored as a URL, because a recycled list row may show another picture by now.
  const [failedUrl, setFailedUrl] = useState<string>();
  const [size, setSize] = useLoadedSize(url);
  useRetryWhenOnline(failedUrl !== undefined, () => setFailedUrl(undefined));
  const box = StyleSheet.flatten(style) ?? {};

  if (!url || url === failedUrl) {
    const height = box.maxHeight ?? box.height ?? 154;
    return (
      <PicturePlaceholder
        alt={alt}
        {...placeholderProps}
        style={{ width: box.width ?? '100%', height }}
      />
    );
  }

  const handleLoad = (event: ImageLoadEventData) => {
    if (ratio) setSize(event);
    onLoad?.(event);
  };
  return (
    <View style={[styles.box, containerStyle]}>
      <Image
        source={url}
        recyclingKey={url}
        alt={alt}
        // In a browser, expo-image ignores `alt` and takes the alternative text from here.
        accessibilityLabel={alt ?? ''}
        contentFit="contain"
        allowDownscaling={allowDownscaling}
        onLoadStart={onLoadStart}
        onLoad={handleLoad}
        onLoadEnd={onLoadEnd}
        onError={(event) => {
          setFailedUrl(url);
          onError?.(event);
        }}
        style={[styles.picture, style, ratio !== undefined && size && fitSize(size, ratio, box)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'relative' },
  picture: { width: '100%', borderRadius: 5, alignSelf: 'center' },
});
