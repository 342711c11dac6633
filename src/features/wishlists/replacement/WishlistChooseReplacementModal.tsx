import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Wishlist } from '@/api/records/cart';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { useSheet } from '@/ui/useSheet';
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
  /** The list is the customer's own. For a shared list, replacements can only be looked at. */
  canReplace?: boolean;
  /** Called with the id of a list that has changed, or may have. */
  onChange: (listId: number) => void;
}

const TITLE = { startText: 'Find', endText: 'Replacement' };
/** The height that stays free above the sheet. */
const GAP = 40;

/** Lets the customer choose what takes the place of a part that is out of stock. */
export function WishlistChooseReplacementModal({ ref, canReplace = true, onChange }: Props) {
  const { height } = useWindowDimensions();
  const { isVisible, content: replaced, open, close } = useSheet<ReplacedPart>();
  useImperativeHandle(ref, () => ({ openModal: open }));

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
          <Replacements {...replaced} canReplace={canReplace} onClose={close} onChange={onChange} />
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, paddingTop: SHEET_PADDING },
  header: { paddingHorizontal: SHEET_PADDING, paddingBottom: 15 },
});
