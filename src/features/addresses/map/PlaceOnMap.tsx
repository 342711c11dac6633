import type { GeoPoint } from '@/api/records/customer';
import { MapView } from '@/platform/MapView';
import { Icons } from '@/ui/Icons';
import { useRegions } from './useRegions';

/** Shows a place that is chosen already. */
export function PlaceOnMap({ place }: { place: GeoPoint }) {
  const { closeTo } = useRegions();
  return (
    <MapView
      isRotatable
      showsBuildings={false}
      region={closeTo(place)}
      marker={{ at: place, icon: <Icons name="marker" width={60} height={60} />, tip: FOOT }}
    />
  );
}

/** Where the flag touches the ground, in parts of its size. */
const FOOT = { x: 11 / 60, y: 37 / 60 };
