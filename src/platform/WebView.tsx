import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

/** Where a web view stands. */
export interface WebPageState {
  url: string;
  isLoading: boolean;
  /** Whether there is a page behind this one. */
  canGoBack: boolean;
}

export interface WebViewHandle {
  goBack(): void;
  /** Stops loading the page. */
  stop(): void;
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
   * `onNavigation`.
   */
  allows?: (request: { url: string; isLoading: boolean }) => boolean;
  /** At the start and at the end of each page. */
  onNavigation?: (state: WebPageState) => void;
  onLoadStart?: (state: WebPageState) => void;
  onLoadEnd?: (state: WebPageState) => void;
  /** `progress` runs from 0 to 1. */
  onProgress?: (state: WebPageState & { progress: number }) => void;
  /** Stands in the view until its first page is there. */
  loadingIndicator?: ReactElement;
}

const toState = (event: { url: string; loading: boolean; canGoBack: boolean }): WebPageState => ({
  url: event.url,
  isLoading: event.loading,
  canGoBack: event.canGoBack,
});

const OF_THE_WEB = /^(https?|about|blob|data):/i;

/** Fills its parent with a page of the web. */
export function WebView(props: WebViewProps) {
  const { ref, url, headers, allows, loadingIndicator } = props;
  const { onNavigation, onLoadStart, onLoadEnd, onProgress } = props;
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stop: () => view.current?.stopLoading(),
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
      onShouldStartLoadWithRequest={(request) => {
        // iOS also asks for the app's own address, and for frames within the page.
        if (request.url === url || request.isTopFrame === false) return true;
        const isAllowed = allows?.({ url: request.url, isLoading: request.loading }) ?? true;
        return isAllowed && OF_THE_WEB.test(request.url);
      }}
      onNavigationStateChange={(event) => onNavigation?.(toState(event))}
      onLoadStart={({ nativeEvent }) => onLoadStart?.(toState(nativeEvent))}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(toState(nativeEvent))}
      onLoadProgress={({ nativeEvent }) =>
        onProgress?.({ ...toState(nativeEvent), progress: nativeEvent.progress })
      }
      style={styles.view}
    />
  );
}

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: 'white' } });
