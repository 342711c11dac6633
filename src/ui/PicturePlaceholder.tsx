import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';
import productDefault from '@/assets/product_default.png';

/** Shown where a part, a car or a brand has no picture, or its picture can't be loaded. */
export function PicturePlaceholder({ style, ...props }: ImageProps) {
  return (
    <Image
      source={productDefault}
      contentFit="contain"
      {...props}
      style={[styles.picture, style]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', borderRadius: 5, alignSelf: 'center' },
});
