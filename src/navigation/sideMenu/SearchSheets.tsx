import { SearchByNumberPlateModal } from '@/features/vehicles/SearchByNumberPlateModal';
import { SearchByVehicleModal } from '@/features/vehicles/SearchByVehicleModal';
import { useAppDispatch } from '@/store/hooks';
import { showSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';

export type SearchSheet = 'vehicle' | 'numberPlate';

interface Props {
  /** The one that is open. */
  sheet: SearchSheet | null;
  onChange: (sheet: SearchSheet | null) => void;
}

/** The sheets that the menu's ways to search open. */
export function SearchSheets({ sheet, onChange }: Props) {
  const dispatch = useAppDispatch();
  const setVisible = (name: SearchSheet) => (visible: boolean) => onChange(visible ? name : null);

  const askToSignIn = () => {
    onChange(null);
    afterSheet(() =>
      dispatch(showSignInModal('You should be signed in to search your car by number plate')),
    );
  };

  return (
    <>
      <SearchByVehicleModal
        flagNumberPlateSearch
        visible={sheet === 'vehicle'}
        setVisible={setVisible('vehicle')}
        openSearchByNumberPlateModal={() => onChange('numberPlate')}
      />
      <SearchByNumberPlateModal
        visible={sheet === 'numberPlate'}
        setVisible={setVisible('numberPlate')}
        openSearchByVehicleModal={() => onChange('vehicle')}
        openSignInModalRef={askToSignIn}
      />
    </>
  );
}
