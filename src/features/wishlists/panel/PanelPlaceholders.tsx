import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { CARD_GAP, getCardWidth } from '../parts/getCardWidth';

/** Takes up the space of a page of parts and of the page numbers below it. */
export function PanelPlaceholders() {
  const width = getCardWidth(useWindowDimensions());
  return (
    <View accessibilityLabel="Loading" style={styles.parts}>
      {[1, 2, 3, 4].map((place) => (
        <LoadingPlaceholder key={place} height={260} style={{ width }} />
      ))}
      <LoadingPlaceholder height={58} />
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: CARD_GAP },
});
