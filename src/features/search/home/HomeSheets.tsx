/*
 * Renders the sheets for a car, a photo and a number plate, and leaves it to the parent to
 * remember which is open. As one value names the open sheet, two can't be open together, and the
 * car and plate sheets switch to each other by replacing it.
 */
import type { Ref } from 'react';
import {
  SearchByNumberPlateModal,
  type SearchByNumberPlateModalHandle,
} from '@/features/vehicles/SearchByNumberPlateModal';
import { SearchByVehicleModal } from '@/features/vehicles/SearchByVehicleModal';
import { showNumberPlateSignIn } from '@/features/vehicles/showNumberPlateSignIn';
import { selectCoreState } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SearchByPhotoModal } from '../SearchByPhotoModal';

export type HomeSheet = 'vehicle' | 'photo' | 'numberPlate';

interface Props {
  /**
   * Passed on to the plate sheet, so that the parent can call its handle.
   */
  plateSheet: Ref<SearchByNumberPlateModalHandle>;
  /** The one that is open. */
  sheet: HomeSheet | null;
  onChange: (sheet: HomeSheet | null) => void;
}

/** The sheets that the home page's tiles open. */
export function HomeSheets({ plateSheet, sheet, onChange }: Props) {
  const dispatch = useAppDispatch();
  const { shouldOpenHomePopup } = useAppSelector(selectCoreState);
  // Turns a sheet's true or false into the shared value: toggle('photo')(true) reports 'photo',
  // and false reports null.
  const toggle = (name: HomeSheet) => (visible: boolean) => onChange(visible ? name : null);
  return (
    <>
      <SearchByVehicleModal
        flagNumberPlateSearch
        visible={sheet === 'vehicle'}
        setVisible={toggle('vehicle')}
        openSearchByNumberPlateModal={() => onChange('numberPlate')}
      />
      <SearchByPhotoModal visible={sheet === 'photo'} setVisible={toggle('photo')} />
      <SearchByNumberPlateModal
        ref={plateSheet}
        visible={sheet === 'numberPlate'}
        setVisible={toggle('numberPlate')}
        shouldOpenHomePopup={shouldOpenHomePopup}
        openSearchByVehicleModal={() => onChange('vehicle')}
        openSignInModalRef={() => {
          // The plate sheet is closed before the sign-in is requested, so the two don't compete
          // for the screen.
          onChange(null);
          dispatch(showNumberPlateSignIn());
        }}
      />
    </>
  );
}
