import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { FlatList } from '@/ui/FlatList';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { GarageCarCard } from './GarageCarCard';

interface Props {
  /** Closes the sheet that holds the list. */
  onSubmit: () => void;
}

/** The customer's cars, side by side. */
export function GarageCarList({ onSubmit }: Props) {
  const { garageCars } = useAppSelector(selectUserGarage);
  useEffect(() => {
    CrashlyticsService.log(`Garage popup: cars list length ${garageCars.length}`);
  }, [garageCars.length]);

  return (
    <FlatList
      horizontal
      data={garageCars}
      keyExtractor={({ customer_vehicle_id }) => String(customer_vehicle_id)}
      initialNumToRender={3}
      renderItem={({ item }) => <GarageCarCard car={item} onSubmit={onSubmit} />}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.cards}
    />
  );
}

const styles = StyleSheet.create({
  list: { marginHorizontal: -SHEET_PADDING },
  cards: { gap: 15, paddingHorizontal: SHEET_PADDING, paddingVertical: 5 },
});
