import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { GeoPoint } from '@/api/records/customer';
import type { MapRegion } from '@/platform/MapView';

/** The approximate height of the panel below the map. */
const PANEL_HEIGHT = 100;

const CLOSE_DEGREES = 0.0001;

const INDIA = { latitude: 20.2393285, longitude: 77.44426179 };
const INDIA_DEGREES = 21;

/** The regions that the map can show. `india` stays the same object, so that it can be compared with. */
export function useRegions() {
  const { width, height } = useWindowDimensions();
  const [aspect] = useState(width / (height - PANEL_HEIGHT));
  const around = (at: GeoPoint, degrees: number): MapRegion => ({
    ...at,
    latitudeDelta: degrees,
    longitudeDelta: degrees * aspect,
  });
  const [india] = useState(() => around(INDIA, INDIA_DEGREES));
  return { india, closeTo: (at: GeoPoint) => around(at, CLOSE_DEGREES) };
}
