import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WishlistPart } from '@/api/wishlistsApi';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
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
import { PartsTools } from './PartsTools';
import { useWishlistSingle } from './useWishlistSingle';
import { getViewMode, PAGE_LIMITS, saveViewMode, type ViewMode } from './viewMode';
import { WishlistBar } from './WishlistBar';
import { WishlistHeading } from './WishlistHeading';
import { WishlistPartItem } from './WishlistPartItem';
import { WishlistPartItemTable } from './WishlistPartItemTable';
import { WishlistParts } from './WishlistParts';

/** The most parts that are bought at once without being ticked. */
const MOST_AT_ONCE = 20;
const NONE: ReadonlySet<number> = new Set();

const idsOf = (parts: WishlistPart[]) => parts.map(({ id }) => id);

/** A list with its parts, which a customer can buy, and look after if the list is hers. */
export function WishlistView(props: ScreenProps<'WishlistSingle'>) {
  const listCount = useAppSelector(selectWishlistState).wishlist.length;
  const source = useWishlistSingle(props);
  const { wishlistSingle, isShared, parts } = source;
  const [mode, setMode] = useState(getViewMode);
  const [searchText, setSearchText] = useState('');
  const [chosenPage, setPage] = useState(1);
  const [selectedIds, setSelectedIds] = useState(NONE);
  const formSheet = useRef<WishlistFormModalHandle>(null);
  const saveSheet = useRef<SaveSharedWishlistModalHandle>(null);
  const partSheets = useRef<PartSheetsHandle>(null);

  const term = searchText.toLowerCase();
  const shown = parts.filter(({ name }) => name.toLowerCase().includes(term));
  const selected = mode === 'table' ? shown.filter(({ id }) => selectedIds.has(id)) : [];
  // The last page may have lost its parts.
  const page = Math.min(chosenPage, Math.ceil(shown.length / PAGE_LIMITS[mode]) || 1);
  const cart = useWishlistCart({ loaded: source.loaded, shown, selected });
  const { sheet: replacementSheet, selectedPartId, find } = useFindReplacement(wishlistSingle);

  const load = () => {
    setPage(1);
    return source.load();
  };
  useOnFocus(() => {
    source.forget();
    setSearchText('');
    setMode(getViewMode());
    void load();
  });

  const search = (text: string) => {
    setSearchText(text);
    setPage(1);
  };
  const handlerChangeView = (next: ViewMode) => {
    saveViewMode(next);
    setMode(next);
    setPage(1);
  };
  const select = (ids: number[], areSelected: boolean) =>
    setSelectedIds((before) => {
      const others = [...before].filter((id) => !ids.includes(id));
      return new Set(areSelected ? [...others, ...ids] : others);
    });
  const updatePartsAfterDelete = (partIds: number[]) => {
    source.drop(partIds);
    select(partIds, false);
  };

  if (!wishlistSingle) {
    if (source.isLoadingList) return <LoadingSpinner style={styles.filling} />;
    return (
      <View style={styles.failure}>
        <UnavailableNotice onRetry={load} />
      </View>
    );
  }

  const isMoveCopyButton = isShared !== undefined && listCount > (isShared ? 0 : 1);
  const ownAction = isMoveCopyButton ? 'ACTIONS' : 'DELETE';
  const othersAction = isMoveCopyButton ? 'COPY' : undefined;
  const action = isShared === false ? ownAction : othersAction;
  const act = () => {
    const partIds = idsOf(selected);
    if (action === 'COPY') partSheets.current?.moveCopy({ type: 'copy', partIds });
    else if (action === 'ACTIONS') partSheets.current?.choose(partIds);
    else partSheets.current?.remove(partIds);
  };
  const getEmpty = () => {
    if (source.isLoadingParts) return <LoadingSpinner style={styles.loading} />;
    if (!source.loaded) return <UnavailableNotice onRetry={load} />;
    return (
      <Text style={styles.empty}>
        {parts.length > 0 ? 'No items found' : 'You don’t have products in this wishlist'}
      </Text>
    );
  };
  return (
    <View style={styles.filling}>
      <WishlistParts
        parts={shown}
        mode={mode}
        page={page}
        onChangePage={setPage}
        areAllSelected={selected.length === shown.length}
        onChangeAllSelected={(areSelected) => select(idsOf(shown), areSelected)}
        onRefresh={load}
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
        empty={getEmpty()}
        renderPart={(part) =>
          mode === 'table' ? (
            <WishlistPartItemTable
              item={part}
              selected={selectedIds.has(part.id)}
              onChangeSelected={(isSelected) => select([part.id], isSelected)}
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
              crossLinkListLoading={selectedPartId === part.id}
              openWishlistChooseReplacementModal={find}
              updatePartsAfterDelete={updatePartsAfterDelete}
            />
          )
        }
      />
      {(selected.length > 0 || (shown.length > 0 && shown.length <= MOST_AT_ONCE)) && (
        <WishlistBar
          selectedCount={selected.length}
          onReset={() => setSelectedIds(NONE)}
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
      />
      <WishlistChooseReplacementModal
        ref={replacementSheet}
        canReplace={isShared === false}
        onComplete={load}
      />
      <WishlistFormModal ref={formSheet} onComplete={source.loadList} />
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
  loading: { paddingVertical: 60 },
  empty: { paddingVertical: 40, fontSize: 15, color: colors.PRIMARY, textAlign: 'center' },
});
