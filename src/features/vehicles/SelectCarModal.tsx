import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectHasAccessToken, selectUserGarage } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { TextLink } from '@/ui/TextLink';
import { NO_CAR, type CarLevel } from './CarChoice';
import { CarPickers } from './CarPickers';
import { GarageRetry } from './GarageRetry';
import { CarFinder } from './selectCar/CarFinder';
import { CarSheet } from './selectCar/CarSheet';
import { GarageChoice } from './selectCar/GarageChoice';
import { showPartsForCar } from './selectCar/showPartsForCar';
import { useAutoOpenCarSheet } from './selectCar/useAutoOpenCarSheet';
import { fromChoice, fromGarageCar, fromPlateSearch, type SelectedCar } from './SelectedCar';
import { showNumberPlateSignIn } from './showNumberPlateSignIn';
import { useCarForm } from './useCarForm';
import { useCarLists } from './useCarLists';
import { useCatalogueCarLists } from './useCatalogueCarLists';
import { useNumberPlateSearch } from './useNumberPlateSearch';

export interface SelectCarModalHandle {
  open: () => void;
  close: () => void;
  visible: boolean;
}

interface Props {
  ref?: Ref<SelectCarModalHandle>;
  /** Only the parent opens the sheet. It offers all cars, and requires an exact one. */
  manual?: boolean;
  /** Called with the car if `manual` is set. Without `manual`, the catalogue lists the parts for it. */
  onApply?: (car: SelectedCar) => void;
}

/** The sheet to choose the car that the customer needs parts for. */
export function SelectCarModal({ ref, manual = false, onApply }: Props) {
  const dispatch = useAppDispatch();
  const { isVisible, setIsVisible, makersWithParts } = useAutoOpenCarSheet(manual);
  const { form, choice } = useCarForm();
  const allLists = useCarLists(manual ? choice : NO_CAR);
  const catalogueLists = useCatalogueCarLists(manual ? NO_CAR : choice, makersWithParts);
  const hasPlateSearch = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_NUMBER_PLATE_SEARCH);
  const plateSearch = useNumberPlateSearch();
  const { lookwell, modification } = plateSearch;

  const isSignedIn = useAppSelector(selectHasAccessToken);
  const { garageCars, garageCarsLoading } = useAppSelector(selectUserGarage);
  const [isGaragePreferred, setIsGaragePreferred] = useState(true);
  const cars = garageCars.filter(
    ({ car_maker_id }) => makersWithParts?.some(({ id }) => id === car_maker_id) ?? true,
  );
  const hasGarage = isSignedIn && cars.length > 0;
  const isGarageUnknown = garageCarsLoading && garageCars.length === 0;
  const isGarageLoading = isSignedIn && isGaragePreferred && isGarageUnknown;

  const hide = () => setIsVisible(false);
  const open = () => {
    if (!manual) dispatch(setShouldShowSelectCarModal(true));
    setIsVisible(true);
  };
  const close = () => {
    form.reset(NO_CAR);
    plateSearch.resetNumberPlateForm();
    hide();
    if (!manual) dispatch(setShouldShowSelectCarModal(false));
  };
  useImperativeHandle(ref, () => ({ open, close, visible: isVisible }));

  const select = (car: SelectedCar) => {
    if (manual) onApply?.(car);
    else dispatch(showPartsForCar(car));
    close();
  };
  const selectChosen = form.handleSubmit((chosen) => select(fromChoice(chosen)));
  const applyExact = (level: CarLevel) => {
    if (level === 'modification' && form.getValues(level)) void selectChosen();
  };
  const askToSignIn = () => {
    hide();
    dispatch(showNumberPlateSignIn());
  };

  return (
    <CarSheet
      startText="Select your"
      endText="Car"
      isVisible={isVisible}
      onClose={close}
      // Hide the sheet without resetting the form: the customer may come back.
      onForceClose={hide}
    >
      {isGarageLoading ? (
        <LoadingSpinner />
      ) : hasGarage && isGaragePreferred ? (
        <View style={styles.body}>
          <GarageChoice cars={cars} onChoose={(car) => select(fromGarageCar(car))} />
          <TextLink title="Select your car manually" onPress={() => setIsGaragePreferred(false)} />
        </View>
      ) : (
        <View style={styles.body}>
          <CarFinder
            plateSearch={hasPlateSearch ? plateSearch : undefined}
            plateAction={
              modification && (
                <ButtonSolid
                  title="APPLY"
                  onPress={() => select(fromPlateSearch(modification, lookwell))}
                />
              )
            }
            onSignIn={askToSignIn}
          >
            <CarPickers
              form={form}
              lists={manual ? allLists : catalogueLists}
              isExact={manual}
              onChange={applyExact}
            />
            <ButtonSolid title="APPLY" onPress={() => void selectChosen()} />
          </CarFinder>
          {hasGarage && (
            <TextLink
              title="Select your car from My Garage"
              onPress={() => setIsGaragePreferred(true)}
            />
          )}
          <GarageRetry />
        </View>
      )}
    </CarSheet>
  );
}

const styles = StyleSheet.create({ body: { gap: 14 } });
