import { StyleSheet, View } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { openOemCatalog } from '../openOemCatalog';

interface Props {
  /** The URL of the car's page in the OEM catalogue. */
  oemUrl?: string;
  onSearch: () => void;
  /** Called before the OEM catalogue opens. */
  onLeave?: () => void;
}

/** The buttons to search parts for a car, and to open the car in the OEM catalogue. */
export function CarSearchButtons({ oemUrl, onSearch, onLeave }: Props) {
  return (
    <View style={styles.row}>
      {oemUrl && (
        <ButtonSolid
          title="OEM CATALOG"
          style={styles.button}
          onPress={() => {
            onLeave?.();
            afterSheet(() => openOemCatalog(oemUrl));
          }}
        />
      )}
      <ButtonSolid title="SEARCH PARTS" style={styles.button} onPress={onSearch} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
