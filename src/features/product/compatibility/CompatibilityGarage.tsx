/*
 * Compares the cars in the customer's garage with the cars that a part fits, and shows the result
 * as one line and, on a press, as a list in a sheet. Guests are asked to sign in, and customers
 * without a car are led to the form that adds one. After a car is saved, the garage is refetched
 * and judged again to announce the result. All verdicts come from one sorted list whose first
 * entry is the best, and the rest of the code relies on that order.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getCompatibility } from '@/api/product/getCompatibility';
import type { PartInfo } from '@/api/records/parts';
import type { GarageCar, ModificationReply } from '@/api/records/vehicles';
import { refetchQuery } from '@/api/refetchQuery';
import { MEDIA_URL } from '@/config/constants';
import { userApi } from '@/features/account/userApi';
import { GarageCarModal, type GarageCarModalHandle } from '@/features/vehicles/GarageCarModal';
import { GarageRetry } from '@/features/vehicles/GarageRetry';
import { getCarVariant } from '@/features/vehicles/getCarVariant';
import { GARAGE_CARS_MAX } from '@/features/vehicles/vehiclesConstants';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { showSignInModal } from '@/store/searchPointsSlice';
import { selectHasAccessToken, selectUserGarage } from '@/store/selectors';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { DownArrow } from '@/ui/DownArrow';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';

interface Props {
  partInfo: PartInfo;
  /** The cars that the part fits, once they are known. */
  modifications?: ModificationReply[];
  /**
   * While true, a spinner stands in place of the verdict.
   */
  modificationsIsFetching: boolean;
}

interface Verdict {
  car: GarageCar;
  /** Undefined until the cars that the part fits are loaded. */
  isCompatible?: boolean;
}

/** Tells for each of the customer's cars whether the part fits. Sorts the fitting cars first. */
function judge(cars: GarageCar[], part: PartInfo, modifications?: ModificationReply[]): Verdict[] {
  // Stays undefined while `modifications` is unknown, which keeps "not known" apart from "fits
  // nothing": an empty array gives an empty set, and every car is then incompatible unless the
  // part is universal.
  const fitting = modifications && new Set(modifications.map(({ id }) => id));
  // `map` makes a new array, so the sort doesn't reorder the garage in the store. A universal part
  // fits every car, even before the modifications are loaded. Fitting cars come first, then the
  // maker's name decides: Tata (fits), Audi (doesn't fit) and Honda (fits) become Honda, Tata,
  // Audi. An unknown verdict sorts like a refusal.
  return cars
    .map((car) => ({
      car,
      isCompatible: part.family?.isUniversal || fitting?.has(car.modification_id),
    }))
    .sort(
      (a, b) =>
        Number(b.isCompatible ?? 0) - Number(a.isCompatible ?? 0) ||
        a.car.car_maker_name.localeCompare(b.car.car_maker_name),
    );
}

const describe = ({ car, isCompatible }: Verdict) => {
  const name = `${car.car_maker_name} ${car.model_line_name} ${getCarVariant(car)}`;
  // An unknown verdict leaves just the car's name, rather than claiming that the part doesn't fit.
  if (isCompatible === undefined) return name;
  return `${name} - ${isCompatible ? 'compatible' : 'not compatible'}`;
};

/** Shows whether the part fits the cars in the customer's garage, and lets the customer add a car. */
export function CompatibilityGarage({ partInfo, modifications, modificationsIsFetching }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const { garageCars, garageCarsLoading, garageCarsError } = useAppSelector(selectUserGarage);
  // Computed in each render, so the verdicts follow the garage and the modifications as soon as
  // either changes.
  const verdicts = judge(garageCars, partInfo, modifications);
  const sheet = useRef<ConfirmModalHandle>(null);
  const carSheet = useRef<GarageCarModalHandle>(null);

  const openCompatibilityGarageModal = () => sheet.current?.open();
  // Goes from the list to the form. The second sheet opens through `afterSheet`, so that the two
  // aren't up at the same time.
  const openAddForm = () => {
    sheet.current?.close();
    afterSheet(() => carSheet.current?.openModal());
  };
  // The button's action if there is no car to judge: the form for a customer, the sign-in prompt
  // for a guest.
  const handlerCheckCompatibility = () => {
    if (isSignedIn) {
      carSheet.current?.openModal(undefined, 'PartPage');
      return;
    }
    const description = 'You should be signed in to check compatibility with your car';
    afterSheet(() => dispatch(showSignInModal(description)));
  };
  // Runs when the car form reports success. It can't use `verdicts` from the render, since they
  // don't contain the new car yet, and judges the fresh responses instead.
  const showNewVerdict = async () => {
    // Another part's page may have opened while the car was saved: don't replace its cars in the store.
    if (!navigation.isFocused()) return;
    // Both are needed for a verdict and are loaded side by side. Modifications that are known
    // already are used as they are, because `Promise.all` also accepts plain values. If the garage
    // can't be fetched, `cars` becomes an empty list.
    const [{ data: cars = [] }, fitting] = await Promise.all([
      dispatch(refetchQuery(userApi.endpoints.getGarage, undefined)),
      modifications ?? dispatch(getCompatibility(partInfo.id)),
    ]);
    const [best, ...others] = judge(cars, partInfo, fitting);
    // `best` is undefined without cars, and its verdict is undefined if the modifications couldn't
    // be loaded; in both cases there is nothing to announce. The focus is checked again because
    // the customer may have left during the requests.
    if (best?.isCompatible === undefined || !navigation.isFocused()) return;
    // With several cars, the sheet shows the verdict for each of them. A single car needs only a
    // short message.
    if (others.length > 0) {
      afterSheet(openCompatibilityGarageModal);
    } else {
      // Gives "This part is compatible with your car" or "This part is not compatible with your
      // car".
      const message = `This part is ${best.isCompatible ? '' : 'not '}compatible with your car`;
      dispatch(showTimeoutAlert({ type: best.isCompatible ? 'success' : 'error', message }));
    }
  };

  // The order of the branches matters. The retry appears only if the garage failed to load and no
  // cars are at hand; cars that are known stay visible despite an error. The spinner comes after
  // the check for an empty garage, since there is nothing to wait for without a car. In the sheet,
  // the button for a new car disappears once the garage holds `GARAGE_CARS_MAX` cars.
  return (
    <View>
      {isSignedIn && garageCarsError && verdicts.length === 0 ? (
        <GarageRetry />
      ) : !isSignedIn || verdicts.length === 0 ? (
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
          onRetry={() => void dispatch(getCompatibility(partInfo.id))}
        />
      )}
      <ConfirmModal ref={sheet} title="Car compatibility" swipeDirection={false}>
        {verdicts.map((verdict) => (
          <View key={verdict.car.customer_vehicle_id} style={styles.car}>
            <ImageView image={verdict.car.image} prefix={MEDIA_URL.base} style={styles.picture} />
            <Text style={[styles.carText, !verdict.isCompatible && styles.grey]}>
              {describe(verdict)}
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
  /**
   * The garage is being loaded. It adds a spinner to the positive line only.
   */
  isLoading: boolean;
  /**
   * Opens the list with the verdict for each car.
   */
  onPress: () => void;
  /** Refetches the cars that the part fits. */
  onRetry: () => void;
}

/** One verdict for all cars: "Compatible with …" if the part fits at least one of them. */
function VerdictLine({ verdicts, isLoading, onPress, onRetry }: VerdictLineProps) {
  // The list is sorted with the fitting cars first, so the first one answers for all: if it
  // doesn't fit, none does.
  const [best] = verdicts;
  const hasMany = verdicts.length > 1;
  // An unknown first verdict means that all are unknown, as they share the same modifications. The
  // parent shows a spinner during loading, so by now the request has ended without a result, and
  // the customer can repeat it.
  if (best?.isCompatible === undefined) {
    return (
      <TextLink
        title="Could not check compatibility. Try again"
        onPress={onRetry}
        style={styles.failure}
      />
    );
  }
  // The plural depends on the number of cars: "Not compatible with your car" for one, "Not
  // compatible with your cars" for more.
  if (!best.isCompatible) {
    return (
      <PressableView hitSlop={10} onPress={onPress}>
        <Text style={styles.refusal}>{`Not compatible with your car${hasMany ? 's' : ''}`}</Text>
      </PressableView>
    );
  }
  // Only the first fitting car is named; the arrow hints at the others in the sheet.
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

/**
 * `flexShrink` and `flex` let long car names wrap beside the spinner, arrow or picture instead of
 * pushing them out of the row.
 */
const styles = StyleSheet.create({
  button: { height: 40 },
  failure: { alignSelf: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  link: { textDecorationLine: 'underline' },
  refusal: { fontSize: 14, color: '#ff3313', textDecorationLine: 'underline' },
  car: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 15 },
  picture: { width: 55, height: 40 },
  carText: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  grey: { color: colors.MENU_ICON },
});
