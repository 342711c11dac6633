import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { getAddressLine, getContact } from '@/features/addresses/addressTexts';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';

interface Props {
  items: CustomerAddress[];
  type: AddressType;
  chosen?: CustomerAddress;
  onChange: (address: CustomerAddress) => void;
}

/** The customer's addresses, one of which the order takes. */
export function AddressList({ items, type, chosen, onChange }: Props) {
  if (items.length === 0) return null;
  return (
    <View style={styles.list}>
      {items.map((address) => (
        <AddressCard
          key={address.id}
          address={address}
          isShipping={type === 'shipping'}
          isChosen={address.id === chosen?.id}
          onChoose={() => onChange(address)}
        />
      ))}
    </View>
  );
}

interface CardProps {
  address: CustomerAddress;
  isShipping: boolean;
  isChosen: boolean;
  onChoose: () => void;
}

function AddressCard({ address, isShipping, isChosen, onChoose }: CardProps) {
  const { title, gst, delivery_params: delivery } = address;
  const isBlocked = isShipping && delivery?.blocked === true;
  const isMarked = isChosen && !isBlocked;
  const choice = isShipping ? 'DELIVER TO THIS ADDRESS' : 'SELECT THIS ADDRESS';
  const subtitle = isShipping ? getContact(address) : gst;
  const line = getAddressLine(address);
  return (
    <ShadowContainer
      style={[styles.card, isMarked && styles.marked]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.first}>
        {isShipping && <PlaceMarker address={address} />}
        <Text style={[styles.text, title && styles.title]}>{title || subtitle || line}</Text>
      </View>
      {title && subtitle && <Text style={styles.text}>{subtitle}</Text>}
      {(title || subtitle) && <Text style={styles.text}>{line}</Text>}
      <HorizontalLine style={styles.separator} />
      {isShipping && <DeliveryProblem address={address} />}
      {isMarked && <Text style={styles.selected}>SELECTED ADDRESS</Text>}
      {!isMarked && !isBlocked && (
        <ButtonOutlined
          fullWidth
          title={choice}
          aria-label={`${choice}: ${line}`}
          onPress={onChoose}
        />
      )}
    </ShadowContainer>
  );
}

/** Opens the address on the map. Only companies and express delivery use its map location. */
function PlaceMarker({ address: { geoLocation, delivery_params } }: { address: CustomerAddress }) {
  const isCompany = useAppSelector(selectUserProfile)?.b2b;
  if (!geoLocation || !(isCompany || delivery_params?.expressAvailable)) return null;
  return (
    <PressableView
      aria-label="Show on map"
      hitSlop={10}
      onPress={() => push('LocationPicker', { viewCoordinates: geoLocation })}
    >
      <Icons name="map-marker" width={20} height={20} fill={colors.PRIMARY} />
    </PressableView>
  );
}

const SLOWER_DELIVERY = 'Slower delivery';

function DeliveryProblem({ address: { delivery_params } }: { address: CustomerAddress }) {
  const { blocked, blocked_msg, slow_delivery } = delivery_params ?? {};
  if (!blocked && !slow_delivery) return null;
  return (
    <View style={styles.problem}>
      <Text style={styles.problemText}>{blocked ? blocked_msg : SLOWER_DELIVERY}</Text>
      {slow_delivery && (
        <TooltipView
          width={26}
          height={26}
          color={PROBLEM_COLOR}
          title={SLOWER_DELIVERY}
          message={Messages.validation.pin.indianPost}
        />
      )}
    </View>
  );
}

const PROBLEM_COLOR = '#ff3313';

const styles = StyleSheet.create({
  list: { gap: 15, marginBottom: 15 },
  card: { borderWidth: 1, borderColor: '#fff' },
  marked: { borderColor: colors.PRIMARY, elevation: 0, shadowOpacity: 0 },
  content: { gap: 4 },
  first: { flexDirection: 'row', gap: 5 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  title: { fontFamily: fonts.bold },
  separator: { marginVertical: 8 },
  problem: { flexDirection: 'row', alignItems: 'center', gap: 5, marginBottom: 10 },
  problemText: { flexShrink: 1, fontSize: 14, color: PROBLEM_COLOR },
  selected: {
    paddingVertical: 10,
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
});
