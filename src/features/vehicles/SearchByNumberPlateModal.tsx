import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { metricsMainSectionsSelect } from '@/analytics/dataLayer';
import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationInfo } from '@/api/records/vehicles';
import { setHomePopupState } from '@/store/coreSlice';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { useNotificationTransition } from '@/ui/useNotificationTransition';
import { CarSearchButtons } from './carSearch/CarSearchButtons';
import { CarSheet } from './carSearch/CarSheet';
import { SaveCarLink } from './carSearch/SaveCarLink';
import { NumberPlateSearch } from './numberPlate/NumberPlateSearch';
import {
  getCarYear,
  getVin,
  type NumberPlateCar,
  type NumberPlateSearchData,
} from './numberPlateCar';
import { openSmartSearch } from './openSmartSearch';
import { ServiceKitButton } from './ServiceKitButton';

export interface SearchByNumberPlateModalHandle {
  /** Keeps what another form has found. The sheet shows it as soon as its holder opens it. */
  openModal: (data?: NumberPlateSearchData) => void;
  /** Lets the sheet open empty. */
  resetNumberPlateForm: () => void;
}

interface Props {
  ref?: Ref<SearchByNumberPlateModalHandle>;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** The customer is back on the home page, where the sheet left off for another page. */
  shouldOpenHomePopup?: boolean;
  /** Called once the sheet is gone. */
  openSearchByVehicleModal: () => void;
  /** Somebody has to sign in first. */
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
  const [lookwell, setLookwell] = useState<LookwellResult>();
  const [car, setCar] = useState<NumberPlateCar>();
  const [modification, setModification] = useState<ModificationInfo>();
  const [startData, setStartData] = useState<NumberPlateSearchData>();
  const forgetStartData = () => setStartData(undefined);

  useImperativeHandle(ref, () => ({
    openModal: (data) => data && setStartData(data),
    resetNumberPlateForm: forgetStartData,
  }));

  const close = () => setVisible(false);
  useNotificationTransition(close);

  const selectCarManually = () => {
    close();
    afterSheet(openSearchByVehicleModal);
  };

  const isBack = shouldOpenHomePopup && !visible && modification !== undefined;
  const [wasBack, setWasBack] = useState(false);
  if (isBack !== wasBack) {
    setWasBack(isBack);
    if (isBack && lookwell) setStartData({ lookwell, numberPlateCar: car });
  }
  const reopen = useEffectEvent(() => {
    setVisible(true);
    dispatch(setHomePopupState(false));
  });
  useEffect(() => {
    if (isBack) reopen();
  }, [isBack]);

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
          searchNumberPlateData={startData}
          onSetLookwell={setLookwell}
          onSetNumberPlateCar={setCar}
          onSetSelectVehicle={setModification}
          onResetNumberPlateForm={forgetStartData}
          openSignInModalRef={openSignInModalRef}
          onOpenPayment={close}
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
              vin={getVin(car)}
            />
          </>
        )}
      </View>
    </CarSheet>
  );
}

const styles = StyleSheet.create({ body: { gap: 14 } });
