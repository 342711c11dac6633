/*
 * Loads the car named by the route's `modificationId` and shows its service kit, with a spinner
 * until the car is there. The route's params are the page's state: a new origin or car is written
 * with `setParams`, and the page renders again from them. The share link and title are derived
 * from the loaded car and also stored in the params.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { toErrorBody } from '@/api/BaseQueryError';
import { navigate } from '@/api/navigationService';
import { showErrorBody } from '@/api/showErrorBody';
import { vehiclesApi } from '@/api/vehiclesApi';
import { SetPinModal } from '@/features/product/SetPinModal';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch } from '@/store/hooks';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { SelectCarModal, type SelectCarModalHandle } from './SelectCarModal';
import { getShareUrl, getTitleText } from './serviceKit/kitTexts';
import { ServiceKit } from './serviceKit/ServiceKit';

/** The parts that a car needs for its regular service. The route's params contain the car and the origin. */
export function ServiceKitsPage({ route: { params }, navigation }: ScreenProps<'ServiceKits'>) {
  const { modificationId, origin } = params;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const carPicker = useRef<SelectCarModalHandle>(null);
  const { currentData, isFetching, error } =
    vehiclesApi.useGetModificationInfoQuery(modificationId);
  // `currentData` stays during a refetch of the same id, so `isFetching` is checked too. The
  // spinner then replaces the kit on each fetch.
  const car = isFetching ? undefined : currentData;

  const hasNoCar = !currentData && !isFetching;
  useEffect(() => {
    // A page lying under another screen neither shows the error nor navigates. `isFocused` is a
    // dependency, so this runs once the customer comes back to it.
    if (!hasNoCar || !isFocused) return;
    dispatch(showErrorBody(toErrorBody(error)));
    navigate('Home');
  }, [hasNoCar, isFocused, error, dispatch]);

  const shareUrl = car && getShareUrl(car, origin);
  const shareTitle = car && getTitleText(car, origin);
  // Comparing the URL is enough, as the title comes from the same car and origin. While a car
  // loads, `shareUrl` is undefined, so the previous car's link is taken out of the params.
  const isShared = params.shareUrl === shareUrl;
  useEffect(() => {
    if (!isShared) navigation.setParams({ shareUrl, shareTitle });
  }, [isShared, shareUrl, shareTitle, navigation]);

  return (
    <>
      {car ? (
        <ServiceKit
          key={`${car.id}/${origin}`}
          car={car}
          origin={origin}
          onChangeOrigin={(newOrigin) => navigation.setParams({ origin: newOrigin })}
          onChangeCar={() => carPicker.current?.open()}
        />
      ) : (
        <LoadingSpinner style={styles.loading} />
      )}
      <SelectCarModal
        ref={carPicker}
        manual
        onApply={(chosen) =>
          navigation.setParams({ modificationId: chosen.modificationId ?? modificationId })
        }
      />
      {car && (
        <SetPinModal message="Please share your pincode to see parts from this service kit" />
      )}
    </>
  );
}

const styles = StyleSheet.create({ loading: { flex: 1 } });
