/*
 * Shows garage cars as a horizontal row of cards inside a sheet. A press on the summary or on the
 * button below it passes that card's whole car to `onChoose`; nothing is kept here about the
 * choice.
 */
import { StyleSheet } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { FlatList } from '@/ui/FlatList';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { GarageCarSummary } from '../GarageCarSummary';
import { getCarLabel } from '../getCarLabel';

interface Props {
  cars: GarageCar[];
  onChoose: (car: GarageCar) => void;
}

/** The cars of the customer's garage side by side, to select one. */
export function GarageChoice({ cars, onChoose }: Props) {
  return (
    <FlatList
      horizontal
      data={cars}
      keyExtractor={({ customer_vehicle_id }) => String(customer_vehicle_id)}
      renderItem={({ item }) => (
        <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
          <GarageCarSummary car={item} onPress={() => onChoose(item)} />
          <ButtonOutlined
            title="SELECT CAR"
            aria-label={`Select car ${getCarLabel(item)}`}
            onPress={() => onChoose(item)}
          />
        </ShadowContainer>
      )}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.cards}
    />
  );
}

/**
 * The negative margin cancels the sheet's padding so that cards scroll up to its edges, and the
 * same padding inside the row lines the first card up with the heading again. Both must use
 * `SHEET_PADDING`.
 */
const styles = StyleSheet.create({
  list: { marginHorizontal: -SHEET_PADDING },
  cards: { gap: 15, paddingHorizontal: SHEET_PADDING, paddingVertical: 8 },
  card: { width: 200 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 12 },
});
