/*
 * Shows the stored packages and lets the customer add to them, edit them and send them.
 * `usePreparedReturns` supplies the packages and their loading stage, `useSendReturns` sends them
 * and keeps the results, and the sheets for editing are opened through a ref. The stage and the
 * number of packages decide between a spinner, the list with its footer, and a page without
 * packages. Successful edits call `reload`, so that the screen follows what is stored.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReturnDeliveryMode as Mode } from '@/api/records/returns';
import { Messages } from '@/config/Messages';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useOnFocus } from '@/ui/useOnFocus';
import { findReturnCandidates } from './adding/findReturnCandidates';
import { CompleteReturnButton } from './completion/CompleteReturnButton';
import { CreatedReturns } from './completion/CreatedReturns';
import { UnconfirmedReturns } from './completion/UnconfirmedReturns';
import { useSendReturns } from './completion/useSendReturns';
import { PreparedReturnsPackage } from './prepared/PreparedReturnsPackage';
import {
  PreparedReturnsSheets,
  type PreparedReturnsSheetsHandle,
} from './prepared/PreparedReturnsSheets';
import { ReturnPolicyLink } from './prepared/ReturnPolicyLink';
import { usePreparedReturns } from './prepared/usePreparedReturns';
import type { ReturnsPackage } from './ReturnsPackage';

/** The screen with the returns that are prepared on this device, and a button to send them. */
export function PreparedReturnsPage() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const sheets = useRef<PreparedReturnsSheetsHandle>(null);
  const prepared = usePreparedReturns();
  const completion = useSendReturns(prepared, (unaddressed) => {
    // The customer may have left while the packages were being sent. The warning and the sheet
    // must not appear over another screen.
    if (!navigation.isFocused()) return;
    const message = 'Please choose a pickup address';
    dispatch(showTimeoutAlert({ type: 'warning', message }));
    sheets.current?.openAddressModal(unaddressed);
  });
  const [isSearching, setIsSearching] = useState(false);
  const { packages, stage, unconfirmed } = prepared;
  const { isCompleting, isSent } = completion;
  // True if at least one package isn't among the unconfirmed ones. With packages a and b, of which
  // a is unconfirmed, b makes it true; if both are, the text that no return was requested yet
  // would be wrong and is left out.
  const hasUnsent = packages.some(({ id }) => unconfirmed.every((sent) => sent.id !== id));

  // The packages aren't loaded again while they are being sent either, so the list doesn't change
  // during that.
  useOnFocus(() => {
    // Keep the created returns on the screen: the customer may come back from the map that they link to.
    if (!isCompleting && !isSent) void prepared.intPreparedReturns();
  });

  const openAbleForReturnModal = async () => {
    // Adding items starts a new round, so the results of the last one are cleared first.
    if (isSent) completion.reset();
    setIsSearching(true);
    const items = await dispatch(findReturnCandidates(packages));
    setIsSearching(false);
    // Without items there is nothing to choose from, so no sheet opens. Nor does it if the
    // customer left the screen during the search.
    if (items.length > 0 && navigation.isFocused()) sheets.current?.openAbleForReturnModal(items);
  };
  const changeDeliveryMode = (changed: ReturnsPackage, mode: Mode) => {
    // The change is passed on before the explanation opens and doesn't wait for it.
    prepared.handleDeliveryModeChange(changed, mode);
    if (mode === ReturnDeliveryMode.CUSTOMER_SELF_SHIP) sheets.current?.explainSelfShipping();
  };

  // Used both in the footer and on the page without packages. Items can't be added while packages
  // are being sent, and in turn the button to send is disabled during the search for items.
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
  // Shown with and without packages, because a package whose response was lost may have been
  // removed from the list since. Otherwise the value is false, which React renders as nothing.
  const unconfirmedNotice = unconfirmed.length > 0 && <UnconfirmedReturns packages={unconfirmed} />;
  // A package keeps its id as the key, while its number is its position: once the first of three
  // is removed, the others become 1 and 2.
  const renderPackages = () => (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {unconfirmedNotice}
        {hasUnsent && (
          <AlertMessage
            type="warning"
            message="You've successfully prepared your item(s) to be returned, but the return was not requested yet. You can add more items to the list or press the RETURN button below in order to confirm your return request"
          />
        )}
        {packages.map((returnsPackage, index) => (
          <PreparedReturnsPackage
            key={returnsPackage.id}
            prepared={returnsPackage}
            number={index + 1}
            options={prepared.options[returnsPackage.id]}
            onDeliveryModeChange={(mode) => changeDeliveryMode(returnsPackage, mode)}
            openNoteModal={() => sheets.current?.openNoteModal(returnsPackage)}
            openAddressModal={() => sheets.current?.openAddressModal(returnsPackage)}
            editItem={(item) => sheets.current?.editItem(item)}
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
        <CompleteReturnButton
          isCompleting={isCompleting}
          disabled={isSearching}
          onComplete={() => void completion.complete()}
        />
      </View>
    </>
  );
  // A blocked account and a failed load come first and leave out the button to add items.
  // Otherwise the created returns are shown after sending, or a text that the list is empty,
  // unless the notice about unconfirmed returns is there already.
  const renderNoPackages = () => {
    if (stage === 'blocked') {
      return <AlertMessage type="error" message={Messages.order.blockedRMA} />;
    }
    if (stage === 'failed') return <UnavailableNotice onRetry={prepared.intPreparedReturns} />;
    return (
      <>
        {isSent && <CreatedReturns results={completion.results} />}
        {!isSent && unconfirmed.length === 0 && (
          <Text style={[styles.text, styles.empty]}>No parts were prepared for return yet</Text>
        )}
        <View style={styles.row}>{addButton}</View>
      </>
    );
  };
  const renderContent = () => {
    if (stage === 'loading') return <LoadingSpinner style={styles.page} />;
    // Packages take precedence over a failed stage: if the returnable items can't be loaded after
    // a removal, the remaining packages are still shown.
    if (packages.length > 0) return renderPackages();
    return (
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 }]}>
        {unconfirmedNotice}
        {renderNoPackages()}
      </ScrollView>
    );
  };
  // The sheets are mounted whatever the content is, so that items can be added even when there are
  // no packages.
  return (
    <View style={styles.page}>
      <PageTitle startText="Prepared" endText="Returns" style={styles.title} />
      {renderContent()}
      <PreparedReturnsSheets ref={sheets} packages={packages} successUpdate={prepared.reload} />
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
