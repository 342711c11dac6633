import { useState, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { ImageView } from '@/ui/ImageView';

/** A picture of a list, under a spinner until it is there. Its box has the same size all the while. */
export function ListImageView({
  image,
  containerStyle,
  onLoadEnd,
  ...props
}: ComponentProps<typeof ImageView>) {
  const [loadedImage, setLoadedImage] = useState<string>();
  return (
    <View style={containerStyle}>
      <ImageView
        {...props}
        image={image}
        onLoadEnd={() => {
          if (image) setLoadedImage(image);
          onLoadEnd?.();
        }}
      />
      {image && image !== loadedImage && (
        <View style={styles.patch}>
          <ActivityIndicator size="small" color={colors.PRIMARY} />
        </View>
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
