import { useState, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { ImageView } from '@/ui/ImageView';
import { ProductLabelsOem } from './ProductLabelsOem';

interface Props extends ComponentProps<typeof ImageView> {
  /** The marks over the picture, such as the brand's logo. */
  marks?: ComponentProps<typeof ProductLabelsOem>;
  /** Covers the picture with a spinner until the picture has loaded. */
  hasSpinner?: boolean;
}

/** The picture of a part in a list. */
export function ListImageView({
  image,
  marks,
  hasSpinner = false,
  containerStyle,
  onLoadEnd,
  ...props
}: Props) {
  // Lists reuse their rows for other parts: store the URL, so that each picture gets a spinner of its own.
  const [loadedImage, setLoadedImage] = useState<string | null>();
  const isLoaded = !image || image === loadedImage;
  return (
    <View style={containerStyle}>
      <ImageView
        {...props}
        image={image}
        onLoadEnd={() => {
          setLoadedImage(image);
          onLoadEnd?.();
        }}
      />
      {hasSpinner && !isLoaded && (
        <View style={styles.patch}>
          <ActivityIndicator size="small" color={colors.PRIMARY} />
        </View>
      )}
      {/* Without a brand's logo or label, the OEM ribbon waits for the picture. */}
      {marks && (isLoaded || marks.brandImage || marks.brandLabel) && (
        <ProductLabelsOem {...marks} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  patch: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: '#fff',
  },
});
