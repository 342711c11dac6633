import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { metricsMainSectionsSelect } from '@/analytics/dataLayer';
import { setHomePopupState } from '@/store/coreSlice';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { CarSearchButtons } from './carSearch/CarSearchButtons';
import { SaveCarLink } from './carSearch/SaveCarLink';
import { NumberPlateSearch } from './numberPlate/NumberPlateSearch';
import { getCarYear, getVin, type NumberPlateSearchData } from './numberPlateCar';
import { openSmartSearch } from './openSmartSearch';
import { CarSheet } from './selectCar/CarSheet';
import { ServiceKitButton } from './ServiceKitButton';
import { useNumberPlateSearch } from './useNumberPlateSearch';

export interface SearchByNumberPlateModalHandle {
  /** Sets a result that another form has found. The sheet shows it when the parent makes it visible. */
  openModal: (data?: NumberPlateSearchData) => void;
  /** Empties the sheet, which otherwise opens as it was left. */
  resetNumberPlateForm: () => void;
}

interface Props {
  ref?: Ref<SearchByNumberPlateModalHandle>;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** The customer is back on the home page: the sheet opens again if it still has a car. */
  shouldOpenHomePopup?: boolean;
  /** Called once the sheet is gone. */
  openSearchByVehicleModal: () => void;
  /** Called if a guest tries to search. */
  openSignInModalRef: () => void;
}

/** The sheet that finds a car by its number plate and then searches parts for it. */
export function SearchByNumberPlateModal({
  ref,
  visible,
  setVisible,
  shouldOpenHomePopup = false,
  openSearchByVehicleModal,
  openSignInModalRef,
}: Props) {
  const dispatch = useAppDispatch();
  const search = useNumberPlateSearch();
  const { lookwell, numberPlateCar, modification } = search;
  useImperativeHandle(ref, () => ({
    openModal: (data) => data && search.setSearchNumberPlateData(data),
    resetNumberPlateForm: search.resetNumberPlateForm,
  }));

  const close = () => setVisible(false);
  const selectCarManually = () => {
    close();
    afterSheet(openSearchByVehicleModal);
  };

  const returnToHome = useEffectEvent(() => {
    // Reset the flag even without a car: otherwise the sheet would open again after its next search.
    dispatch(setHomePopupState(false));
    if (modification) setVisible(true);
  });
  useEffect(() => {
    if (shouldOpenHomePopup) returnToHome();
  }, [shouldOpenHomePopup]);

  return (
    <CarSheet
      startText="Search by"
      endText="Number Plate"
      isVisible={visible}
      onClose={close}
      onShow={() => metricsMainSectionsSelect('Vin')}
      hideModalContentWhileAnimating
    >
      <View style={styles.body}>
        <NumberPlateSearch
          search={search}
          openSignInModalRef={openSignInModalRef}
          onSelectCarManually={modification ? undefined : selectCarManually}
        />
        {modification && (
          <>
            <CarSearchButtons
              oemUrl={modification.oem_brand_url}
              onSearch={() => {
                close();
                afterSheet(() => dispatch(openSmartSearch({ vehicle: modification.id })));
              }}
              onLeave={close}
            />
            <ServiceKitButton
              isVisible
              title="SERVICE KIT"
              vehicle={{
                carMakerName: modification.parent.car_maker.name,
                modelLineName: modification.parent.model_line.name,
                modificationName: modification.name,
                modificationId: modification.id,
              }}
              onNavigate={close}
            />
            <SaveCarLink
              modificationId={modification.id}
              year={getCarYear(lookwell, modification)}
              vin={getVin(numberPlateCar)}
            />
          </>
        )}
      </View>
    </CarSheet>
  );
}

const styles = StyleSheet.create({ body: { gap: 14 } });
