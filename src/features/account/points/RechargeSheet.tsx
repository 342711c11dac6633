/*
 * Runs the purchase of points in a sheet that the store controls. A request in the store opens the
 * sheet, after a sign-in if needed, and hiding the request closes it. PURCHASE orders the chosen
 * bundle, ends the request, and opens the payment only after this sheet has closed. The request
 * object also serves as the identity of one opening, which tells whether the customer still wants
 * the purchase when the order arrives.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideRechargeModal, selectRechargeModal, showSignInModal } from '@/store/searchPointsSlice';
import { selectHasAccessToken } from '@/store/selectors';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { HtmlText } from '@/ui/HtmlText';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useSheet } from '@/ui/useSheet';
import { useLazyGetPointsBalanceQuery, usePurchaseBundleMutation } from './billingApi';
import { payForBundle, showPaymentFailed } from './payForBundle';
import { RadioButtonView } from './RadioButtonView';

/**
 * Reads the request at the moment of the call. The `request` in the component is the one from its
 * render, and goes stale during an `await`.
 */
const getRequest = (): AppThunk<ReturnType<typeof selectRechargeModal>> => (_dispatch, getState) =>
  selectRechargeModal(getState());

/**
 * The sheet to buy points. `showRechargeModal` opens it, and takes the callbacks for the purchase and its
 * success.
 */
export function RechargeSheet() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const request = useAppSelector(selectRechargeModal);
  const { visible, description, onPurchase, onSuccess } = request;
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const [getBalance, { data: balance, isFetching, isError }] = useLazyGetPointsBalanceQuery();
  const [purchaseBundle, { isLoading }] = usePurchaseBundleMutation();
  const [chosenId, setChosenId] = useState<number>();
  const sheet = useSheet();

  const bundles = balance?.rechargeBundles ?? [];
  const isNothingOnSale = balance && bundles.length === 0;
  // Falls back to the first bundle until the customer chooses one, or if the chosen one is no
  // longer offered.
  const chosen = bundles.find(({ id }) => id === chosenId) ?? bundles[0];

  // The balance is requested at once, while the sheet may still have to wait. The result of
  // `afterSheet` is returned so that the effect below can use it as its cleanup.
  const open = useEffectEvent(() => {
    void getBalance();
    // Wait for the previous sheet to close. Open even if the screen changes, as it does after a sign-in.
    return afterSheet(
      () => sheet.open(),
      () => true,
    );
  });
  const close = useEffectEvent(sheet.close);
  // `visible` stays true during the sign-in. When `isSignedIn` changes, the effect runs again and
  // takes the first branch.
  useEffect(() => {
    if (visible && isSignedIn) return open();
    if (visible) {
      // The sheet opens after the sign-in.
      dispatch(showSignInModal('You should be signed in to recharge your points.'));
    } else {
      close();
    }
    return undefined;
  }, [visible, isSignedIn, dispatch]);

  // Hiding the request makes `visible` false, and the effect above then closes the sheet.
  // Forgetting the choice lets the next opening start from the first bundle.
  const end = () => {
    setChosenId(undefined);
    dispatch(hideRechargeModal());
  };
  const buy = async () => {
    if (!chosen || isFetching || isLoading) return;
    const { data: order } = await purchaseBundle(chosen.id);
    // Compares by reference, so a request that was hidden or replaced during the order no longer
    // matches. This has to come before `end`, which changes the request itself.
    const isStillWanted = dispatch(getRequest()) === request;
    if (isStillWanted) end();
    // Don't open the payment sheet if this sheet was closed meanwhile, such as by a notification.
    if (!order || !isStillWanted) {
      dispatch(showPaymentFailed());
      return;
    }
    // `onPurchase` runs once the order exists, before any payment. `onSuccess` runs only if the
    // payment went through.
    onPurchase();
    const pay = async () => {
      if (await dispatch(payForBundle(order, chosen))) onSuccess();
    };
    afterSheet(() => void pay());
  };
  // The sheet has to be gone before the link navigates, so the request ends first.
  const openLink = (url: string) => {
    end();
    afterSheet(() => void dispatch(navigateByUrl({ url })));
  };

  // While the order is being made, closing is blocked. With one bundle there is nothing to choose,
  // so only the description is shown. With none, `buttonTitle` is undefined and a message takes
  // the place of the choices.
  return (
    <ConfirmModal
      sheet={sheet}
      cancelButton
      cancelButtonText="CLOSE"
      buttonTitle={isNothingOnSale ? undefined : 'PURCHASE'}
      loading={isLoading}
      blockCloseAction={isLoading}
      onConfirm={() => void buy()}
      onClose={end}
      onForceClose={end}
    >
      {isFetching ? (
        <LoadingSpinner />
      ) : isError && !balance ? (
        <UnavailableNotice onRetry={() => void getBalance()} />
      ) : bundles.length === 1 ? (
        <Text style={styles.text}>{description}</Text>
      ) : (
        <View style={styles.choice}>
          {description && (
            <HtmlText
              html={description}
              contentWidth={width - 2 * SHEET_PADDING}
              style={TEXT}
              onLinkPress={openLink}
            />
          )}
          {bundles.map(({ id, name, price }) => (
            <RadioButtonView
              key={id}
              label={name}
              price={String(price * 100)}
              selected={id === chosen?.id}
              onPress={() => setChosenId(id)}
            />
          ))}
          {isNothingOnSale && <Text style={styles.text}>No points are on sale at the moment.</Text>}
        </View>
      )}
    </ConfirmModal>
  );
}

const TEXT = { fontSize: 14, lineHeight: 20, color: colors.PRIMARY };

const styles = StyleSheet.create({ text: TEXT, choice: { gap: 12 } });
