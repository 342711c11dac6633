/*
 * Shows the points balance on a card, where a bundle can be bought without leaving the profile.
 * Loading fills both the balance and the form field that holds the chosen bundle. A purchase first
 * orders the bundle, then hands the order to `payForBundle`, and loads the balance again once the
 * payment succeeds. The form field keeps only an id and a label, so the bundle itself is looked up
 * in the last loaded balance.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { createSameScreenCheck, navigate } from '@/api/navigationService';
import type { RechargeBundle } from '@/api/records/points';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { PRESS_GUARD_MS } from '@/config/waits';
import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Select } from '@/ui/Select';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { ProfileHeading } from '../profile/ProfileHeading';
import { afterCreditDelay } from './afterCreditDelay';
import { useLazyGetPointsBalanceQuery, usePurchaseBundleMutation } from './billingApi';
import { payForBundle, showPaymentFailed } from './payForBundle';

interface Option {
  id: number;
  name: string;
}

/**
 * The id leads back to the bundle when PURCHASE is pressed. The name is only the text that is
 * shown.
 */
const toOption = ({ id, name, price }: RechargeBundle): Option => ({
  id,
  name: `${name} - ${formatMoney(price, { skipCoins: true, default: '0' })}`,
});

/** The customer's points, and the bundles on sale. */
export function ProfilePoints() {
  const dispatch = useAppDispatch();
  const hint = useRemoteConfig(() =>
    remoteConfig.getString(REMOTE_CONFIG_KEYS.TEXT_TARVEL_POINTS_HINT),
  );
  // `data` keeps the last balance while another request runs or after it fails, so a reload
  // doesn't blank the card.
  const [getBalance, { data: balance, isFetching, isError }] = useLazyGetPointsBalanceQuery();
  const [purchaseBundle] = usePurchaseBundleMutation();
  const [isBuying, setIsBuying] = useState(false);
  const { control, setValue } = useForm<{ option: Option | null }>({
    defaultValues: { option: null },
  });
  // Subscribes to the field, so the text of a single bundle appears as soon as `load` has set it.
  const option = useWatch({ control, name: 'option' });
  // The backend may send null or leave the bundles out. Both count as an empty list.
  const bundles = balance?.rechargeBundles ?? [];
  // Stays falsy until a balance has arrived, so the purchase controls are hidden only when the
  // list is known to be empty, not while it loads.
  const isNothingOnSale = balance && bundles.length === 0;

  // Each successful load chooses the first bundle again, or clears the choice if there is none.
  // After a failed load the earlier choice stays, as the earlier bundles do.
  const load = async () => {
    const { data } = await getBalance();
    const first = data?.rechargeBundles?.[0];
    if (data) setValue('option', first ? toOption(first) : null);
  };
  // As an effect event, `load` can be called from an effect with no dependencies, which therefore
  // runs on mount and not after each render.
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const buy = async () => {
    // Without a choice, or with one that is no longer on sale, nothing is found and the press does
    // nothing.
    const bundle = bundles.find(({ id }) => id === option?.id);
    if (!bundle) return;
    CleverTapService.recordEvent('subscribe', { source: 'my_profile' });
    // Must be created before the order is requested: it remembers the screen on which the customer
    // pressed the button.
    const isStillHere = createSameScreenCheck();
    setIsBuying(true);
    // A failed mutation resolves without `data` instead of throwing, so a missing order is handled
    // below and needs no `catch`.
    const { data: order } = await purchaseBundle(bundle.id);
    // Keep the button busy only until the payment sheet is open: the sheet may never report a result.
    setTimeout(() => setIsBuying(false), PRESS_GUARD_MS);
    // Don't open the payment sheet if the customer has left the screen.
    if (!order || !isStillHere()) dispatch(showPaymentFailed());
    else if (await dispatch(payForBundle(order, bundle))) afterCreditDelay(() => void load());
  };

  // The notice replaces the card only if there is no balance at all. If a reload fails, the old
  // balance stays in view. A single bundle is shown as plain text, since there is nothing to
  // select.
  return (
    <View style={styles.section}>
      <ProfileHeading title="tarvel Points" hint={hint} />
      {isError && !balance ? (
        <UnavailableNotice onRetry={() => void load()} />
      ) : (
        <ShadowContainer contentContainerStyle={styles.card}>
          <View style={styles.row}>
            <Icons name="coin" width={24} height={24} />
            <Text style={styles.balance}>{`${balance?.tarvelPointsBalance ?? 0} Points`}</Text>
          </View>
          {!isNothingOnSale && (
            <>
              {bundles.length > 1 ? (
                <Select
                  hideErrors
                  control={control}
                  name="option"
                  placeholder="Points to buy"
                  data={bundles.map(toOption)}
                  onValueChange={() => undefined}
                />
              ) : (
                <View style={styles.onlyOption}>
                  <Text style={styles.optionText}>{option?.name}</Text>
                </View>
              )}
              <ButtonSolid
                fullWidth
                title="PURCHASE"
                loading={isBuying}
                onPress={() => void buy()}
              />
            </>
          )}
          <View style={styles.link}>
            <TextLink title="Check usage history" onPress={() => navigate('BalanceHistoryPage')} />
          </View>
          {isFetching && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
        </ShadowContainer>
      )}
    </View>
  );
}

/**
 * `overflow` keeps the loading placeholder, which fills the card, within the card's edges.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  card: { gap: 12, padding: 15, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  balance: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  onlyOption: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
    backgroundColor: colors.DISABLED_BACKGROUND,
  },
  optionText: { color: colors.BLOCK_TEXT },
  link: { flexDirection: 'row', justifyContent: 'flex-end' },
});
