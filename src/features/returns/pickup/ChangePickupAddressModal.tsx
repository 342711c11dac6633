/*
 * Shows a sheet with the possible pickup addresses and stores the chosen one in a prepared
 * package. The parent opens it through the ref, which clears the choice and requests the states
 * and the saved addresses. Both answers and the addresses of the prepared packages are merged into
 * one list, and a press on a card keeps its index. Saving writes the address to the package,
 * closes the sheet and then tells the parent.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useLazyGetStateListQuery } from '@/api/coreApi';
import { navigate } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { EmptyList } from '@/ui/EmptyList';
import { ScrollView } from '@/ui/ScrollView';
import { useSheet } from '@/ui/useSheet';
import { tryToStore } from '../prepared/tryToStore';
import { changePreparedReturn } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';
import { getPickupAddresses } from './getPickupAddresses';
import { PickupAddress } from './PickupAddress';

export interface ChangePickupAddressModalHandle {
  openModal: (prepared: ReturnsPackage) => void;
}

interface Props {
  ref: Ref<ChangePickupAddressModalHandle>;
  /** All prepared packages: the addresses that their items were delivered to are offered, too. */
  packages: ReturnsPackage[];
  /**
   * Called only after the address was stored and the sheet was closed.
   */
  successUpdate: () => void;
}

/** Lets the customer choose the pickup address of a package. */
export function ChangePickupAddressModal({ ref, packages, successUpdate }: Props) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<ReturnsPackage>();
  const prepared = sheet.content;
  const [chosen, setChosen] = useState<number>();
  const [getStateList, states] = useLazyGetStateListQuery();
  const [getAddressList, saved] = useLazyGetAddressListQuery();
  const isLoading = states.isFetching || saved.isFetching;
  // A previous error is hidden while a retry runs, so that loading shows instead of the failure.
  const hasFailed = !isLoading && (states.isError || saved.isError);
  // Empty lists stand in until the answers arrive. `chosen` is an index into this list, so a
  // change in its order or length changes what the index means.
  const addresses = getPickupAddresses(saved.data ?? [], states.data ?? [], packages);

  const load = () => {
    void getStateList();
    void getAddressList({ addressType: 'shipping' });
  };
  useImperativeHandle(ref, () => ({
    openModal(next) {
      // An index left from the last opening could point to a different address in the new list.
      setChosen(undefined);
      load();
      sheet.open(next);
    },
  }));

  const addAddress = () => {
    sheet.close();
    afterSheet(() => navigate('ShippingAddressEdit'));
  };
  // SAVE is enabled before anything is chosen, so a missing choice is handled here with a warning.
  const save = () => {
    const address = chosen === undefined ? undefined : addresses[chosen];
    if (!prepared || !address) {
      dispatch(showTimeoutAlert({ type: 'warning', message: 'Selected address' }));
      return;
    }
    // `stateName` is only for display and isn't stored with the package.
    const { stateName: _name, ...facts } = address;
    if (!facts.state) {
      // The request needs the state's abbreviation, but the list of states lacks this state.
      dispatch(showErrorText(Messages.requestError));
      return;
    }
    // Spread `before`, not `prepared`: the other fields then come from the value handed to the
    // callback, not from the copy the sheet was opened with.
    const change = (before: ReturnsPackage) => ({ ...before, address: facts });
    // If storing fails, the sheet stays open with the choice intact, and the parent isn't told.
    if (!tryToStore(() => changePreparedReturn(prepared, change))) return;
    sheet.close();
    successUpdate();
  };

  return (
    <ConfirmModal
      sheet={sheet}
      title="Change"
      titleEnd="Address"
      buttonTitle="SAVE"
      swipeDirection={false}
      disabled={isLoading || addresses.length === 0}
      onConfirm={save}
    >
      {isLoading || hasFailed || addresses.length === 0 ? (
        <EmptyList
          isLoading={isLoading}
          hasFailed={hasFailed}
          onRetry={load}
          title="No Address Added"
          text="Save the address where we can pick up your package, and select it here"
          buttonTitle="ADD ADDRESS NOW"
          onAdd={addAddress}
        />
      ) : (
        <ScrollView horizontal role="radiogroup" contentContainerStyle={styles.addresses}>
          {addresses.map((address, index) => (
            <PickupAddress
              key={index}
              address={address}
              isChosen={index === chosen}
              onPress={() => setChosen(index)}
            />
          ))}
        </ScrollView>
      )}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({ addresses: { gap: 10, paddingBottom: 5 } });
