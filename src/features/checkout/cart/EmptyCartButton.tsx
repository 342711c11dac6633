import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { removeCart } from '../removeCart';

/** Empties the cart after a confirmation. */
export function EmptyCartButton() {
  const dispatch = useAppDispatch();
  const sheet = useRef<ConfirmModalHandle>(null);
  const empty = () => {
    void dispatch(removeCart());
    sheet.current?.close();
  };
  return (
    <>
      <PressableView hitSlop={8} onPress={() => sheet.current?.open(empty)} style={styles.button}>
        <Icons name="trash" width={20} height={20} />
        <Text style={styles.label}>Empty Cart</Text>
      </PressableView>
      <ConfirmModal
        ref={sheet}
        cancelButton
        cancelButtonText="NO"
        buttonTitle="YES"
        swipeDirection={false}
      >
        <Text style={styles.question}>Are you sure you want to remove all parts from cart?</Text>
      </ConfirmModal>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { fontSize: 14, color: colors.PRIMARY },
  question: { fontSize: 16, lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
});
