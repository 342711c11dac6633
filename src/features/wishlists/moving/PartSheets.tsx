import { useImperativeHandle, useRef, type Ref } from 'react';
import type { Wishlist } from '@/api/records/cart';
import { MoveCopyWishlistModal, type MoveCopyWishlistModalHandle } from './MoveCopyWishlistModal';
import {
  RemoveWishlistPartsModal,
  type RemoveWishlistPartsModalHandle,
} from './RemoveWishlistPartsModal';
import { WishlistActionsModal, type WishlistActionsModalHandle } from './WishlistActionsModal';

export interface PartSheetsHandle {
  /** Asks whether to move, copy or delete the parts, and opens the sheet for that. */
  choose: (partIds: number[]) => void;
  moveCopy: MoveCopyWishlistModalHandle['openModal'];
  remove: RemoveWishlistPartsModalHandle['openModal'];
}

interface Props {
  ref?: Ref<PartSheetsHandle>;
  wishlistSingle: Wishlist;
  /** The list is somebody else's. */
  isShared: boolean;
  /** Called with the ids of the parts that have left the list. */
  updatePartsAfterDelete: (partIds: number[]) => void;
  /** Called after a failed request that may have changed the list all the same: refetch the list. */
  onMayHaveChanged: () => void;
}

/** The sheets in which parts of a list are moved, copied and removed. */
export function PartSheets({ ref, ...list }: Props) {
  const actions = useRef<WishlistActionsModalHandle>(null);
  const moveCopy = useRef<MoveCopyWishlistModalHandle>(null);
  const remove = useRef<RemoveWishlistPartsModalHandle>(null);
  useImperativeHandle(ref, () => ({
    choose: (partIds) => actions.current?.openModal(partIds),
    moveCopy: (choice) => moveCopy.current?.openModal(choice),
    remove: (partIds) => remove.current?.openModal(partIds),
  }));
  return (
    <>
      <WishlistActionsModal
        ref={actions}
        onSelectAction={(action, partIds) => {
          if (action === 'delete') remove.current?.openModal(partIds);
          else moveCopy.current?.openModal({ type: action, partIds });
        }}
      />
      <MoveCopyWishlistModal ref={moveCopy} {...list} />
      <RemoveWishlistPartsModal ref={remove} {...list} />
    </>
  );
}
