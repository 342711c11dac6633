/*
 * A parent opens this sheet through its ref, and only then is the phone text requested, so a
 * screen that never opens it costs no request.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { useWindowDimensions } from 'react-native';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { HtmlText } from '@/ui/HtmlText';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { useLazyGetContentQuery } from '../cmsApi';

export interface SupportPhoneModalHandle {
  openModal: () => void;
}

/** The sheet that tells how to reach the marketplace by phone. */
export function SupportPhoneModal({ ref }: { ref?: Ref<SupportPhoneModalHandle> }) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const { width } = useWindowDimensions();
  const [getContent, { data, isFetching }] = useLazyGetContentQuery();
  // Without a dependency list the handle is rebuilt after each render.
  useImperativeHandle(ref, () => ({
    openModal() {
      // Each opening asks the server again, and `isFetching` then shows the spinner instead of the
      // earlier text.
      void getContent('support_phone_mobile');
      sheet.current?.open();
    },
  }));
  return (
    <ConfirmModal ref={sheet} swipeDirection={false}>
      {isFetching ? (
        <LoadingSpinner />
      ) : (
        <HtmlText html={data?.content ?? ''} contentWidth={width - 50} />
      )}
    </ConfirmModal>
  );
}
