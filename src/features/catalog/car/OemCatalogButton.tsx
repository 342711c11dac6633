/*
 * Shows a button captioned with the car's model line, name and engine type, and hands the car's
 * OEM address to `openOemCatalog` when pressed.
 */
import { StyleSheet } from 'react-native';
import type { ModificationInfo } from '@/api/records/vehicles';
import { openOemCatalog } from '@/features/vehicles/openOemCatalog';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { getCarCaption } from './getCarCaption';

/** Opens the car's page in the OEM catalogue. Renders nothing if it has none. */
export function OemCatalogButton({ car }: { car: ModificationInfo }) {
  const { oem_brand_url: url } = car;
  // An empty string counts as no page, just like null. Past this check the press handler has a
  // usable string.
  if (!url) return null;
  return (
    <ButtonOutlined
      fullWidth
      title={`OEM CATALOG FOR ${getCarCaption(car)}`}
      icon="oem-catalog"
      iconWidth={34}
      iconHeight={34}
      style={styles.button}
      textStyle={styles.title}
      onPress={() => openOemCatalog(url)}
    />
  );
}

const styles = StyleSheet.create({
  button: { backgroundColor: 'transparent' },
  title: { flexShrink: 1, textTransform: 'uppercase' },
});
