/*
 * Refreshes the profile on mount, then decides on each press whether to open the confirmation or
 * to explain why removal has to wait. The decision reads the profile in the store, not the result
 * of the query; the query only supplies the loading state here. The removal request starts when
 * the customer confirms in the sheet.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { useLazyGetProfileQuery, useRemoveProfileMutation } from '../userApi';

/** The button that deletes the customer's account after a confirmation, and signs out. */
export function RemoveAccount() {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectUserProfile);
  const [getProfile, { isFetching }] = useLazyGetProfileQuery();
  const [removeProfile, { isLoading }] = useRemoveProfileMutation();
  const sheet = useRef<ConfirmModalHandle>(null);
  // Refetch `allowSelfRemove`: it is false while the customer has orders in progress.
  useEffect(() => void getProfile(), [getProfile]);

  const ask = () => {
    // Without a profile in the store nothing is known about orders, so the confirmation opens. A
    // profile whose `allowSelfRemove` is false or missing leads to the warning instead.
    if (!profile || profile.allowSelfRemove) {
      sheet.current?.open();
      return;
    }
    const message = 'You have orders in progress. Wait for orders to complete and try again.';
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };
  const remove = () => {
    // The request isn't awaited: the sheet closes at once, and the button behind it shows the
    // progress through `isLoading`.
    void removeProfile();
    sheet.current?.close();
  };

  return (
    <>
      <ButtonSolid
        fullWidth
        title="REMOVE ACCOUNT"
        backgroundColor={colors.ERROR_MESSAGE}
        loading={isFetching || isLoading}
        onPress={ask}
      />
      <ConfirmModal
        ref={sheet}
        title="Remove"
        titleEnd="Account"
        cancelButton
        buttonTitle="CONFIRM"
        onConfirm={remove}
      >
        <Text style={styles.text}>
          Please confirm that you want to remove your account. You will not be able to log in to
          tarvel using this email anymore
        </Text>
      </ConfirmModal>
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
