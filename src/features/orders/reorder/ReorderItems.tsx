/*
 * Shows a link that opens a bottom sheet with the parts of an order. Whether the sheet is open is
 * the only state; the cross, the backdrop, the back button and leaving for another screen all go
 * through the same `close`.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_REORDER_ITEMS_OPEN } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import type { OrderItem } from '@/api/records/orders';
import type { PartSummary } from '@/api/records/parts';
import { afterSheet } from '@/ui/afterSheet';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { UnderlinedLink } from '../UnderlinedLink';
import { ReorderModal } from './ReorderModal';

interface Props {
  orderItems: OrderItem[];
  partsSimpleList: PartSummary[];
}

const TITLE = { startText: 'Reorder', endText: 'Items' };

/** The link to the sheet in which the customer can order the same parts again. */
export function ReorderItems({ orderItems, partsSimpleList }: Props) {
  const { height } = useWindowDimensions();
  // The insets are taken off the window height to give the sheet's content a fixed height: a
  // window of 800 with insets of 40 and 20 leaves 740.
  const { top, bottom } = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    // The event isn't awaited, so logging doesn't hold up the opening of the sheet.
    void FirebaseService.logEvent(EVENT_REORDER_ITEMS_OPEN);
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);
  return (
    <>
      <UnderlinedLink title="Reorder Items" icon="reload" onPress={open} />
      <BottomSheet
        isVisible={isOpen}
        accessibilityLabel="Reorder Items"
        onBackdropPress={close}
        onBackButtonPress={close}
        leaveMs={400}
      >
        <View style={{ height: height - top - bottom }}>
          <SheetHeader
            title={TITLE}
            cross={20}
            onClose={close}
            style={{ padding: SHEET_PADDING }}
          />
          <ReorderModal
            orderItems={orderItems}
            partsSimpleList={partsSimpleList}
            onLeave={(...step) => {
              // Closing comes first, then the step is handed to `afterSheet`. The arguments pass
              // through unchanged, so the optional `isWanted` reaches it as well.
              close();
              afterSheet(...step);
            }}
          />
        </View>
      </BottomSheet>
    </>
  );
}
