/*
 * Puts together the screen on which a delivery location is chosen: a map under a fixed flag,
 * buttons to locate and confirm, and a panel with the address and the search. The location, its
 * address and the requests live in `usePlaceChoice`; only the state of the display is kept here.
 * Map events go to both: they update the display and are passed on to `choice`.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MapView } from '@/platform/MapView';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import type { AddressesRoutes } from '../routes';
import { AddressPanel } from './AddressPanel';
import { CentreFlag } from './CentreFlag';
import { getFormattedAddress } from './mapAddress';
import { MapTypeSwitch, type MapType } from './MapTypeSwitch';
import { RoundButton } from './RoundButton';
import { SearchPlaceInput } from './SearchPlaceInput';
import { useGeoLocationConfig } from './useGeoLocationConfig';
import { usePlaceChoice } from './usePlaceChoice';

interface Props {
  params: NonNullable<AddressesRoutes['LocationPicker']>;
  onConfirm: () => void;
}

/** A map to choose the delivery location: the customer moves the map until its centre flag is there. */
export function PlaceChooser({ params, onConfirm }: Props) {
  const { top } = useSafeAreaInsets();
  // May be undefined, and then the search field is offered, since only a set `disablePlaceInput`
  // removes it.
  const config = useGeoLocationConfig();
  const choice = usePlaceChoice({ params, config, onConfirm });
  const { region, isSomewhere, address, isLate } = choice;
  // The link to load the address appears only if loading is on demand, a place is chosen, and its
  // address is neither there nor on its way.
  const canShowAddress = choice.isOnDemand && isSomewhere && !address && !isLate;
  const [mapType, setMapType] = useState<MapType>('standard');
  // True from the start of a drag until the map rests, which includes the glide after the finger
  // is lifted. It drives the flag and blocks CONFIRM.
  const [isDragged, setIsDragged] = useState(false);
  // What the customer last asked for. The panel gets it combined with the configuration, so it
  // stays false there while the search is turned off.
  const [isSearchShown, setIsSearchShown] = useState(true);

  return (
    <View style={styles.page}>
      <View style={styles.map}>
        {region ? (
          <MapView
            region={region}
            type={mapType}
            onPress={Keyboard.dismiss}
            onDrag={() => {
              setIsDragged(true);
              choice.drag();
            }}
            onRegionChangeEnd={(centre, { isGesture }) => {
              // Runs after each move, also one that the customer didn't make by hand, so the flag
              // can't stay in its dragged state.
              setIsDragged(false);
              // Only a move by hand hides the search field. A move that comes from a search or
              // from locating the customer leaves it as it is.
              if (isGesture) setIsSearchShown(false);
              choice.stop(centre, isGesture);
            }}
          />
        ) : (
          <LoadingSpinner style={StyleSheet.absoluteFill} />
        )}
        {region && <CentreFlag isDragged={isDragged} />}
        <View style={[styles.type, { top: top + 10 }]}>
          <MapTypeSwitch value={mapType} onChange={setMapType} />
        </View>
        <RoundButton
          icon="crosshair"
          label="Show my location"
          loading={choice.isLocating}
          onPress={() => void choice.locate()}
          style={styles.locate}
        />
        <ButtonSolid
          title="CONFIRM"
          // The map glides on after a drag: wait until it has stopped.
          disabled={!isSomewhere || isDragged}
          loading={choice.isConfirming}
          onPress={() => void choice.confirm()}
          style={styles.confirm}
        />
      </View>
      <AddressPanel
        address={address ? getFormattedAddress(address) : undefined}
        isLate={isLate}
        onShowAddress={canShowAddress ? choice.showAddress : undefined}
        showAddressTitle={config?.textLinkShowLocation}
        search={!config?.disablePlaceInput && <SearchPlaceInput initialValue={choice.placeText} />}
        isSearchShown={isSearchShown && !config?.disablePlaceInput}
        onToggleSearch={setIsSearchShown}
      />
    </View>
  );
}

/**
 * `map` fills the height that the panel leaves, so it grows when the search field is hidden, and
 * the flag, placed at 50% of it, moves along to the new centre.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  map: { flex: 1, overflow: 'hidden', backgroundColor: colors.DISABLED_BACKGROUND },
  type: { position: 'absolute', left: 10 },
  locate: { position: 'absolute', right: 10, bottom: 12 },
  confirm: { position: 'absolute', left: 70, right: 70, bottom: 10 },
});
