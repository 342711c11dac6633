import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { useBackKey } from '@/platform/useBackKey';
import type { WebPageState, WebViewHandle } from '@/platform/WebView';
import { BackArrow } from '@/ui/BackArrow';
import { composeVostrinaUrl } from './composeVostrinaUrl';
import { useOnClose } from './useOnClose';

interface Options {
  url: string;
  onClose?: () => void;
  /** Pages that the app takes over. A slow phone may have begun to load one before it was told. */
  isTakenOver: (url: URL) => boolean;
  /** Leads on from the first page. */
  leave: () => void;
  /** She has come to another page. */
  onArrival?: () => void;
}

/** A site on a full screen, whose ways back lead through its pages first. */
export function useSite({ url, onClose, isTakenOver, leave, onArrival }: Options) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const view = useRef<WebViewHandle>(null);
  /** The page that she sees, once one has arrived. */
  const shown = useRef<string>(undefined);
  const [address, setAddress] = useState(() => composeVostrinaUrl(url));
  const [isLoading, setIsLoading] = useState(false);
  const [canGoBack, setCanGoBack] = useState(false);
  useOnClose(onClose);

  const goBack = () => {
    if (canGoBack) view.current?.goBack();
    else if (navigation.isFocused()) leave();
  };
  useBackKey(isFocused, goBack);
  const pressBack = useEffectEvent(() => {
    CrashlyticsService.log('Header: press Back');
    goBack();
  });
  useEffect(() => {
    navigation.setOptions({ headerLeft: () => <BackArrow onPress={() => pressBack()} /> });
  }, [navigation]);

  const stop = () => {
    view.current?.stop();
    setIsLoading(false);
  };
  const onLoadStart = (page: WebPageState) => {
    setIsLoading(true);
    setCanGoBack(page.canGoBack);
    if (!page.url || !isTakenOver(new URL(page.url))) return;
    stop();
    if (page.canGoBack) view.current?.goBack();
  };
  const onLoadEnd = (page: WebPageState) => {
    setIsLoading(false);
    setCanGoBack(page.canGoBack);
    // The page before may tell of its end when the next one has been asked for already.
    if (!page.url || page.url === shown.current) return;
    shown.current = page.url;
    setAddress(page.url);
    onArrival?.();
  };

  return {
    address,
    isLoading: isLoading && isFocused,
    hasPage: () => shown.current !== undefined,
    open(next: string) {
      setIsLoading(true);
      setAddress(next);
    },
    /** Gives up what is being loaded: the page that she sees stays. */
    stay() {
      stop();
      if (shown.current) setAddress(shown.current);
    },
    webView: { ref: view, url: address, onLoadStart, onLoadEnd },
  };
}

export type Site = ReturnType<typeof useSite>;
