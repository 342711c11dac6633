import { useState, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { ImageView } from '@/ui/ImageView';
import { ProductLabelsOem } from './ProductLabelsOem';

interface Props extends ComponentProps<typeof ImageView> {
  /** What lies over the picture and tells whose part it is. */
  marks?: ComponentProps<typeof ProductLabelsOem>;
  /** Covers the picture with a spinner until it is there. */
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
  // A list's row that is used again for another part waits for its own picture.
  const [loadedImage, setLoadedImage] = useState<string | null>();
  const isThere = !image || image === loadedImage;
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
      {hasSpinner && !isThere && (
        <View style={styles.patch}>
          <ActivityIndicator size="small" color={colors.PRIMARY} />
        </View>
      )}
      {/* The OEM ribbon comes with the picture, but a brand's own marks are never kept waiting. */}
      {marks && (isThere || marks.brandImage || marks.brandLabel) && (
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
