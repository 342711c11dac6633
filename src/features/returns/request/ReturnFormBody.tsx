/*
 * Lays out the fields of a return form above its submit button, and covers the time of preparing
 * and saving with a notice. It holds no state: the parent passes the media and the saving flag,
 * and validates when `onSubmit` is called.
 */
import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { SheetBody } from '@/ui/SheetBody';
import { hasTooManyPhotos } from '../media/ReturnPhoto';
import type { PhotoType } from '../media/returnsConfig';
import type { ReturnMedia } from '../media/useReturnMedia';
import { PREPARING, WaitNotice } from './WaitNotice';

interface Props {
  scrollView?: Ref<ScrollView>;
  /** The required kinds of photos. Undefined if the reason requires no photos. */
  photoTypes?: PhotoType[];
  media: ReturnMedia;
  isSaving: boolean;
  submitTitle: string;
  onSubmit: () => void;
  children: ReactNode;
}

/** The fields of the return request sheet, with the button that sends them. */
export function ReturnFormBody({
  scrollView,
  photoTypes,
  media,
  isSaving,
  submitTitle,
  onSubmit,
  children,
}: Props) {
  // Too many photos disable the button, so this error has to be solved before the form can be
  // submitted.
  const isExceeded = hasTooManyPhotos(photoTypes ?? [], media.photos);
  // Media that is still being prepared holds up the button just as saving does.
  const isBusy = isSaving || media.isPreparing;
  // A percentage makes sense only if files are to be uploaded. Without `photoTypes` there is no
  // upload, even if `media` still holds files from another reason.
  const hasUpload = photoTypes && (media.hasNewPhotos || media.video);
  const progress = hasUpload ? `Uploading files: ${media.percent}%` : 'Processing...';
  return (
    <>
      <SheetBody ref={scrollView}>
        <View style={styles.fields}>{children}</View>
      </SheetBody>
      {isExceeded && (
        <AlertMessage
          type="error"
          message="You’ve exceeded the allowed amount of photos of this type. Please remove some photos"
        />
      )}
      <ButtonSolid
        fullWidth
        title={submitTitle}
        disabled={isExceeded}
        loading={isBusy}
        onPress={onSubmit}
      />
      <WaitNotice loading={isBusy} message={media.isPreparing ? PREPARING : progress} />
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: 12 } });
