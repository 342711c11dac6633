/*
 * Shows a seller's star rating, or a note for a new seller, and opens an alert with the figures
 * behind it when pressed. The figures are composed as an HTML string only at the press and travel
 * through the alert state in the store, so anything variable in them has to be fit for HTML.
 */
import { StyleSheet, View } from 'react-native';
import type { WarehouseRating as Rating } from '@/api/records/parts';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { escapeHtml } from '@/ui/escapeHtml';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  /**
   * Without a rating, the component renders nothing.
   */
  rating?: Rating;
  sellerName: string;
  /** Puts the rating under a label of its own. */
  showLabel?: boolean;
}

/**
 * One star alone isn't enough: { star: 1, success: 0, rejections: 0, late: 0 } is new, while the
 * same with `success: 10` is shown as "1".
 */
const isNew = ({ star, success, rejections, late }: Rating) =>
  star === 1 && !success && !rejections && !late;

/** The statistics of the seller's last 90 days, as HTML for the modal alert. */
function composeStatistics({ success, rejections, late }: Rating, sellerName: string): string {
  // Label, percentage and background; the alternating colours set the rows apart. `as const` keeps
  // each entry a typed tuple, so that `row` can take it apart.
  const rows = [
    ['Successful orders', success, '#f2f2f2'],
    ['Seller rejections', rejections, '#fff'],
    ['Late shipment', late, '#f2f2f2'],
  ] as const;
  // The label and the background are put in unescaped, because they are the constants above. Text
  // from elsewhere would need `escapeHtml`.
  const row = ([label, value, background]: (typeof rows)[number]) =>
    `<div style="flex-direction: row; padding: 8px; color: #000; background-color: ${background}">` +
    `<div style="flex: 1">${label}</div><div style="text-align: right"><b>${value}%</b></div></div>`;
  // The seller's name is free text: `&` or `<` in it would otherwise be read as markup.
  const heading = `${escapeHtml(sellerName)} - statistic for 90 days`;
  return `<div style="padding: 8px; color: #000"><b>${heading}</b></div>${rows.map(row).join('')}`;
}

/** A seller's rating. A press shows the statistics behind it. */
export function WarehouseRating({ rating, sellerName, showLabel = false }: Props) {
  const dispatch = useAppDispatch();
  if (!rating) return null;
  // Built once and used in both layouts below. The star icon goes with a number only, not with the
  // note for a new seller.
  const value = (
    <View style={styles.value}>
      <Text style={[styles.text, showLabel && styles.bold]}>
        {isNew(rating) ? 'New on tarvel' : rating.star}
      </Text>
      {!isNew(rating) && (
        <Icons name="empty-star" width={14} height={14} fill={colors.PRIMARY} aria-label="stars" />
      )}
    </View>
  );
  const showStatistics = () =>
    dispatch(showAlert({ alertHeader: '', alertMessage: composeStatistics(rating, sellerName) }));
  return (
    <PressableView hitSlop={10} style={showLabel && styles.cell} onPress={showStatistics}>
      {showLabel ? (
        <ParameterValueView fullWidth label="Offer rating" valueComponent={value} />
      ) : (
        value
      )}
    </PressableView>
  );
}

/**
 * `cell` applies only with a label and takes half of the row.
 */
const styles = StyleSheet.create({
  cell: { width: '50%' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 14, color: colors.PRIMARY },
  bold: { fontFamily: fonts.bold },
});
