import { useEffect, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { GarageCar } from '@/api/records/vehicles';
import { useDeleteGarageItemMutation, userApi } from '@/features/account/userApi';
import { useHasTransitionEnded } from '@/platform/useHasTransitionEnded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonFlat } from '@/ui/ButtonFlat';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { EmptyList } from '@/ui/EmptyList';
import { Text } from '@/ui/Text';
import { GarageListItem } from './garage/GarageListItem';
import { GarageTitle } from './garage/GarageTitle';
import { GarageCarModal, type GarageCarModalHandle } from './GarageCarModal';
import { openSmartSearch } from './openSmartSearch';
import { GARAGE_CARS_MAX } from './vehiclesConstants';

/** Lets the confirm sheet start to close before the list behind it changes. */
const DELETE_DELAY_MS = 50;

/** The cars that the customer has saved. */
export function GaragePage() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const user = useAppSelector(selectUserState);
  const { garageCars } = user;
  const isFull = garageCars.length >= GARAGE_CARS_MAX;
  const { isFetching, isError, refetch } = userApi.useGetGarageQuery(undefined, {
    refetchOnMountOrArgChange: true,
  });
  const [deleteGarageItem, { isLoading: isDeleting }] = useDeleteGarageItemMutation({
    fixedCacheKey: 'deleteGarageItem',
  });
  const [chosenCar, setChosenCar] = useState<GarageCar>();
  const carSheet = useRef<GarageCarModalHandle>(null);
  const confirmSheet = useRef<ConfirmModalHandle>(null);
  const hasArrived = useHasTransitionEnded();

  const [initialLength] = useState(garageCars.length);
  useEffect(() => {
    void CrashlyticsService.log(`[Garage] Initial garage length is ${initialLength}`);
  }, [initialLength]);

  const offset = useSharedValue(0);
  const trackScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const addNewVehicle = () => carSheet.current?.openModal();
  const searchParts = ({ modification_id: vehicle }: GarageCar) =>
    afterSheet(() => dispatch(openSmartSearch({ vehicle })));
  const askToDelete = (car: GarageCar) => {
    setChosenCar(car);
    confirmSheet.current?.open(() => {
      confirmSheet.current?.close();
      setTimeout(() => void deleteGarageItem(car.customer_vehicle_id), DELETE_DELAY_MS);
    });
  };

  const isDeletingCar = isDeleting || user.deleteGarageCarItemLoading;
  const isBusy =
    isDeletingCar ||
    user.addGarageCarItemLoading ||
    user.editGarageCarItemLoading ||
    user.garageCarsLoading;
  return (
    <View style={styles.page}>
      <GarageTitle offset={offset} isFull={isFull} />
      {hasArrived && (
        <Animated.FlatList
          data={garageCars}
          keyExtractor={({ customer_vehicle_id }) => String(customer_vehicle_id)}
          renderItem={({ item }) => (
            <GarageListItem
              item={item}
              deleteLoading={
                isDeletingCar && item.customer_vehicle_id === chosenCar?.customer_vehicle_id
              }
              onPress={() => searchParts(item)}
              onEdit={() => carSheet.current?.openModal(item)}
              onDelete={() => askToDelete(item)}
            />
          )}
          ListEmptyComponent={
            <EmptyList
              title="No Cars Added"
              text="Save your cars to My Garage and find spare parts for them in the catalogue with just one click!"
              buttonTitle="ADD CAR NOW"
              isLoading={isFetching}
              hasFailed={isError}
              onRetry={refetch}
              onAdd={addNewVehicle}
            />
          }
          refreshControl={
            <RefreshControl refreshing={isFetching && garageCars.length > 0} onRefresh={refetch} />
          }
          onScroll={trackScroll}
          contentContainerStyle={[
            garageCars.length === 0 && styles.empty,
            { paddingTop: isFull ? 130 : 70, paddingBottom: bottom + FOOTER_HEIGHT },
          ]}
        />
      )}
      {hasArrived && !isFetching && garageCars.length > 0 && !isFull && (
        <View style={[styles.add, { bottom }]}>
          <ButtonFlat
            title="ADD NEW CAR"
            disabled={isBusy}
            style={styles.addButton}
            onPress={addNewVehicle}
          />
        </View>
      )}

      <GarageCarModal ref={carSheet} />
      <ConfirmModal
        ref={confirmSheet}
        title="Delete"
        titleEnd="Car"
        buttonTitle="DELETE"
        disabled={isDeletingCar || user.garageCarsLoading}
      >
        {chosenCar && (
          <Text style={styles.question}>
            {[
              chosenCar.car_maker_name,
              chosenCar.model_name,
              chosenCar.modification_name,
              chosenCar.year,
            ].join(' ')}
          </Text>
        )}
        <Text style={styles.question}>Are you sure you want to delete this car?</Text>
      </ConfirmModal>
    </View>
  );
}

/** The room for the button at the foot of the page. */
const FOOTER_HEIGHT = 55;

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { flexGrow: 1, justifyContent: 'center' },
  add: { position: 'absolute', left: 0, right: 0, height: 50 },
  addButton: { backgroundColor: colors.MAIN_ACTION, borderRadius: 5 },
  question: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
