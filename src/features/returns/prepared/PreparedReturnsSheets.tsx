/*
 * Mounts all the sheets of the prepared returns in one place and offers a single handle to open
 * them. The parent calls the handle, which forwards to the ref of the matching sheet. Adding an
 * item takes two sheets: the first one picks it, and its `addItem` opens the request sheet. The
 * sheets that edit returns report back through `successUpdate`.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { AbleForReturnModal, type AbleForReturnModalHandle } from '../adding/AbleForReturnModal';
import {
  ChangePickupAddressModal,
  type ChangePickupAddressModalHandle,
} from '../pickup/ChangePickupAddressModal';
import { PackageNoteModal, type PackageNoteModalHandle } from '../pickup/PackageNoteModal';
import { ReturnRequestModal, type ReturnRequestModalHandle } from '../ReturnRequestModal';
import type { ReturnCandidate, ReturnsPackage, ReturnsPackageItem } from '../ReturnsPackage';
import { SelfShippingInfoModal, type SelfShippingInfoModalHandle } from './SelfShippingInfoModal';

export interface PreparedReturnsSheetsHandle {
  /** Opens the sheet to choose another item to return. */
  openAbleForReturnModal: (items: ReturnCandidate[]) => void;
  /**
   * Opens the same request sheet as a new item does, but with the form type for an update.
   */
  editItem: (item: ReturnsPackageItem) => void;
  openNoteModal: (prepared: ReturnsPackage) => void;
  openAddressModal: (prepared: ReturnsPackage) => void;
  /**
   * Opens the explanation only the first time; later calls do nothing, so callers needn't keep
   * track.
   */
  explainSelfShipping: () => void;
}

interface Props {
  ref: Ref<PreparedReturnsSheetsHandle>;
  /**
   * Needed only by the address sheet.
   */
  packages: ReturnsPackage[];
  /** Called after a change of the prepared returns. */
  successUpdate: () => void;
}

/** The sheets to add items to the prepared returns, and to edit them. */
export function PreparedReturnsSheets({ ref, packages, successUpdate }: Props) {
  const addSheet = useRef<AbleForReturnModalHandle>(null);
  // Shared by two paths: `create` after an item is picked, and `update-prepared-return` for an
  // existing one. The form type tells them apart.
  const requestSheet = useRef<ReturnRequestModalHandle>(null);
  const noteSheet = useRef<PackageNoteModalHandle>(null);
  const addressSheet = useRef<ChangePickupAddressModalHandle>(null);
  const shippingInfo = useRef<SelfShippingInfoModalHandle>(null);

  // Each function reads `current` when it is called, not when the handle is made, so it reaches
  // the sheet that is mounted then. If none is, the call does nothing.
  useImperativeHandle(ref, () => ({
    openAbleForReturnModal: (items) => addSheet.current?.openModal(items),
    // The sheet takes a list, so the single item is wrapped in one.
    editItem: (item) =>
      requestSheet.current?.openModal({ formType: 'update-prepared-return', items: [item] }),
    openNoteModal: (prepared) => noteSheet.current?.openModal(prepared),
    openAddressModal: (prepared) => addressSheet.current?.openModal(prepared),
    explainSelfShipping: () => shippingInfo.current?.openOnce(),
  }));
  return (
    <>
      <AbleForReturnModal
        ref={addSheet}
        addItem={(item) => requestSheet.current?.openModal({ formType: 'create', items: [item] })}
      />
      <ReturnRequestModal ref={requestSheet} isPreparedReturnsPage successUpdate={successUpdate} />
      <PackageNoteModal ref={noteSheet} successUpdate={successUpdate} />
      <ChangePickupAddressModal
        ref={addressSheet}
        packages={packages}
        successUpdate={successUpdate}
      />
      <SelfShippingInfoModal ref={shippingInfo} />
    </>
  );
}
