/*
 * Draws one saved address as a card and sends the request that makes it the default. Editing and
 * deleting are left to the parent through callbacks, while the update runs here. The area below
 * the line shows one of three things: the problem if there is one, else the DEFAULT mark, else the
 * button MAKE DEFAULT. The parent can put its own content above the address through `children`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { useUpdateAddressMutation } from '@/features/account/userApi';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { getAddressLine } from '../addressTexts';

interface Props {
  address: CustomerAddress;
  /** Why the address can't be used, if so. */
  problem?: string;
  onEdit: () => void;
  onDelete: () => void;
  /** What stands above the address itself. */
  children?: ReactNode;
}

/** A saved address, with buttons to edit it, delete it and make it the default. */
export function AddressCard({ address, problem, onEdit, onDelete, children }: Props) {
  // `is_default` decides three things: the coloured border, whether the trash button is there, and
  // what stands below the line. A default address gets no trash button, even if it has a problem.
  const { id, type, is_default: isDefault } = address;
  // Each card has its own mutation hook, so `isLoading` puts only the pressed card's button into
  // its loading state.
  const [updateAddress, { isLoading }] = useUpdateAddressMutation();
  // The line is also part of the buttons' labels: a list repeats the same icons on its cards, and
  // a screen reader needs the address to tell them apart.
  const line = getAddressLine(address);
  return (
    <ShadowContainer style={[styles.card, isDefault && styles.defaultCard]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          {children}
          <Text style={styles.line}>{line}</Text>
        </View>
        <View style={styles.icons}>
          <IconButton icon="edit" label={`Edit ${line}`} onPress={onEdit} />
          {!isDefault && <IconButton icon="trash" label={`Delete ${line}`} onPress={onDelete} />}
        </View>
      </View>
      <HorizontalLine style={styles.separator} />
      {problem && <AlertMessage type="error" message={problem} isAnnounced={false} />}
      {!problem && isDefault && <Text style={styles.default}>DEFAULT</Text>}
      {!problem && !isDefault && (
        <ButtonOutlined
          title="MAKE DEFAULT"
          aria-label={`Make ${line} the default address`}
          loading={isLoading}
          onPress={() => void updateAddress({ id, type, is_default: true })}
        />
      )}
    </ShadowContainer>
  );
}

interface IconButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

/**
 * The hit slop widens the touch area of the 24-point icon by 10 on each side, to 44 points.
 */
const IconButton = ({ icon, label, onPress }: IconButtonProps) => (
  <PressableView aria-label={label} hitSlop={10} onPress={onPress}>
    <Icons name={icon} width={24} height={24} fill={colors.PRIMARY} />
  </PressableView>
);

/**
 * `card` already has a border of width 1, and `defaultCard` changes only its colour, so a card
 * keeps its size when it becomes the default.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 15, borderWidth: 1, borderColor: '#fff' },
  defaultCard: { borderColor: colors.PRIMARY },
  row: { flexDirection: 'row', gap: 15 },
  texts: { flex: 1, gap: 6 },
  line: { fontSize: 13, lineHeight: 19, color: colors.PRIMARY },
  icons: { gap: 15 },
  separator: { marginVertical: 10 },
  default: {
    paddingVertical: 10,
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
});
