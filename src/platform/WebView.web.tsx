import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageLoader, type WebPage } from './PageLoader.web';
import { standInState } from './standIns.web';
import type { WebViewProps } from './WebView';

/** Fired before a page navigates. TypeScript doesn't have the types of the Navigation API yet. */
interface NavigateEvent extends Event {
  destination: { url: string };
  formData: FormData | null;
  hashChange: boolean;
}

/** Adds the page's URL as the base of its relative links. */
const withBase = ({ url, html }: WebPage) => `<base href="${encodeURI(url)}">${html}`;

/** An iframe. In pages from the local backend, every link is intercepted: the app may refuse the URL. */
export function WebView(props: WebViewProps) {
  const { ref, url, headers, loadingIndicator, renderFailure } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [page, setPage] = useState<WebPage | null>(null);
  const [loader] = useState(() => new PageLoader(setPage));
  useEffect(() => loader.setListeners(props));
  useEffect(() => void loader.open(url, headers), [loader, url, headers]);
  useEffect(
    () => standInState.linkFollowed.subscribe((link) => void loader.follow(link)),
    [loader],
  );
  useEffect(() => () => loader.stop(), [loader]);
  const reload = () => void loader.reload(url, headers);
  useImperativeHandle(ref, () => ({
    goBack: () => loader.goBack(),
    stop: () => loader.stop(),
    reload,
    runScript: (script) => (frame.current?.contentWindow as typeof window | null)?.eval(script),
  }));

  /**
   * Intercepts the links of a loaded page. The page is hidden until then: an earlier click would navigate the
   * iframe without asking the app.
   */
  const watch = () => {
    if (frame.current) frame.current.style.visibility = 'visible';
    const content = frame.current?.contentWindow as (Window & { navigation: EventTarget }) | null;
    if (!content || page?.html == null) return;
    content.document.querySelectorAll('[target]').forEach((link) => link.removeAttribute('target'));
    content.navigation.addEventListener('navigate', (event) => {
      const { destination, formData, hashChange } = event as NavigateEvent;
      if (hashChange) return;
      event.preventDefault();
      const request = formData ? { method: 'POST', body: formData } : undefined;
      void loader.follow(destination.url, request);
    });
  };
  return (
    <View style={styles.view}>
      {page ? (
        <iframe
          key={page.id}
          ref={frame}
          title="Web page"
          {...(page.html === null ? { src: page.url } : { srcDoc: withBase(page) })}
          onLoad={watch}
          style={{ flex: 1, border: 'none', visibility: 'hidden' }}
        />
      ) : (
        loadingIndicator
      )}
      {page?.isOutOfReach && renderFailure?.(reload)}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: 'white' } });
