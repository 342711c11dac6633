import { useRef } from 'react';
import { SearchByPhotoModal } from '@/features/search/SearchByPhotoModal';
import {
  SearchByNumberPlateModal,
  type SearchByNumberPlateModalHandle,
} from '@/features/vehicles/SearchByNumberPlateModal';
import { SearchByVehicleModal } from '@/features/vehicles/SearchByVehicleModal';
import { showNumberPlateSignIn } from '@/features/vehicles/showNumberPlateSignIn';
import { useAppDispatch } from '@/store/hooks';

export type SearchSheet = 'vehicle' | 'photo' | 'numberPlate';

interface Props {
  /** The one that is open. */
  sheet: SearchSheet | null;
  onChange: (sheet: SearchSheet | null) => void;
}

/** The sheets that the menu's ways to search open. */
export function SearchSheets({ sheet, onChange }: Props) {
  const dispatch = useAppDispatch();
  const plateSheet = useRef<SearchByNumberPlateModalHandle>(null);
  const closePlateSheet = () => {
    onChange(null);
    // From the menu each search begins anew.
    plateSheet.current?.resetNumberPlateForm();
  };

  return (
    <>
      <SearchByVehicleModal
        flagNumberPlateSearch
        visible={sheet === 'vehicle'}
        setVisible={(visible) => onChange(visible ? 'vehicle' : null)}
        openSearchByNumberPlateModal={() => onChange('numberPlate')}
      />
      <SearchByPhotoModal
        visible={sheet === 'photo'}
        setVisible={(visible) => onChange(visible ? 'photo' : null)}
      />
      <SearchByNumberPlateModal
        ref={plateSheet}
        visible={sheet === 'numberPlate'}
        setVisible={(visible) => (visible ? onChange('numberPlate') : closePlateSheet())}
        openSearchByVehicleModal={() => onChange('vehicle')}
        openSignInModalRef={() => {
          closePlateSheet();
          dispatch(showNumberPlateSignIn());
        }}
      />
    </>
  );
}
