import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { useBackHandler } from '@/platform/useBackHandler';
import type { WebPageState, WebViewHandle } from '@/platform/WebView';
import { BackArrow } from '@/ui/BackArrow';
import { useOnFocus } from '@/ui/useOnFocus';
import { composeVostrinaUrl } from './composeVostrinaUrl';
import { useOnClose } from './useOnClose';

interface Options {
  url: string;
  onClose?: () => void;
  /**
   * Whether the app opens a URL itself. A slow phone may start to load it before `allows` has returned: the
   * page is then stopped.
   */
  isTakenOver: (url: URL) => boolean;
  /** Called by the back buttons on the first page. */
  leave: () => void;
  /** Called when a page has replaced the one before. */
  onArrival?: () => void;
}

/** The state of a website that fills the screen. The back buttons go back through its pages first. */
export function useWebsite({ url, onClose, isTakenOver, leave, onArrival }: Options) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const view = useRef<WebViewHandle>(null);
  /** The URL of the visible page; undefined until the first one has arrived. */
  const visibleUrl = useRef<string>(undefined);
  /** The first page was stopped after the screen had lost the focus: reload it on the next focus. */
  const isLeftBlank = useRef(false);
  const [address, setAddress] = useState(() => composeVostrinaUrl(url));
  const [isLoading, setIsLoading] = useState(false);
  const [canGoBack, setCanGoBack] = useState(false);
  useOnClose(onClose);

  const goBack = () => {
    if (canGoBack) view.current?.goBack();
    else if (navigation.isFocused()) leave();
  };
  useBackHandler(isFocused, goBack);
  const pressBack = useEffectEvent(() => {
    CrashlyticsService.log('Header: press Back');
    goBack();
  });
  useEffect(() => {
    navigation.setOptions({ headerLeft: () => <BackArrow onPress={() => pressBack()} /> });
  }, [navigation]);

  useOnFocus(() => {
    if (isLeftBlank.current) view.current?.reload();
    isLeftBlank.current = false;
  });

  const stop = () => {
    view.current?.stop();
    setIsLoading(false);
  };
  const onLoadStart = ({ url: page, canGoBack: hasPageBefore }: WebPageState) => {
    setIsLoading(true);
    if (!isTakenOver(new URL(page))) return;
    stop();
    if (hasPageBefore) view.current?.goBack();
  };
  const onArrive = (page: WebPageState) => {
    if (isTakenOver(new URL(page.url))) return;
    visibleUrl.current = page.url;
    setAddress(page.url);
    setCanGoBack(page.canGoBack);
    onArrival?.();
  };

  return {
    address,
    isLoading: isLoading && isFocused,
    hasPage: () => visibleUrl.current !== undefined,
    open(next: string) {
      setIsLoading(true);
      setAddress(next);
    },
    /** Lets the page navigate by itself, so that `allows` is called for the new URL. */
    redirect(next: string) {
      view.current?.runScript(`location = ${JSON.stringify(next)}`);
    },
    /**
     * Stops loading, and keeps the visible page. Returns whether the screen is focused: if not, a slow page
     * has followed a link too late, and the app must not navigate.
     */
    stay(): boolean {
      stop();
      if (visibleUrl.current) setAddress(visibleUrl.current);
      const isInFront = navigation.isFocused();
      isLeftBlank.current = !isInFront && !visibleUrl.current;
      return isInFront;
    },
    webView: {
      ref: view,
      url: address,
      onLoadStart,
      onLoadEnd: () => setIsLoading(false),
      onArrival: onArrive,
    },
  };
}

export type Site = ReturnType<typeof useWebsite>;
