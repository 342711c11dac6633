import { Image, type ImageLoadEventData, type ImageProps } from 'expo-image';
import { useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from './colors';
import { PicturePlaceholder } from './PicturePlaceholder';
import { useLoadedSize } from './useLoadedSize';
import { useRetryWhenOnline } from './useRetryWhenOnline';

interface Props extends Omit<ImageProps, 'source' | 'style'> {
  /** An empty string means that there is no picture, whatever `source` holds. */
  image?: string | null;
  source?: { uri?: string };
  width?: number;
  height?: number;
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface Size {
  width: number;
  height: number;
}

/** Scales a picture to the target width, or to the target height when it is upright. */
function scaleTo(picture: Size, width?: number, height?: number): Size {
  const isUpright = picture.height >= picture.width;
  const scale = isUpright && height ? height / picture.height : width ? width / picture.width : 1;
  return { width: picture.width * scale, height: picture.height * scale };
}

/** A small picture that takes its size from its own shape, with a spinner until it is there. */
export function CustomImage({ source, ...props }: Props) {
  // Reset the state when a recycled list row shows another picture.
  return <Tile key={source?.uri} source={source} {...props} />;
}

function Tile({
  image,
  source,
  width,
  height,
  style,
  containerStyle,
  onLoad,
  onError,
  ...props
}: Props) {
  const [natural, setNatural] = useLoadedSize(source?.uri);
  const [hasFailed, setHasFailed] = useState(false);
  useRetryWhenOnline(hasFailed, () => setHasFailed(false));
  const hasPicture = image !== '' && !!source?.uri && !hasFailed;
  const size = natural && scaleTo(natural, width, height);
  const isUpright = !!size && size.height >= size.width;
  const boxHeight = height ?? size?.height ?? 100;

  const handleLoad = (event: ImageLoadEventData) => {
    setNatural(event);
    onLoad?.(event);
  };
  return (
    <View
      style={[
        styles.box,
        {
          width: (isUpright ? size.width : width) ?? '100%',
          height: boxHeight,
          maxWidth: width,
          maxHeight: height,
        },
        containerStyle,
      ]}
    >
      {hasPicture && !natural && (
        <ActivityIndicator size="small" color={colors.PRIMARY} style={StyleSheet.absoluteFill} />
      )}
      {hasPicture ? (
        <Image
          contentFit="contain"
          // An empty label makes screen readers skip a picture without `alt`.
          accessibilityLabel={props.alt ?? ''}
          {...props}
          source={source}
          onLoad={handleLoad}
          onError={(event) => {
            onError?.(event);
            setHasFailed(true);
          }}
          style={[
            styles.picture,
            { width: size?.width ?? width, height: size?.height ?? boxHeight, maxHeight: height },
            style,
          ]}
        />
      ) : (
        <PicturePlaceholder
          alt={props.alt}
          style={{
            width,
            height: boxHeight,
            maxHeight: StyleSheet.flatten(style)?.maxHeight ?? height ?? 154,
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  picture: { borderRadius: 5 },
});
