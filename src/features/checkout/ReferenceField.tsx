import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { CustomModal } from '@/ui/CustomModal';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';
import { ReferenceForm, type Reference } from './reference/ReferenceForm';

interface Props {
  /** The id of the cart line or of the order item. */
  id: number;
  reference?: string;
  /** Shows the reference, or a prompt for one. */
  isLabel?: boolean;
  isEditIcon?: boolean;
  /** An item of a placed order: the sheet saves the reference. For a cart line, `onComplete` has to. */
  isOrder?: boolean;
  /** Called with the new reference, whose value is empty if it was removed. */
  onComplete?: (changed: Reference) => void;
}

/** The customer's own text for a cart line or an order item. A press opens a sheet to edit it. */
export function ReferenceField({
  id,
  reference = '',
  isLabel = false,
  isEditIcon = false,
  isOrder = false,
  onComplete,
}: Props) {
  const { isVisible, open, close } = useSheet();
  const color = reference ? colors.MAIN_ACTION : colors.MENU_ICON;
  return (
    <>
      <PressableView
        aria-label={reference ? `Edit reference: ${reference}` : 'Set reference'}
        hitSlop={8}
        onPress={() => open()}
        style={styles.row}
      >
        {isLabel && (
          <Text numberOfLines={1} style={[styles.label, { color }]}>
            {reference || 'Set reference'}
          </Text>
        )}
        {isEditIcon && <Icons name="edit" fill={isLabel ? color : colors.PRIMARY} />}
      </PressableView>
      <CustomModal
        isVisible={isVisible}
        title={{ startText: 'Set', endText: 'Reference' }}
        onBackdropPress={close}
        onBackButtonPress={close}
      >
        <ReferenceForm
          id={id}
          reference={reference}
          isOrder={isOrder}
          onSaved={(changed) => {
            onComplete?.(changed);
            close();
          }}
        />
      </CustomModal>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { flexShrink: 1, fontSize: 14 },
});
