import { StyleSheet, View } from 'react-native';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';

type Props = Omit<WebViewProps, 'loadingIndicator' | 'renderFailure'>;

/** A page of the web, or what the app shows until it is there and when it can't be reached. */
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
