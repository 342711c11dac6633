import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReturnDeliveryMode as Mode } from '@/api/records/returns';
import { Messages } from '@/app/Messages';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { LoadingModal } from '@/ui/LoadingModal';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useOnFocus } from '@/ui/useOnFocus';
import { AbleForReturnModal, type AbleForReturnModalHandle } from './adding/AbleForReturnModal';
import { findReturnCandidates } from './adding/findReturnCandidates';
import { CreatedReturns } from './completion/CreatedReturns';
import { useCompletion } from './completion/useCompletion';
import {
  ChangePickupAddressModal,
  type ChangePickupAddressModalHandle,
} from './pickup/ChangePickupAddressModal';
import { PackageNoteModal, type PackageNoteModalHandle } from './pickup/PackageNoteModal';
import { PreparedReturnsPackage } from './prepared/PreparedReturnsPackage';
import { ReturnPolicyLink } from './prepared/ReturnPolicyLink';
import {
  SelfShippingInfoModal,
  type SelfShippingInfoModalHandle,
} from './prepared/SelfShippingInfoModal';
import { usePreparedReturns } from './prepared/usePreparedReturns';
import { ReturnRequestModal, type ReturnRequestModalHandle } from './ReturnRequestModal';
import type { ReturnsPackage } from './ReturnsPackage';

/** What the customer has prepared on this device to be returned. Here it is sent. */
export function PreparedReturnsPage() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const prepared = usePreparedReturns();
  const completion = useCompletion(prepared);
  const [isSearching, setIsSearching] = useState(false);
  const requestSheet = useRef<ReturnRequestModalHandle>(null);
  const addSheet = useRef<AbleForReturnModalHandle>(null);
  const noteSheet = useRef<PackageNoteModalHandle>(null);
  const addressSheet = useRef<ChangePickupAddressModalHandle>(null);
  const shippingInfo = useRef<SelfShippingInfoModalHandle>(null);
  const confirmSheet = useRef<ConfirmModalHandle>(null);
  const { packages, stage } = prepared;
  const { isCompleting, isSent } = completion;

  useOnFocus(() => {
    // A map or another pop-up has covered the page: what she has just sent is still of use to her.
    if (!isCompleting && !isSent) void prepared.intPreparedReturns();
  });

  const openAbleForReturnModal = async () => {
    if (isSent) completion.reset();
    setIsSearching(true);
    const items = await dispatch(findReturnCandidates(packages));
    setIsSearching(false);
    if (items.length > 0) addSheet.current?.openModal(items);
  };
  const changeDeliveryMode = (changed: ReturnsPackage, mode: Mode) => {
    prepared.handleDeliveryModeChange(changed, mode);
    if (mode === ReturnDeliveryMode.CUSTOMER_SELF_SHIP) shippingInfo.current?.openOnce();
  };
  const complete = () => {
    confirmSheet.current?.close();
    afterSheet(() => void completion.complete());
  };

  const addButton = (
    <ButtonSolid
      fullWidth
      title="ADD ITEMS"
      loading={isSearching}
      disabled={isCompleting}
      onPress={() => void openAbleForReturnModal()}
      style={styles.button}
    />
  );
  const draw = () => {
    if (stage === 'loading') return <LoadingSpinner style={styles.page} />;
    if (packages.length > 0) {
      return (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <AlertMessage
              type="warning"
              message="You've successfully prepared your item(s) to be returned, but the return was not requested yet. You can add more items to the list or press the RETURN button below in order to confirm your return request"
            />
            {packages.map((shown, index) => (
              <PreparedReturnsPackage
                key={shown.id}
                prepared={shown}
                number={index + 1}
                options={prepared.options[shown.id]}
                onDeliveryModeChange={(mode) => changeDeliveryMode(shown, mode)}
                openNoteModal={() => noteSheet.current?.openModal(shown)}
                openAddressModal={() => addressSheet.current?.openModal(shown)}
                editItem={(item) =>
                  requestSheet.current?.openModal({
                    formType: 'update-prepared-return',
                    items: [item],
                  })
                }
                successUpdate={prepared.reload}
              />
            ))}
            <Text style={styles.text}>
              Learn more about returns, shipping compensation and your rights in our{' '}
              <ReturnPolicyLink />.
            </Text>
          </ScrollView>
          <View style={[styles.footer, { paddingBottom: bottom + 10 }]}>
            {addButton}
            <ButtonSolid
              fullWidth
              title="COMPLETE RETURN"
              backgroundColor={colors.PRIMARY}
              loading={isCompleting}
              disabled={isSearching}
              onPress={() => confirmSheet.current?.open()}
              style={styles.button}
            />
          </View>
        </>
      );
    }
    return (
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 }]}>
        {stage === 'blocked' && <AlertMessage type="error" message={Messages.order.blockedRMA} />}
        {stage === 'failed' && <UnavailableNotice onRetry={prepared.intPreparedReturns} />}
        {stage === 'ready' && isSent && <CreatedReturns results={completion.results} />}
        {stage === 'ready' && !isSent && (
          <Text style={[styles.text, styles.empty]}>No parts were prepared for return yet</Text>
        )}
        {stage === 'ready' && <View style={styles.row}>{addButton}</View>}
      </ScrollView>
    );
  };
  return (
    <View style={styles.page}>
      <PageTitle startText="Prepared" endText="Returns" style={styles.title} />
      {draw()}
      <ConfirmModal
        ref={confirmSheet}
        cancelButton
        title="Return"
        cancelButtonText="Cancel"
        buttonTitle="Confirm"
        onConfirm={complete}
      >
        <Text style={styles.text}>
          Please confirm that you want to create a return with the selected item(s).
        </Text>
      </ConfirmModal>
      <LoadingModal
        loading={isCompleting}
        message="Processing..."
        subtitle="Please don’t close the app and don't leave the page"
      />
      <AbleForReturnModal
        ref={addSheet}
        addItem={(item) => requestSheet.current?.openModal({ formType: 'create', items: [item] })}
      />
      <PackageNoteModal ref={noteSheet} successUpdate={prepared.reload} />
      <ChangePickupAddressModal
        ref={addressSheet}
        packages={packages}
        successUpdate={prepared.reload}
      />
      <SelfShippingInfoModal ref={shippingInfo} />
      <ReturnRequestModal
        ref={requestSheet}
        isPreparedReturnsPage
        successUpdate={prepared.reload}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingTop: 20, paddingBottom: 5, paddingHorizontal: 15 },
  content: { gap: 20, padding: 15 },
  text: { fontSize: 14, lineHeight: 21, color: colors.PRIMARY },
  empty: { fontSize: 16, textAlign: 'center' },
  row: { flexDirection: 'row' },
  footer: {
    flexDirection: 'row',
    gap: 10,
    paddingTop: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
  button: { flex: 1 },
});
