import { useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

export interface WebPageState {
  url: string;
  canGoBack: boolean;
}

export interface WebViewHandle {
  goBack(): void;
  /** Stops loading the page. */
  stop(): void;
  reload(): void;
  /** Runs JavaScript in the page. Insert strings with `JSON.stringify`, so that they can't run as code. */
  runScript(script: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** The view loads it whenever it changes. */
  url: string;
  /**
   * Sent with `url`, but not with the pages that it links to. Pass the same object on each render: a new
   * one may load `url` again.
   */
  headers?: Record<string, string>;
  /**
   * Whether the view may load a URL that a page links or redirects to. Also called for "tel:", "mailto:"
   * and the like, which are never loaded. Android waits only 250 ms for the result, and then loads the
   * page: check again in `onLoadStart`.
   */
  allows?: (url: string) => boolean;
  onLoadStart?: (state: WebPageState) => void;
  /** Also called when a page fails and, except on iOS, when it is stopped. */
  onLoadEnd?: (state: WebPageState) => void;
  /** A new page has replaced the previous one. */
  onArrival?: (state: WebPageState) => void;
  /** Covers the view until its first page is there. */
  loadingIndicator?: ReactElement;
  /** Covers a page that can't be reached. */
  renderFailure?: (retry: () => void) => ReactElement;
}

/** On Android `onLoadStart` fires when the new page replaces the old one, elsewhere when it is requested. */
const arrivesAtLoadStart = Platform.OS === 'android';

const WEB_SCHEMES = /^(https?|about|blob|data):/i;

/** Fills its parent with a web page. */
export function WebView(props: WebViewProps) {
  const { ref, url, headers, allows, loadingIndicator, renderFailure } = props;
  const { onLoadStart, onLoadEnd, onArrival } = props;
  const view = useRef<NativeWebView>(null);
  const [viewNumber, setViewNumber] = useState(1);
  const reload = () => view.current?.reload();
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stop: () => view.current?.stopLoading(),
    reload,
    runScript: (script) => view.current?.injectJavaScript(`${script};true;`),
  }));
  return (
    <NativeWebView
      key={viewNumber}
      ref={view}
      source={{ uri: url, headers }}
      originWhitelist={['*']}
      cacheEnabled={false}
      // On iOS `cookies.clear` doesn't reach the web views' cookies: keep them only as long as the view.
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
      // The system may end the page's process while the app is in the background. The view then stays blank,
      // and on Android it can't be used again.
      onRenderProcessGone={() => setViewNumber(viewNumber + 1)}
      onContentProcessDidTerminate={reload}
      // Without a listener the package logs the whole URL, which may contain a token.
      onError={() => undefined}
      onShouldStartLoadWithRequest={(request) => {
        // iOS also calls this for `url` itself, for iframes, and when the view goes back.
        if (request.url === url || request.isTopFrame === false) return true;
        if (request.navigationType === 'backforward') return true;
        const isAllowed = allows?.(request.url) ?? true;
        return isAllowed && WEB_SCHEMES.test(request.url);
      }}
      onLoadStart={({ nativeEvent: { url: page, canGoBack } }) => {
        onLoadStart?.({ url: page, canGoBack });
        if (arrivesAtLoadStart) onArrival?.({ url: page, canGoBack });
      }}
      onLoadEnd={({ nativeEvent: { url: page, canGoBack } }) => {
        onLoadEnd?.({ url: page, canGoBack });
        // On iOS the URL is empty if the first page can't be reached.
        if (!arrivesAtLoadStart && page) onArrival?.({ url: page, canGoBack });
      }}
      style={styles.view}
    />
  );
}

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: 'white' } });
