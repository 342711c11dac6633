import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { GeoPoint } from '@/api/records/customer';

/** The part of the world that a map shows: its centre and how many degrees fit in. */
export interface MapRegion extends GeoPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapViewProps {
  /** The map goes there whenever this changes. */
  region: MapRegion;
  type?: 'standard' | 'satellite';
  /** `tip` is where the icon touches the point, in parts of its width and height: { x: 0.5, y: 1 }. */
  marker?: { at: GeoPoint; icon: ReactElement; tip?: { x: number; y: number } };
  isRotatable?: boolean;
  showsBuildings?: boolean;
  /** The customer drags the map. `onRegionChangeEnd` follows once the map has stopped. */
  onDrag?: () => void;
  onPress?: () => void;
  /** The map has come to rest, after a gesture or after a change of `region`, even one that didn't move it. */
  onRegionChangeEnd?: (region: MapRegion, change: { isGesture: boolean }) => void;
}

/** Fills its parent with a map. */
export function MapView(props: MapViewProps) {
  const { region, type = 'standard', marker, isRotatable = false, showsBuildings = true } = props;
  const { onDrag, onPress, onRegionChangeEnd } = props;
  return (
    <NativeMapView
      provider={PROVIDER_GOOGLE}
      region={region}
      mapType={type}
      userInterfaceStyle="light"
      rotateEnabled={isRotatable}
      pitchEnabled={false}
      showsBuildings={showsBuildings}
      showsIndoorLevelPicker={false}
      toolbarEnabled={false}
      onRegionChangeStart={(_region, { isGesture }) => {
        if (isGesture) onDrag?.();
      }}
      onPress={onPress}
      onRegionChangeComplete={(next, { isGesture = false }) =>
        onRegionChangeEnd?.(next, { isGesture })
      }
      style={StyleSheet.absoluteFill}
    >
      {marker && (
        <Marker coordinate={marker.at} anchor={marker.tip}>
          {marker.icon}
        </Marker>
      )}
    </NativeMapView>
  );
}
