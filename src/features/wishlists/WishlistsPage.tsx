/*
 * Shows the customer's wishlists as cards, with sheets to add, edit and delete them. The lists are
 * read from the store, while the requests made here only report whether they failed. There are
 * three ways to fetch: `load` shows a spinner, `refresh` leaves the cards in place until it ends,
 * and a quiet refetch on return changes no local state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useOnFocus } from '@/ui/useOnFocus';
import { DeleteWishlistModal, type DeleteWishlistModalHandle } from './forms/DeleteWishlistModal';
import { WishlistFormModal, type WishlistFormModalHandle } from './forms/WishlistFormModal';
import { NoWishlists } from './lists/NoWishlists';
import { WishlistCards } from './lists/WishlistCards';

/**
 * With 99 lists the form still opens, while with 100 `add` shows a warning instead.
 */
const MOST_LISTS = 100;

const { getWishlists } = wishlistsApi.endpoints;

export function WishlistsPage() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { wishlist } = useAppSelector(selectWishlistState);
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  /** Counts the calls of `refresh`: each one remounts the cards. */
  const [refreshCount, setRefreshCount] = useState(0);
  const formSheet = useRef<WishlistFormModalHandle>(null);
  const deleteSheet = useRef<DeleteWishlistModalHandle>(null);

  // Doesn't touch `isLoading`, so the cards stay visible while the customer pulls to refresh. They
  // are remounted once the request has ended, even if it failed.
  const refresh = async () => {
    const { error } = await dispatch(refetchQuery(getWishlists, { partsLimit: 4 }));
    setHasFailed(Boolean(error));
    setRefreshCount((count) => count + 1);
  };
  const load = async () => {
    setIsLoading(true);
    await refresh();
    setIsLoading(false);
  };
  // The spinner is for the first visit, and for a return with nothing to show. On any other return
  // the cards stay mounted, as `refreshCount` doesn't change.
  useOnFocus((isBack) => {
    if (!isBack || wishlist.length === 0) void load();
    else void dispatch(refetchQuery(getWishlists, { partsLimit: 4, isQuiet: true }));
  });

  const add = () => {
    if (wishlist.length < MOST_LISTS) {
      formSheet.current?.openModal();
      return;
    }
    const message = `You can only create ${MOST_LISTS} wishlists`;
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };
  // Also used as the sheet's callback, so the lists are fetched again only after a deletion has
  // been completed.
  const completeDeletion = () => {
    dispatch(showTimeoutAlert({ type: 'success', message: 'Wishlist was removed.' }));
    void load();
  };

  const renderBody = () => {
    if (isLoading) return <LoadingSpinner style={styles.filling} />;
    // The order of these checks matters. Lists in the store are shown even if the latest request
    // failed, so a failure replaces the page only when there is nothing else to show.
    if (wishlist.length > 0) {
      return (
        <>
          <WishlistCards
            key={refreshCount}
            lists={wishlist}
            onRefresh={refresh}
            onEdit={(list) => formSheet.current?.openModal(list)}
            onDelete={(list) => deleteSheet.current?.openModal(list)}
          />
          <View style={[styles.bar, { paddingBottom: bottom + 10 }]}>
            <ButtonSolid fullWidth title="ADD NEW WISHLIST" onPress={add} style={styles.button} />
          </View>
        </>
      );
    }
    if (hasFailed) {
      return (
        <View style={styles.failure}>
          <UnavailableNotice onRetry={load} />
        </View>
      );
    }
    // Reached only when loading has ended without an error and the store holds no lists, so the
    // customer really has none.
    return <NoWishlists onAdd={add} />;
  };
  return (
    <View style={styles.filling}>
      <PageTitle startText="Wishlists" style={styles.title} />
      {renderBody()}
      <WishlistFormModal ref={formSheet} onComplete={load} />
      <DeleteWishlistModal ref={deleteSheet} onComplete={completeDeletion} />
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  title: { paddingTop: 20, paddingBottom: 5, paddingHorizontal: 15 },
  failure: { flex: 1, justifyContent: 'center', padding: 15 },
  bar: {
    paddingTop: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
  button: { height: 50 },
});
