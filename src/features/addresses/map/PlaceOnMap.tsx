import type { GeoPoint } from '@/api/records/customer';
import { MapView } from '@/platform/MapView';
import { Icons } from '@/ui/Icons';
import { useRegions } from './useRegions';

/** A map with a marker at a saved location, which can't be changed here. */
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

/** The lower end of the flagpole within the icon, as fractions of its size. */
const FOOT = { x: 11 / 60, y: 37 / 60 };
