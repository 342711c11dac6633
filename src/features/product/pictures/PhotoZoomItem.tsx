import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';
import { ImageView } from '@/ui/ImageView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';

interface Props {
  uri: string;
  alt: string;
  width: number;
  height: number;
  /** Called after each gesture. If `isZoomed`, a swipe moves the picture: the gallery must not scroll. */
  onZoom: (isZoomed: boolean) => void;
}

/** One picture of the gallery, which two fingers or a double tap enlarge. */
export function PhotoZoomItem({ uri, alt, width, height, onZoom }: Props) {
  const zoom = useRef<ResumableZoomRefType>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [isZoomed, setIsZoomed] = useState(false);
  const updateZoom = () => {
    const isLarger = (zoom.current?.getState().scale ?? 1) > 1;
    setIsZoomed(isLarger);
    onZoom(isLarger);
  };
  return (
    <View style={{ width, height }}>
      <ResumableZoom ref={zoom} maxScale={3} panEnabled={isZoomed} onGestureEnd={updateZoom}>
        <ImageView
          image={uri}
          alt={alt}
          // Phones scale a picture down to its view, and enlarging it would show no more detail.
          allowDownscaling={false}
          style={{ width, height }}
          onLoadStart={() => setIsLoading(true)}
          onLoadEnd={() => setIsLoading(false)}
        />
      </ResumableZoom>
      {isLoading && <LoadingSpinner style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
