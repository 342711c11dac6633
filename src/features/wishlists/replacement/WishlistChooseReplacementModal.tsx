import { useImperativeHandle, useRef, useState, type Ref } from 'react';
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
  /** Told the id of a list that may hold other parts now. */
  onChange: (listId: number) => void;
}

const TITLE = { startText: 'Find', endText: 'Replacement' };
/** What the sheet leaves free of the window. */
const GAP = 40;

/** Lets the customer choose what takes the place of a part that is out of stock. */
export function WishlistChooseReplacementModal({ ref, canReplace = true, onChange }: Props) {
  const { height } = useWindowDimensions();
  const [isVisible, setIsVisible] = useState(false);
  const [replaced, setReplaced] = useState<ReplacedPart>();
  /** The newest opening: a replacement that comes late doesn't close the sheet for the next part. */
  const opening = useRef<ReplacedPart>(undefined);
  useImperativeHandle(ref, () => ({
    openModal(next) {
      opening.current = next;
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
            key={replaced.partId}
            {...replaced}
            canReplace={canReplace}
            onClose={() => {
              if (opening.current === replaced) close();
            }}
            onChange={onChange}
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
