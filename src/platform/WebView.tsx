import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

/** Where a web view stands. */
export interface WebPageState {
  url: string;
  /** Whether there is a page behind this one. */
  canGoBack: boolean;
}

export interface WebViewHandle {
  goBack(): void;
  /** Stops loading the page. */
  stop(): void;
  reload(): void;
  /** Runs a script in the page. Put texts of others in only as `JSON.stringify` writes them. */
  runScript(script: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** The view loads it whenever it changes. */
  url: string;
  /** Sent with `url`, not with the pages that it leads to. Keep the object the same. */
  headers?: Record<string, string>;
  /**
   * Whether the view may go to the address that a page asks for. "tel:", "mailto:" and the like are
   * asked for, too, but never loaded. A slow phone doesn't wait for the answer: check again in
   * `onLoadStart`.
   */
  allows?: (url: string) => boolean;
  onLoadStart?: (state: WebPageState) => void;
  /** Also where a page fails or is stopped. */
  onLoadEnd?: (state: WebPageState) => void;
  /** A page has taken the place of the one before. */
  onArrival?: (state: WebPageState) => void;
  /** Covers the view until its first page is there. */
  loadingIndicator?: ReactElement;
  /** Covers a page that can't be reached. */
  renderFailure?: (retry: () => void) => ReactElement;
}

/** There the start of a page is told when it takes its place, elsewhere when it is asked for. */
const tellsArrivalAtStart = Platform.OS === 'android';

const OF_THE_WEB = /^(https?|about|blob|data):/i;

/** Fills its parent with a page of the web. */
export function WebView(props: WebViewProps) {
  const { ref, url, headers, allows, loadingIndicator, renderFailure } = props;
  const { onLoadStart, onLoadEnd, onArrival } = props;
  const view = useRef<NativeWebView>(null);
  const reload = () => view.current?.reload();
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stop: () => view.current?.stopLoading(),
    reload,
    runScript: (script) => view.current?.injectJavaScript(`${script};true;`),
  }));
  return (
    <NativeWebView
      ref={view}
      source={{ uri: url, headers }}
      originWhitelist={['*']}
      cacheEnabled={false}
      // iOS keeps cookies that `cookies.clear` doesn't reach: there they go with the view.
      incognito={Platform.OS === 'ios'}
      domStorageEnabled
      javaScriptCanOpenWindowsAutomatically
      setSupportMultipleWindows={false}
      allowsBackForwardNavigationGestures
      scalesPageToFit
      bounces={false}
      androidLayerType="hardware"
      startInLoadingState
      renderLoading={loadingIndicator && (() => loadingIndicator)}
      renderError={renderFailure && (() => renderFailure(reload))}
      // Without a listener the package writes the whole address into the device's log.
      onError={() => undefined}
      onShouldStartLoadWithRequest={(request) => {
        // iOS also asks for the app's own address, and for frames within the page.
        if (request.url === url || request.isTopFrame === false) return true;
        const isAllowed = allows?.(request.url) ?? true;
        return isAllowed && OF_THE_WEB.test(request.url);
      }}
      onLoadStart={({ nativeEvent: { url: page, canGoBack } }) => {
        onLoadStart?.({ url: page, canGoBack });
        if (tellsArrivalAtStart) onArrival?.({ url: page, canGoBack });
      }}
      onLoadEnd={({ nativeEvent: { url: page, canGoBack } }) => {
        onLoadEnd?.({ url: page, canGoBack });
        if (!tellsArrivalAtStart) onArrival?.({ url: page, canGoBack });
      }}
      style={styles.view}
    />
  );
}

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: 'white' } });
