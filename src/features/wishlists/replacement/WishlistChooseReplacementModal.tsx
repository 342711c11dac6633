import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Wishlist } from '@/api/records/cart';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { Replacements } from './Replacements';

interface ReplacedPart {
  wishlistSingle: Wishlist;
  partId: number;
}

export interface WishlistChooseReplacementModalHandle {
  openModal: (replaced: ReplacedPart) => void;
}

interface Props {
  ref?: Ref<WishlistChooseReplacementModalHandle>;
  /** The list is the customer's own. She can only look at replacements for parts of others' lists. */
  canReplace?: boolean;
  /** A replacement has taken the part's place. */
  onComplete: () => void;
}

const TITLE = { startText: 'Find', endText: 'Replacement' };
/** What the sheet leaves free of the window. */
const GAP = 40;

/** Lets the customer choose what takes the place of a part that is out of stock. */
export function WishlistChooseReplacementModal({ ref, canReplace = true, onComplete }: Props) {
  const { height } = useWindowDimensions();
  const [isVisible, setIsVisible] = useState(false);
  const [replaced, setReplaced] = useState<ReplacedPart>();
  useImperativeHandle(ref, () => ({
    openModal(next) {
      setReplaced(next);
      setIsVisible(true);
    },
  }));
  const close = () => setIsVisible(false);

  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel={`${TITLE.startText} ${TITLE.endText}`}
      onBackdropPress={close}
      onBackButtonPress={close}
      leaveMs={400}
    >
      <View style={[styles.frame, { height: height - GAP }]}>
        <SheetHeader title={TITLE} cross={20} onClose={close} style={styles.header} />
        {replaced && (
          <Replacements
            {...replaced}
            canReplace={canReplace}
            onClose={close}
            onComplete={onComplete}
          />
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, paddingTop: SHEET_PADDING },
  header: { paddingHorizontal: SHEET_PADDING, paddingBottom: 15 },
});
