/*
 * Runs the wishlist screen: it loads the list and its parts, filters them by the search text, and
 * hands the matches to the list and, with the ticked ones, to the cart. The search, mode and page
 * live here, while the parts, the ticks and the cart marks come from hooks. The sheets at the end
 * of the tree are opened through refs, and what they report leads to a reload, to dropping parts
 * locally or, for a saved list, to a switch to that list.
 */
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PartListItem } from '@/api/records/parts';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useHasJustChanged } from '@/ui/useHasJustChanged';
import { useOnFocus } from '@/ui/useOnFocus';
import { useWishlistCart } from '../cart/useWishlistCart';
import {
  SaveSharedWishlistModal,
  type SaveSharedWishlistModalHandle,
} from '../forms/SaveSharedWishlistModal';
import { WishlistFormModal, type WishlistFormModalHandle } from '../forms/WishlistFormModal';
import { PartSheets, type PartSheetsHandle } from '../moving/PartSheets';
import { useFindReplacement } from '../replacement/useFindReplacement';
import { WishlistChooseReplacementModal } from '../replacement/WishlistChooseReplacementModal';
import { NoParts } from './NoParts';
import { PartsTools } from './PartsTools';
import { useSelection } from './useSelection';
import { useWishlistSingle } from './useWishlistSingle';
import { getViewMode, PAGE_LIMITS, saveViewMode, type ViewMode } from './viewMode';
import { WishlistBar } from './WishlistBar';
import { WishlistHeading } from './WishlistHeading';
import { WishlistPartItem } from './WishlistPartItem';
import { WishlistPartItemTable } from './WishlistPartItemTable';
import { WishlistParts } from './WishlistParts';

/** "ADD ALL ITEMS TO CART" is offered for at most this many parts. */
const MOST_AT_ONCE = 20;

const idsOf = (parts: PartListItem[]) => parts.map(({ id }) => id);

/** A wishlist with its parts. They can be bought; the customer's own list can also be edited. */
export function WishlistView(props: ScreenProps<'WishlistSingle'>) {
  const listCount = useAppSelector(selectWishlistState).wishlist.length;
  const source = useWishlistSingle(props);
  const { wishlistSingle, isShared, parts } = source;
  const [mode, setMode] = useState(getViewMode);
  const [searchText, setSearchText] = useState('');
  // The page that was asked for; show `page` instead, which is kept in range. With 12 matches at
  // 10 to a page, a chosen page 3 becomes 2, and with no matches the page is 1.
  const [chosenPage, setPage] = useState(1);
  const { isSelected, select, reset } = useSelection();
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Follows the number of parts: after a removal, DELETE is disabled for a moment, so that a
  // second tap doesn't hit the card that moved up.
  const isMoving = useHasJustChanged(parts.length);
  const formSheet = useRef<WishlistFormModalHandle>(null);
  const saveSheet = useRef<SaveSharedWishlistModalHandle>(null);
  const partSheets = useRef<PartSheetsHandle>(null);

  // Deferred, so that filtering the parts doesn't slow down typing.
  const term = useDeferredValue(searchText).toLowerCase();
  const shown = term ? parts.filter(({ name }) => name.toLowerCase().includes(term)) : parts;
  // Ticks count only in the table, and only for parts that match the search. Neither a search nor
  // a change of view clears them here, so a hidden part counts as selected again once it is back.
  const selected = mode === 'table' ? shown.filter(isSelected) : [];
  // The last page may have lost its parts.
  const page = Math.min(chosenPage, Math.ceil(shown.length / PAGE_LIMITS[mode]) || 1);
  /** Counts the loads as they start: parts that are added to the cart during a load stay marked. */
  const [loads, setLoads] = useState(0);
  const cart = useWishlistCart({ loaded: loads, shown, selected });
  const { sheet: replacementSheet, selectedPartId, find } = useFindReplacement(wishlistSingle);

  // Refetches through `source.loadList` and, unlike `load`, leaves the page and the count of loads
  // alone.
  const loadList = () => void source.loadList();
  const load = (isQuiet?: boolean) => {
    setPage(1);
    setLoads((count) => count + 1);
    return source.load(isQuiet);
  };
  const refresh = async () => {
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  };
  // Coming back starts with an empty search and reads the saved mode again, as it may have been
  // changed on another wishlist's screen. The load is quiet only on a return with parts already
  // loaded.
  useOnFocus((isBack) => {
    setSearchText('');
    setMode(getViewMode());
    void load(isBack && source.loaded !== undefined);
  });

  const search = (text: string) => {
    setSearchText(text);
    setPage(1);
  };
  // Without the early return, a press on the current view would throw the customer back to page 1.
  // A real change has to start there, since each mode has its own page limit.
  const handlerChangeView = (next: ViewMode) => {
    if (next === mode) return;
    saveViewMode(next);
    setMode(next);
    setPage(1);
  };
  const updatePartsAfterDelete = (partIds: number[]) => {
    source.drop(partIds);
    select(partIds, false);
  };

  // The hooks all stand above this return, because they must run in the same order at every
  // render. From here on the list is known, but its parts may still be loading.
  if (!wishlistSingle) {
    if (source.isLoadingList) return <LoadingSpinner style={styles.filling} />;
    return (
      <View style={styles.failure}>
        <UnavailableNotice onRetry={() => load()} />
      </View>
    );
  }

  // Moving needs a second list, while a shared list can be copied to the customer's only one. With
  // one list, an own list gives 1 > 1, so no button, and a shared one gives 1 > 0. While
  // `isShared` is undefined nothing is offered.
  const isMoveCopyButton = isShared !== undefined && listCount > (isShared ? 0 : 1);
  const ownAction = isMoveCopyButton ? 'ACTIONS' : 'DELETE';
  const othersAction = isMoveCopyButton ? 'COPY' : undefined;
  const action = isShared === false ? ownAction : othersAction;
  // The last branch removes parts, and an undefined `action` would end up there too. `WishlistBar`
  // prevents that by showing the button only when `action` is set.
  const act = () => {
    const partIds = idsOf(selected);
    if (action === 'COPY') partSheets.current?.moveCopy({ type: 'copy', partIds });
    else if (action === 'ACTIONS') partSheets.current?.choose(partIds);
    else partSheets.current?.remove(partIds);
  };
  // Without a selection, the bar shows for 1 to 20 matches. With 21 it is hidden, until a search
  // narrows them down; a selection shows it at any size.
  const canAddAll = shown.length > 0 && shown.length <= MOST_AT_ONCE && !isRefreshing;
  // Below, an `isShared` that is still undefined counts as shared for `PartSheets` and rules out
  // replacing, so an unknown owner gets the narrower choice.
  return (
    <View style={styles.filling}>
      <WishlistParts
        parts={shown}
        mode={mode}
        page={page}
        onChangePage={setPage}
        areAllSelected={selected.length === shown.length}
        onChangeAllSelected={(areSelected) => select(idsOf(shown), areSelected)}
        isRefreshing={isRefreshing}
        onRefresh={() => void refresh()}
        header={
          <>
            <WishlistHeading
              wishlistSingle={wishlistSingle}
              isShared={isShared}
              isLoading={source.isLoadingList}
              onEdit={() => formSheet.current?.openModal(wishlistSingle)}
              onSave={() => saveSheet.current?.openModal(wishlistSingle)}
            />
            {parts.length > 0 && (
              <PartsTools
                searchText={searchText}
                onSearch={search}
                mode={mode}
                handlerChangeView={handlerChangeView}
              />
            )}
          </>
        }
        empty={
          <NoParts
            isLoading={source.isLoadingParts}
            hasFailed={!source.loaded}
            onRetry={() => load()}
            isSearch={parts.length > 0}
          />
        }
        renderPart={(part) =>
          mode === 'table' ? (
            <WishlistPartItemTable
              item={part}
              selected={isSelected(part)}
              onChangeSelected={(isTicked) => select([part.id], isTicked)}
              crossLinkListLoading={selectedPartId === part.id}
              openWishlistChooseReplacementModal={find}
            />
          ) : (
            <WishlistPartItem
              part={part}
              wishlistSingle={wishlistSingle}
              shared={isShared}
              isMoveCopyButton={isMoveCopyButton}
              addedToCart={cart.isAdded(part)}
              addToCart={cart.add}
              moveCopy={() => partSheets.current?.moveCopy({ partIds: [part.id] })}
              isMoving={isMoving}
              crossLinkListLoading={selectedPartId === part.id}
              openWishlistChooseReplacementModal={find}
              updatePartsAfterDelete={updatePartsAfterDelete}
              onMayHaveChanged={loadList}
            />
          )
        }
      />
      {(selected.length > 0 || canAddAll) && (
        <WishlistBar
          selectedCount={selected.length}
          onReset={reset}
          action={action}
          onAction={act}
          hasNothingToAdd={cart.hasNothingToAdd}
          isAdding={cart.isAdding}
          onAdd={cart.addAll}
        />
      )}
      <PartSheets
        ref={partSheets}
        wishlistSingle={wishlistSingle}
        isShared={isShared !== false}
        updatePartsAfterDelete={updatePartsAfterDelete}
        onMayHaveChanged={loadList}
      />
      <WishlistChooseReplacementModal
        ref={replacementSheet}
        canReplace={isShared === false}
        onChange={() => load()}
      />
      <WishlistFormModal ref={formSheet} onComplete={loadList} />
      <SaveSharedWishlistModal
        ref={saveSheet}
        onComplete={(id) => props.navigation.replace('WishlistSingle', { id })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center', padding: 15 },
});
