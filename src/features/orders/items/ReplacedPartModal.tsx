/*
 * Shows a dialog that a parent opens through a ref, passing the replacement part at that moment,
 * while the ordered part arrives as a prop. useSheet holds both the visibility and the
 * replacement. Pressing the backdrop, OK or either part number closes the dialog, and a part
 * number also leads to that part's product screen.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FadingModal } from '@/ui/FadingModal';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

interface Part {
  id: number;
  number: string;
}

export interface ReplacedPartModalHandle {
  /** `replacement` is the part that the seller sends instead of the ordered part. */
  openModal: (replacement: Part) => void;
}

interface Props {
  ref: Ref<ReplacedPartModalHandle>;
  ordered: Part;
}

/** Tells that the seller sends another part than was ordered, with links to both parts. */
export function ReplacedPartModal({ ref, ordered }: Props) {
  const { isVisible, content: replacement, open, close } = useSheet<Part>();
  // Exposes only openModal, so the parent can't close the dialog or read its content.
  useImperativeHandle(ref, () => ({ openModal: open }));

  // Both parts go through this one renderer. The replacement is rendered only once it is set,
  // because there is none before the first openModal.
  const renderLink = ({ id, number }: Part) => (
    <Text
      role="link"
      onPress={() => {
        // Closing comes first, and the navigation is handed to afterSheet instead of being run in
        // the same press.
        close();
        afterSheet(() => push('Product', { partId: id }));
      }}
      style={styles.link}
    >
      {number}
    </Text>
  );
  return (
    <FadingModal visible={isVisible} backdropOpacity={0.4} onRequestClose={close}>
      <Pressable aria-label="Close" onPress={close} style={StyleSheet.absoluteFill} />
      <View role="dialog" aria-label="Replaced part" style={styles.box}>
        <Text style={styles.text}>
          {renderLink(ordered)}
          {' replaced with '}
          {replacement && renderLink(replacement)}
        </Text>
        <ButtonSolid fullWidth title="OK" onPress={close} />
      </View>
    </FadingModal>
  );
}

const styles = StyleSheet.create({
  box: { gap: 20, marginHorizontal: 20, padding: 20, borderRadius: 10, backgroundColor: '#fff' },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.PRIMARY },
  link: { textDecorationLine: 'underline', color: colors.PRIMARY },
});
