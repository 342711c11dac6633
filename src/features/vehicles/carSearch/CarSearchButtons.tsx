import { StyleSheet, View } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { openOemCatalog } from '../openOemCatalog';

interface Props {
  /** The car's page in its maker's catalogue of original parts. */
  oemUrl?: string;
  onSearch: () => void;
  /** Called before that page opens. */
  onLeave?: () => void;
}

/** What can be looked up for a car. */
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
