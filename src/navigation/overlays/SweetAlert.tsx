import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigateByUrl } from '@/api/navigateByUrl';
import { hideAlert, selectAlertState } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FadingModal } from '@/ui/FadingModal';
import { fonts } from '@/ui/fonts';
import { HtmlText } from '@/ui/HtmlText';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { useNotificationTransition } from '@/ui/useNotificationTransition';

const MARGIN = 20;
const PADDING = 20;

/** The app's modal message, which any part of the app raises with `showAlert`. */
export function SweetAlert() {
  const dispatch = useAppDispatch();
  const { alertState, alertHeader, alertMessage } = useAppSelector(selectAlertState);
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();

  const hide = () => void dispatch(hideAlert());
  useNotificationTransition(hide);

  const confirm = () => {
    hide();
    Keyboard.dismiss();
  };
  const openLink = (url: string) => {
    hide();
    void dispatch(navigateByUrl({ url }));
  };

  return (
    <FadingModal visible={alertState} onRequestClose={hide}>
      <View
        role="alertdialog"
        aria-label={alertHeader || 'Message'}
        style={[styles.box, { marginTop: top + MARGIN, marginBottom: bottom + MARGIN }]}
      >
        {alertHeader && <Text style={styles.header}>{alertHeader}</Text>}
        {alertMessage && (
          <ScrollView style={styles.message} alwaysBounceVertical={false}>
            <HtmlText
              html={alertMessage}
              contentWidth={width - 2 * (MARGIN + PADDING)}
              onLinkPress={openLink}
            />
          </ScrollView>
        )}
        <ButtonSolid fullWidth title="OK" onPress={confirm} />
      </View>
    </FadingModal>
  );
}

const styles = StyleSheet.create({
  box: {
    flexShrink: 1,
    gap: 15,
    marginHorizontal: MARGIN,
    padding: PADDING,
    backgroundColor: '#fff',
    borderRadius: 4,
  },
  header: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  message: { flexGrow: 0, flexShrink: 1 },
});
