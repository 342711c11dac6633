/*
 * Offers a switch for each of two offer filters, next to the badge that it stands for. The facets
 * decide which switches appear, the query decides whether they are on, and a turn is passed to the
 * parent. While the facets load, a spinner takes the place of the row.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import { ProductLabels } from '@/features/product/ProductLabels';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Switch } from '@/ui/Switch';

/**
 * These are keys of the query, so one name serves both to read the switch's value and to report a
 * change.
 */
export type OfferSwitch = 'filter[fulfilledByTarvel]' | 'filter[freeDelivery]';

interface Props {
  aggregation: Aggregation | null;
  isLoading: boolean;
  query: SearchParameters;
  onTurn: (offerSwitch: OfferSwitch, isOn: boolean) => void;
}

/** Limits the list to offers with a badge. A switch is shown only if there are such offers. */
export function OfferSwitches({ aggregation, isLoading, query, onTurn }: Props) {
  const { width } = useWindowDimensions();
  const badge = width < 330 ? { width: 80, height: 18 } : { width: 100, height: 24 };
  const { fulfilled_by_tarvel: fulfilled, free_delivery: freeDelivery } = aggregation ?? {};
  if (isLoading) {
    return (
      <View style={styles.row}>
        <LoadingSpinner size="small" />
      </View>
    );
  }
  // Must follow the loading check, or the spinner would be missing on a first load, when there are
  // no facets yet.
  if (!fulfilled && !freeDelivery) return null;

  // The value comes from the query and not from local state, so a switch stays on only if the
  // parent updates the query after `onTurn`.
  const drawSwitch = (name: OfferSwitch, label: string) => (
    <Switch
      aria-label={label}
      value={Boolean(query[name])}
      onValueChange={(isOn) => onTurn(name, isOn)}
    />
  );
  return (
    <View style={styles.row}>
      {Boolean(fulfilled) && (
        <View style={styles.choice}>
          <ProductLabels fulfilledByTarvel fulfilledByTarvelStyle={badge} />
          {drawSwitch('filter[fulfilledByTarvel]', 'Only fulfilled by tarvel')}
        </View>
      )}
      {Boolean(freeDelivery) && (
        <View style={styles.choice}>
          <ProductLabels freeDelivery />
          {drawSwitch('filter[freeDelivery]', 'Only free delivery')}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high with the spinner as with the switches.
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, height: 40, paddingHorizontal: 10 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
