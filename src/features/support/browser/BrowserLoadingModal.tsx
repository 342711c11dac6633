import { StyleSheet } from 'react-native';
import { fonts } from '@/ui/fonts';
import { LoadingModal } from '@/ui/LoadingModal';

interface Props {
  loading: boolean;
  message: string;
}

/** Covers a page while the app is about to open another one by itself. */
export const BrowserLoadingModal = (props: Props) => (
  <LoadingModal {...props} style={styles.box} messageStyle={styles.message} />
);

const styles = StyleSheet.create({
  box: { width: 180, borderWidth: StyleSheet.hairlineWidth },
  message: { fontFamily: fonts.regular },
});
