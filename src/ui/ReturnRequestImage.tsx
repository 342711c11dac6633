import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { colors } from './colors';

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
  // The URL that was loaded or has failed, and the picture's aspect ratio if it was loaded.
  const [result, setResult] = useState<{ uri: string; ratio?: number }>();
  const isLoading = result?.uri !== uri;
  const ratio = result?.ratio ?? (width && height ? width / height : 1);
  return (
    <View>
      <Image
        source={uri}
        alt={alt}
        accessibilityLabel={alt}
        contentFit="contain"
        onLoad={({ source }) => setResult({ uri, ratio: source.width / source.height })}
        onError={() => setResult({ uri })}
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
