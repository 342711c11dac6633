/*
 * Fills the screen with a map and lays a close button over it. With `viewCoordinates` in the
 * params it only displays that place; otherwise `PlaceChooser` handles the choice. Closing and
 * confirming both just go back, so the caller finds the outcome in the store, not in the
 * navigation params.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/routes';
import { setGeolocationResult } from '@/store/accountActions';
import { useAppDispatch } from '@/store/hooks';
import { ConfirmationNotice } from './map/ConfirmationNotice';
import { PlaceChooser } from './map/PlaceChooser';
import { PlaceOnMap } from './map/PlaceOnMap';
import { RoundButton } from './map/RoundButton';

/** The map, to choose a delivery location or only to show a saved one. */
export function LocationPicker({ route, navigation }: ScreenProps<'LocationPicker'>) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const params = route.params ?? {};
  // Withdraws an earlier confirmation on opening, whichever map is shown. Coordinates aren't part
  // of this update, so those chosen before remain available to the map.
  useEffect(() => {
    dispatch(setGeolocationResult({ geolocationConfirmed: false }));
  }, [dispatch]);

  return (
    <View style={styles.page}>
      {params.viewCoordinates ? (
        <PlaceOnMap place={params.viewCoordinates} />
      ) : (
        <PlaceChooser params={params} onConfirm={navigation.goBack} />
      )}
      <RoundButton
        icon="cross"
        label="Close"
        onPress={navigation.goBack}
        style={[styles.close, { top: top + 10 }]}
      />
      {params.needConfirm && <ConfirmationNotice newAddress={params.newAddress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { position: 'absolute', right: 10 },
});
