/*
 * Renders a returned part with its picture, outcome, status and facts, and unfolds further details
 * on demand. The only state kept here is which return item is unfolded. Editing, cancelling and
 * calling up alternative numbers are left to the callbacks of the list, so the card itself changes
 * no data. Which buttons appear follows from the type, status and reason of the return.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { SalesReturn } from '@/api/records/returns';
import { MEDIA_URL } from '@/config/constants';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { Pressable } from '@/ui/Pressable';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { RETURN_PHOTO_REASONS_CODE } from '../returnConstants';
import { ReturnDetails } from './ReturnDetails';
import { ReturnFacts } from './ReturnFacts';
import { ReturnOutcome } from './ReturnOutcome';

interface Props {
  returnItem: SalesReturn;
  /** The path of the part's picture. */
  picture?: string;
  /** The list is being refetched before one of its returns is edited. */
  isEditLoading: boolean;
  onEdit: () => void;
  onCancel: () => void;
  onPressNumber: (altNumbers: string[]) => void;
  /**
   * Handed on to the details, so it can only be used while the card is expanded.
   */
  onChangeReference?: () => void;
}

/**
 * Accepted returns can still be cancelled but no longer edited, so such a card shows CANCEL alone.
 */
const CANCELLABLE = ['New', 'Pending', 'Accepted'];
/**
 * Keep each status here in CANCELLABLE too: the EDIT button sits inside the row that canCancel
 * opens, and would never appear for a status that is missing there.
 */
const EDITABLE = ['New', 'Pending'];

/** The card of one returned part. A return may contain several parts. */
export function ReturnItem({
  returnItem,
  picture,
  isEditLoading,
  onEdit,
  onCancel,
  onPressNumber,
  onChangeReference,
}: Props) {
  const { returnItemId, partId, partName, qty, returnStatus, type, reasonCode } = returnItem;
  const pictureWidth = 0.3 * useWindowDimensions().width;
  // FlashList reuses a card for another return. Store the id, so that the card is collapsed again then.
  const [expandedId, setExpandedId] = useState<number>();
  // Tapping the card of item 5 stores 5. If the card is then reused for item 8, 5 differs from 8
  // and the details stay hidden; bound to item 5 again, it is expanded again.
  const isExpanded = expandedId === returnItemId;
  const isRma = type === 'RMA';
  // Other types than RMA get neither button, whatever their status is.
  const canCancel = isRma && CANCELLABLE.includes(returnStatus);
  // Editing also needs a reason from the photo list. A New RMA with another reason can be
  // cancelled but not edited. While the list is refetched for an edit, EDIT shows its loading
  // state and CANCEL is disabled, so that the two can't overlap.
  const canEdit =
    isRma && EDITABLE.includes(returnStatus) && RETURN_PHOTO_REASONS_CODE.includes(reasonCode);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <PressableView
        aria-label={`Open ${partName}`}
        onPress={() => push('Product', { partId })}
        style={styles.part}
      >
        <ImageView
          image={picture}
          prefix={MEDIA_URL.galleryPart}
          style={{ width: pictureWidth, height: PICTURE_HEIGHT }}
        />
        <FadeText style={styles.name}>{partName}</FadeText>
      </PressableView>
      <ReturnOutcome returnItem={returnItem} />
      <View style={styles.row}>
        <Text style={styles.quantity}>{`Qty: ${qty}`}</Text>
        <Text style={styles.status}>{returnStatus}</Text>
      </View>
      <View>
        <ReturnFacts returnItem={returnItem} />
        {isExpanded && (
          <ReturnDetails
            returnItem={returnItem}
            onPressNumber={onPressNumber}
            onChangeReference={onChangeReference}
          />
        )}
      </View>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        hitSlop={10}
        onPress={() => setExpandedId(isExpanded ? undefined : returnItemId)}
      >
        <Text style={styles.toggle}>{isExpanded ? 'Hide' : 'View more'}</Text>
      </Pressable>
      {canCancel && (
        <View style={styles.row}>
          {canEdit && (
            <ButtonSolid
              fullWidth
              title="EDIT"
              loading={isEditLoading}
              onPress={onEdit}
              style={styles.button}
            />
          )}
          <ButtonSolid
            fullWidth
            title="CANCEL"
            disabled={isEditLoading}
            onPress={onCancel}
            style={styles.button}
          />
        </View>
      )}
    </ShadowContainer>
  );
}

/**
 * Declared below the component, which is fine because it is read only when a card renders, after
 * the module has been evaluated.
 */
const PICTURE_HEIGHT = 81.6;

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  part: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  name: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  quantity: { fontSize: 14, color: colors.PRIMARY },
  status: { fontSize: 14, fontFamily: fonts.bold, color: '#59d8fd' },
  toggle: { fontSize: 14, textTransform: 'uppercase', textAlign: 'center', color: '#59d8fd' },
  button: { flex: 1 },
});
