import { useEffect, useState } from 'react';
import { remoteConfig } from '@/platform/remoteConfig';

/** Whether cars can be found by their number plates, which is known a little later. */
export function useNumberPlateFlag(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    remoteConfig.fetchAndActivate().then(
      () => setIsOn(remoteConfig.getBoolean('flag_number_plate_search')),
      () => undefined,
    );
  }, []);
  return isOn;
}
