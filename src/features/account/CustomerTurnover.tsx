/*
 * Shows what a business customer has ordered this month and what the next discount level still
 * takes. The turnover comes from the cart's state, the level from the profile and the thresholds
 * from `useTiers`, and the sentence is worked out from the three at each render. The question mark
 * opens a sheet with the same thresholds.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectCartState, selectUserProfile } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import {
  TierMinimalAmountModal,
  type TierMinimalAmountModalHandle,
} from './turnover/TierMinimalAmountModal';
import { useTiers } from './turnover/useTiers';

/**
 * At this level the text has no offer, whatever the configuration lists above it.
 */
const HIGHEST_TIER = 3;

const Bold = ({ children }: { children: ReactNode }) => <Text style={styles.bold}>{children}</Text>;

/**
 * A business customer's turnover this month, the discount level, and how much is missing for the next one.
 */
export function CustomerTurnover({ style }: { style?: StyleProp<ViewStyle> }) {
  const { turnover, isFetching } = useAppSelector(selectCartState);
  // Without a profile or a level the customer counts as level 0, so level 1 is the next.
  const tier = useAppSelector(selectUserProfile)?.BT ?? 0;
  const tiers = useTiers();
  const sheet = useRef<TierMinimalAmountModalHandle>(null);
  // Stays true once the first load has ended, so later fetches don't cover the text with the
  // placeholder again.
  const [isLoaded, setIsLoaded] = useState(!isFetching);
  // Setting state while rendering is allowed here because the condition turns false at once, which
  // prevents a loop.
  if (!isFetching && !isLoaded) setIsLoaded(true);

  // Found by number and not by position, so the levels may come in any order.
  const next = tiers.find((candidate) => candidate.tier === tier + 1);
  // With level 2, a threshold of 5,000,000 and a turnover of 4,000,000, 1,000,000 is missing,
  // shown as ₹10,000. At 0 or less the offer is left out.
  const missing = next ? next.amount - turnover : 0;
  const ordered = <Bold>{formatMoney(Math.max(0, turnover), { default: '0' })}</Bold>;
  return (
    <View style={[styles.box, style]}>
      {tier === HIGHEST_TIER ? (
        <Text style={styles.text}>
          You&apos;ve ordered for {ordered} during this month, you have a maximum discount level
          Tier <Bold>{tier}</Bold>
        </Text>
      ) : (
        <Text style={styles.text}>
          You&apos;ve ordered for {ordered} during this month, your current discount level Tier is{' '}
          <Bold>{tier}</Bold>
          {missing > 0 && (
            <>
              . Order for <Bold>{formatMoney(missing)}</Bold> and get your discount level upgraded
              to Tier <Bold>{tier + 1}</Bold>
            </>
          )}
        </Text>
      )}
      <Pressable
        role="button"
        aria-label="Discount levels"
        hitSlop={10}
        onPress={() => sheet.current?.openModal(tiers)}
      >
        <Icons name="question-circle" width={24} height={24} fill={colors.PRIMARY} />
      </Pressable>
      {!isLoaded && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
      <TierMinimalAmountModal ref={sheet} />
    </View>
  );
}

/**
 * `overflow` clips the placeholder, which fills the box, to the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: colors.BRAND_LABEL_BACKGROUND,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  bold: { fontFamily: fonts.bold },
});
