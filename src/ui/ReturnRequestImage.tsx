import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { colors } from './colors';
import { useLoadedSize } from './useLoadedSize';

const MAX_HEIGHT = 160;

interface Props {
  uri: string;
  /** In pixels, where they are known before the picture is loaded. */
  width?: number;
  height?: number;
  alt?: string;
  imageStyle?: StyleProp<ImageStyle>;
}

/** A photo that a customer has attached, whole and in its own shape. */
export function ReturnRequestImage({ uri, width, height, alt, imageStyle }: Props) {
  const [loaded, setLoaded] = useLoadedSize(uri);
  const [failedUri, setFailedUri] = useState<string>();
  const isLoading = !loaded && failedUri !== uri;
  const size = loaded ?? { width, height };
  const ratio = size.width && size.height ? size.width / size.height : 1;
  return (
    <View>
      <Image
        source={uri}
        alt={alt}
        accessibilityLabel={alt}
        contentFit="contain"
        onLoad={setLoaded}
        onError={() => setFailedUri(uri)}
        style={[
          styles.picture,
          { aspectRatio: ratio, maxWidth: MAX_HEIGHT * ratio, maxHeight: MAX_HEIGHT },
          imageStyle,
        ]}
      />
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <ActivityIndicator size="small" color={colors.PRIMARY} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: '100%', borderRadius: 5 },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
});
