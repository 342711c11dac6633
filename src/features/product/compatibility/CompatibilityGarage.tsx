import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadAnew } from '@/api/loadAnew';
import type { PartInfo } from '@/api/records/parts';
import type { GarageCar, ModificationReply } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/app/constants';
import { userApi } from '@/features/account/userApi';
import { GarageCarModal, type GarageCarModalHandle } from '@/features/vehicles/GarageCarModal';
import { GARAGE_CARS_MAX } from '@/features/vehicles/vehiclesConstants';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { showSignInModal } from '@/store/searchPointsSlice';
import { selectAccessToken, selectUserGarage } from '@/store/selectors';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { DownArrow } from '@/ui/DownArrow';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  partInfo: PartInfo;
  /** The cars that the part fits. */
  modifications: ModificationReply[];
  modificationsIsFetching: boolean;
}

interface Verdict {
  car: GarageCar;
  isCompatible: boolean;
}

/** Each of the customer's cars with whether the part fits it, those that it fits first. */
function judge(cars: GarageCar[], part: PartInfo, modifications: ModificationReply[]): Verdict[] {
  const fitting = new Set(modifications.map(({ id }) => id));
  return cars
    .map((car) => ({
      car,
      isCompatible: part.family.isUniversal || fitting.has(car.modification_id),
    }))
    .sort(
      (a, b) =>
        Number(b.isCompatible) - Number(a.isCompatible) ||
        a.car.car_maker_name.localeCompare(b.car.car_maker_name),
    );
}

/** Tells whether the part fits the cars in the customer's garage, and takes in another car. */
export function CompatibilityGarage({ partInfo, modifications, modificationsIsFetching }: Props) {
  const dispatch = useAppDispatch();
  const isSignedIn = Boolean(useAppSelector(selectAccessToken));
  const { garageCars, garageCarsLoading } = useAppSelector(selectUserGarage);
  const verdicts = judge(garageCars, partInfo, modifications);
  const sheet = useRef<ConfirmModalHandle>(null);
  const carSheet = useRef<GarageCarModalHandle>(null);

  const openCompatibilityGarageModal = () => sheet.current?.open();
  const openAddForm = () => {
    sheet.current?.close();
    afterSheet(() => carSheet.current?.openModal());
  };
  const handlerCheckCompatibility = () => {
    if (isSignedIn) {
      carSheet.current?.openModal(undefined, 'PartPage');
      return;
    }
    const description = 'You should be signed in to check compatibility with your car';
    afterSheet(() => dispatch(showSignInModal(description)));
  };
  const showNewVerdict = async () => {
    const { data: cars = [] } = await dispatch(loadAnew(userApi.endpoints.getGarage, undefined));
    const [only, ...others] = judge(cars, partInfo, modifications);
    if (others.length > 0) {
      afterSheet(openCompatibilityGarageModal);
    } else if (only) {
      const message = `This part is ${only.isCompatible ? '' : 'not '}compatible with your car`;
      const type = only.isCompatible ? 'success' : 'error';
      dispatch(showTimeoutAlert({ type, message, buttons: true }));
    }
  };

  return (
    <View>
      {!isSignedIn || verdicts.length === 0 ? (
        <ButtonOutlined
          fullWidth
          title="Check Compatibility"
          icon="car-front"
          style={styles.button}
          onPress={handlerCheckCompatibility}
        />
      ) : modificationsIsFetching ? (
        <ActivityIndicator size="small" color={colors.PRIMARY} />
      ) : (
        <VerdictLine
          verdicts={verdicts}
          isLoading={garageCarsLoading}
          onPress={openCompatibilityGarageModal}
        />
      )}
      <ConfirmModal ref={sheet} title="Car compatibility" swipeDirection={false}>
        {verdicts.map(({ car, isCompatible }) => (
          <View key={car.customer_vehicle_id} style={styles.car}>
            <ImageView image={car.image} prefix={MEDIA_URL.base} style={styles.picture} />
            <Text style={[styles.carText, !isCompatible && styles.grey]}>
              {`${car.car_maker_name} ${car.model_line_name} ${car.modification_name}/${car.type_engine} - ${isCompatible ? 'compatible' : 'not compatible'}`}
            </Text>
          </View>
        ))}
        {verdicts.length < GARAGE_CARS_MAX && (
          <ButtonSolid
            fullWidth
            title="ADD NEW CAR"
            disabled={garageCarsLoading}
            loading={garageCarsLoading}
            onPress={openAddForm}
          />
        )}
      </ConfirmModal>
      <GarageCarModal ref={carSheet} successUpdate={() => void showNewVerdict()} />
    </View>
  );
}

interface VerdictLineProps {
  /** At least one. */
  verdicts: Verdict[];
  isLoading: boolean;
  onPress: () => void;
}

/** Says it for all cars at once: a part that fits one of them is worth a look. */
function VerdictLine({ verdicts, isLoading, onPress }: VerdictLineProps) {
  const [best] = verdicts;
  const hasMany = verdicts.length > 1;
  if (!best?.isCompatible) {
    return (
      <PressableView hitSlop={10} onPress={onPress}>
        <Text style={styles.refusal}>{`Not compatible with your car${hasMany ? 's' : ''}`}</Text>
      </PressableView>
    );
  }
  const { car_maker_name, model_line_name } = best.car;
  return (
    <PressableView hitSlop={10} style={styles.line} onPress={onPress}>
      {isLoading && <ActivityIndicator size="small" color={colors.PRIMARY} />}
      <Text style={styles.text}>
        {'Compatible with '}
        <Text style={styles.link}>{`${car_maker_name} ${model_line_name}`}</Text>
      </Text>
      {hasMany && <DownArrow />}
    </PressableView>
  );
}

const styles = StyleSheet.create({
  button: { height: 40 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  link: { textDecorationLine: 'underline' },
  refusal: { fontSize: 14, color: '#ff3313', textDecorationLine: 'underline' },
  car: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 15 },
  picture: { width: 55, height: 40 },
  carText: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  grey: { color: colors.MENU_ICON },
});
