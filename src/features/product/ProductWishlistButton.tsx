/*
 * Shows a heart and a text link that put a part on a wishlist, and marks the part if it is on one
 * already. A press leads to a sign-in prompt, to a list chooser or straight to an addition to the
 * default list, depending on the session and the number of lists. After an addition, the store is
 * updated at once and the wishlists are refetched in the background. The product state in the
 * store is shared by all part pages, so it is read and written together with the id of the part it
 * belongs to.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { mayHaveChanged } from '@/api/BaseQueryError';
import { navigate } from '@/api/navigationService';
import { productWishlistExist } from '@/api/product/productWishlistExist';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { useAddWishlistPartsMutation, wishlistsApi } from '@/api/wishlistsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { receiveProductWishlistExist, type WishlistIdentifier } from '@/store/productActions';
import { selectHasAccessToken } from '@/store/selectors';
import { selectWishlistState } from '@/store/wishlistSlice';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { DownArrow } from '@/ui/DownArrow';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { WishlistChooserModal, type WishlistChooserModalHandle } from './WishlistChooserModal';

/**
 * One constant array for "no lists". A new `[]` in the selector would be a different reference
 * each time, and the component would rerender after every action.
 */
const NO_LISTS: WishlistIdentifier[] = [];

/** Marks a part as on one more wishlist. The reducer ignores this if another part's page is open by now. */
const markAsWished =
  (partId: number, identifier: WishlistIdentifier): AppThunk =>
  (dispatch, getState) => {
    // Reads the lists at the time of the dispatch, not those of the render in which the button was
    // pressed, as they may have changed during the request. With ['default'] in the store, adding
    // 12 gives ['default', 12].
    const { wishlistsWithPart } = getState().product;
    dispatch(receiveProductWishlistExist([...wishlistsWithPart, identifier], partId));
  };

/** Puts a part on one of the customer's wishlists, and shows whether it is on any. */
export function ProductWishlistButton({ partId }: { partId: number }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const { wishlist } = useAppSelector(selectWishlistState);
  // The product state may still hold the wishlists of another page's part.
  const wishlistsWithPart = useAppSelector(({ product }) =>
    product.wishlistsPart === partId ? product.wishlistsWithPart : NO_LISTS,
  );
  // A check that runs for another page's part doesn't make this button busy.
  const isChecking = useAppSelector(
    ({ product }) => product.wishlistsPart === partId && product.wishlistsWithPartLoading,
  );
  const [addWishlistParts, { isLoading: isAdding }] = useAddWishlistPartsMutation();
  const chooser = useRef<WishlistChooserModalHandle>(null);
  const signInPrompt = useRef<ConfirmModalHandle>(null);

  // System lists are neither offered nor counted.
  const lists = wishlist.filter(({ isSystem }) => !isSystem);
  // With one list or none there is nothing to choose, so a press adds to 'default' without opening
  // the sheet.
  const canChoose = lists.length > 1;
  // The session is part of the condition, so wishlists that are left in the product state don't
  // mark the part for a guest.
  const isWished = isSignedIn && wishlistsWithPart.length > 0;
  const isBusy = isChecking || isAdding;

  // Adds the part and then brings the store in line with the server. Both the heart and the
  // chooser end up here: the heart passes 'default', the chooser the id of a list.
  const add = async (identifier: WishlistIdentifier) => {
    // The mutation's promise resolves with an `error` field instead of rejecting, so a failure is
    // handled here and no `catch` is needed.
    const { error } = await addWishlistParts({ identifier, partIds: [partId] });
    if (error) {
      dispatch(showError(error));
      // After some errors, such as a lost response, the part may have been added nevertheless, so
      // the server is asked. This is done only while the page is in front: the answer goes into
      // the shared product state, which may belong to another part by then.
      if (mayHaveChanged(error) && navigation.isFocused()) {
        // No second alert if this check fails too: the first error is on display already.
        void dispatch(productWishlistExist(partId, { showAlert: false }));
      }
      return;
    }
    // Marks the part before the refetch, so that the title changes without waiting for another
    // response.
    dispatch(markAsWished(partId, identifier));
    const { getWishlists } = wishlistsApi.endpoints;
    // Not awaited: the success message doesn't depend on the refreshed lists.
    void dispatch(refetchQuery(getWishlists, { partsLimit: 0, isQuiet: true }));
    const message = 'Part was successfully added to your wishlist';
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };
  // The text link's action. If the part is wished and there are several lists, the chooser opens
  // again, so that the part can be put on another one; with a single list there is nothing left to
  // do.
  const pressLink = () => {
    if (isBusy || (isWished && !canChoose)) return;
    if (!isSignedIn) signInPrompt.current?.open();
    else if (canChoose) chooser.current?.openModal();
    else void add('default');
  };
  // The heart adds to the default list without asking, even if there are several lists. For a
  // guest or a wished part it does the same as the link, which also checks `isBusy`.
  const pressHeart = () => {
    if (isWished || !isSignedIn) pressLink();
    else if (!isBusy) void add('default');
  };
  // The prompt is closed first and the navigation is left to `afterSheet`, so that the new screen
  // doesn't open while the sheet is still up.
  const signIn = () => {
    signInPrompt.current?.close();
    afterSheet(() => navigate('Authorization'));
  };

  const title = isWished ? 'ADDED TO WISHLIST' : 'ADD TO WISHLIST';
  return (
    <View style={styles.row}>
      <PressableView
        aria-label={isWished ? 'On your wishlist' : 'Add to the default wishlist'}
        aria-busy={isBusy}
        hitSlop={10}
        onPress={pressHeart}
      >
        {isBusy ? (
          <ActivityIndicator size="small" color={colors.PRIMARY} style={styles.spinner} />
        ) : (
          <Icons
            name={isWished ? 'wishlist-added' : 'wishlist'}
            width={24}
            height={24}
            fill={colors.PRIMARY}
          />
        )}
      </PressableView>
      <PressableView hitSlop={10} style={styles.link} onPress={pressLink}>
        <Text style={styles.title}>{title}</Text>
        {canChoose && <DownArrow />}
      </PressableView>
      <WishlistChooserModal
        ref={chooser}
        wishlist={lists}
        wishlistsWithPart={wishlistsWithPart}
        onSelectAction={(id) => void add(id)}
      />
      <ConfirmModal ref={signInPrompt} cancelButton buttonTitle="SIGN IN" onConfirm={signIn}>
        <Text style={styles.prompt}>You should be signed in to add this part to wishlist</Text>
      </ConfirmModal>
    </View>
  );
}

/**
 * The spinner has the size of the heart, 24 by 24, so the row doesn't shift when one replaces the
 * other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  spinner: { width: 24, height: 24 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { fontSize: 14, color: colors.PRIMARY },
  prompt: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
});
