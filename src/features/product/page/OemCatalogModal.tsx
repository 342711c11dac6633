/*
 * Opens a drawing of the OEM catalogue in the in-app browser screen, with a detour for guests. A
 * signed-in customer gets the drawing at once. A guest first sees the sheet; on SIGN IN the
 * drawing is kept in a ref while the authorization screen is open, and an effect picks it up when
 * this screen has the focus again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigate, push } from '@/api/navigationService';
import { VOS_URL } from '@/config/constants';
import { VOSTRINA_QUERY_PARAMS } from '@/features/catalog/vostrinaQueryParams';
import { useAuthUser } from '@/platform/useAuthUser';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { openVosPartNumber } from '@/store/partsActions';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

export interface OemCatalogModalHandle {
  /** Shows a drawing in the OEM catalogue, to guests after they have signed in. */
  open: (drawing: string) => void;
}

const showDrawing =
  (drawing: string): AppThunk =>
  (dispatch) => {
    CrashlyticsService.log(`Open vostrina for ${drawing}`);
    dispatch(openVosPartNumber(true));
    // Encoding keeps a character such as & or # in the drawing from ending the parameter early.
    const search = `search_id=${encodeURIComponent(drawing)}`;
    push('Browser', { url: `${VOS_URL}/?${search}&${VOSTRINA_QUERY_PARAMS}` });
  };

/** Asks guests to sign in for the OEM catalogue, which is open to customers only. */
export function OemCatalogModal({ ref }: { ref?: Ref<OemCatalogModalHandle> }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isSignedIn = Boolean(useAuthUser());
  const sheet = useRef<ConfirmModalHandle>(null);
  // A ref is enough, as nothing on screen depends on it: the effect reads it when the focus or the
  // sign-in state changes.
  const pendingDrawing = useRef<string>(undefined);

  const signIn = (drawing: string) => {
    sheet.current?.close();
    afterSheet(() => {
      pendingDrawing.current = drawing;
      navigate('Authorization');
    });
  };
  const open = (drawing: string) => {
    // The sheet is given the action for its confirm button, so the drawing needs no storing until
    // the guest agrees to sign in.
    if (isSignedIn) dispatch(showDrawing(drawing));
    else sheet.current?.open(() => signIn(drawing));
  };
  useImperativeHandle(ref, () => ({ open }));

  // A sign-in that completes while this screen is still in the background changes nothing yet, and
  // the drawing waits for the focus. On return it is cleared in either case: a guest who came back
  // without signing in won't be surprised by the drawing after a later sign-in.
  useEffect(() => {
    if (!isFocused || !pendingDrawing.current) return;
    if (isSignedIn) dispatch(showDrawing(pendingDrawing.current));
    pendingDrawing.current = undefined;
  }, [isFocused, isSignedIn, dispatch]);

  return (
    <ConfirmModal
      ref={sheet}
      cancelButton
      cancelButtonText="CLOSE"
      buttonTitle="SIGN IN"
      swipeDirection={false}
    >
      <Text style={styles.text}>
        Only logged in tarvel users can access this link. Please log in to continue
      </Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, fontFamily: fonts.bold, color: colors.PRIMARY },
});
