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
    shown.current = page.url;
    setAddress(page.url);
    setCanGoBack(page.canGoBack);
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
    /** Has the page itself go there, which asks the app once more. */
    redirect(next: string) {
      view.current?.runScript(`location = ${JSON.stringify(next)}`);
    },
    /**
     * Gives up what is being loaded: the page that she sees stays. Answers whether she is there: a slow
     * page may ask for something when she has turned to another screen.
     */
    stay(): boolean {
      stop();
      if (shown.current) setAddress(shown.current);
      const isInFront = navigation.isFocused();
      isLeftBlank.current = !isInFront && !shown.current;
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

export type Site = ReturnType<typeof useSite>;
