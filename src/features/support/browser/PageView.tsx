import { StyleSheet, View } from 'react-native';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';

type Props = Omit<WebViewProps, 'loadingIndicator' | 'renderFailure'>;

/** A web page, with a spinner until it has loaded, and a notice if it can't be reached. */
export const PageView = (props: Props) => (
  <WebView
    {...props}
    loadingIndicator={<LoadingSpinner style={styles.cover} />}
    renderFailure={(retry) => (
      <View style={[styles.cover, styles.notice]}>
        <UnavailableNotice onRetry={retry} />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  notice: { padding: 15 },
});
