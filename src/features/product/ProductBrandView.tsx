/*
 * Shows a brand as a logo and falls back to the underlined or plain name when there is no logo or
 * it fails to load. A brand without a name shows nothing at all, even if it has a logo, because
 * the name is also the label for screen readers. Without `onPress` it is disabled and the name
 * isn't underlined.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Brand } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  brand: Brand | null;
  onPress?: () => void;
}

/**
 * A part's brand: its logo, or its name if there is no logo. After a press, it ignores others until the
 * screen regains focus.
 */
export function ProductBrandView({ brand, onPress }: Props) {
  const { name, logo_for_product: logo } = brand ?? {};
  // Set by the image's error event, which swaps the logo for the name in the next render.
  const [hasLogoFailed, setHasLogoFailed] = useState(false);
  // A ref rather than state: the second of two quick presses sees the change at once, without
  // waiting for a render.
  const isPressed = useRef(false);
  useFocusEffect(() => {
    isPressed.current = false;
  });

  const press = () => {
    if (isPressed.current) return;
    isPressed.current = true;
    onPress?.();
  };
  // Has to come after the hooks, which must run in every render, with or without a brand.
  if (!name) return null;
  return (
    <Pressable
      role="link"
      aria-label={name}
      disabled={!onPress}
      onPress={press}
      style={styles.brand}
    >
      {logo && !hasLogoFailed ? (
        <ImageView
          image={logo}
          prefix={MEDIA_URL.base}
          style={styles.logo}
          onError={() => setHasLogoFailed(true)}
        />
      ) : (
        <Text style={[styles.name, onPress && styles.link]}>{name}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  brand: { flexShrink: 1 },
  logo: { width: 72, height: 40, borderRadius: 0 },
  name: { fontSize: 16, fontFamily: fonts.bold, color: '#000' },
  link: { textDecorationLine: 'underline' },
});
