/*
 * Renders the search by vehicle and the search by number plate, and leaves it to the parent which
 * one is visible. Both derive their visibility from the one `sheet` value, so they can't be open
 * together, and opening, closing or switching only reports the next value through `onChange`.
 */
import type { Ref } from 'react';
import { useAppDispatch } from '@/store/hooks';
import {
  SearchByNumberPlateModal,
  type SearchByNumberPlateModalHandle,
} from './SearchByNumberPlateModal';
import { SearchByVehicleModal } from './SearchByVehicleModal';
import { showNumberPlateSignIn } from './showNumberPlateSignIn';

interface Props {
  plateSheet: Ref<SearchByNumberPlateModalHandle>;
  /** See `SearchByVehicleModal`. */
  flagNumberPlateSearch?: boolean;
  /** See `SearchByNumberPlateModal`. */
  shouldOpenHomePopup?: boolean;
  /** The name of the open sheet. */
  sheet: string | null;
  /**
   * The parent has to pass the reported value back as `sheet`, or nothing changes on the screen;
   * null closes both.
   */
  onChange: (sheet: 'vehicle' | 'numberPlate' | null) => void;
}

/** The two sheets that search parts for a car, each of which leads to the other. */
export function CarSearchSheets({
  plateSheet,
  flagNumberPlateSearch = true,
  shouldOpenHomePopup,
  sheet,
  onChange,
}: Props) {
  const dispatch = useAppDispatch();
  return (
    <>
      <SearchByVehicleModal
        flagNumberPlateSearch={flagNumberPlateSearch}
        visible={sheet === 'vehicle'}
        setVisible={(visible) => onChange(visible ? 'vehicle' : null)}
        openSearchByNumberPlateModal={() => onChange('numberPlate')}
      />
      <SearchByNumberPlateModal
        ref={plateSheet}
        visible={sheet === 'numberPlate'}
        setVisible={(visible) => onChange(visible ? 'numberPlate' : null)}
        shouldOpenHomePopup={shouldOpenHomePopup}
        openSearchByVehicleModal={() => onChange('vehicle')}
        openSignInModalRef={() => {
          // The sheet is closed before the sign-in is requested.
          onChange(null);
          dispatch(showNumberPlateSignIn());
        }}
      />
    </>
  );
}
