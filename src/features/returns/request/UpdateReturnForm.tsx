/*
 * Lets the customer change the photos and the video of an existing return. A press on the submit
 * button goes through `submit`, which checks the photos, then through `run`, which lets one save
 * through at a time, and then to `save`. There the upload comes first, because the update of the
 * item needs the photos that it yields. Replaced photos are deleted last. A rejected `save` leaves
 * the form usable for another try, while a resolved one ends in `onSaved`.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { isAborted, isResponseLost, mayHaveChanged } from '@/api/BaseQueryError';
import type { SalesReturn } from '@/api/records/returns';
import { Messages } from '@/config/Messages';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { deleteReturnPhotos } from '../media/deleteReturnPhotos';
import { MediaFields } from '../media/MediaFields';
import {
  hasDuplicatedPhotos,
  lacksPhotos,
  PHOTOS_MISSING,
  type ReturnPhoto,
} from '../media/ReturnPhoto';
import type { ReturnsConfig } from '../media/returnsConfig';
import { useReturnMedia } from '../media/useReturnMedia';
import { useUpdateReturnItemPhotosMutation } from '../returnsApi';
import { toStoredVideo } from '../ReturnsPackage';
import { ReturnFormBody } from './ReturnFormBody';
import { useSaving } from './useSaving';

interface Props {
  returnItem: SalesReturn;
  config: ReturnsConfig;
  restoredPhotos: ReturnPhoto[];
  onSaved: () => void;
  /** Called if a save has failed, but the return may have changed all the same. */
  onMayHaveChanged: () => void;
}

/** Changes the photos and the video of a return that the marketplace has already. */
export function UpdateReturnForm({
  returnItem,
  config,
  restoredPhotos,
  onSaved,
  onMayHaveChanged,
}: Props) {
  const { returnId, returnItemId, forwardShipmentId, forwardShipmentVideo } = returnItem;
  const dispatch = useAppDispatch();
  const [updatePhotos] = useUpdateReturnItemPhotosMutation();
  const media = useReturnMedia({
    restored: restoredPhotos,
    shipmentId: forwardShipmentId,
    shipmentVideo: toStoredVideo(forwardShipmentVideo),
  });
  const { photoTypes = [] } = config;
  const { isSaving, run } = useSaving(onSaved);

  const save = async () => {
    const { photos, video } = await media.upload(returnId);
    // A change of the video alone skips this block. A removal without any new photo still has to
    // enter it, since the request replaces the item's whole list of photos.
    if (media.hasNewPhotos || media.removed.length > 0) {
      const { error } = await updatePhotos({ id: returnItemId, photos });
      // The mutation resolves with an `error` instead of rejecting, so the failure has to be
      // handled here. An aborted request shows no message, but the two steps below still run.
      if (error) {
        const message = isResponseLost(error) ? Messages.responseLost : Messages.requestError;
        if (!isAborted(error)) dispatch(showErrorText(message));
        if (mayHaveChanged(error)) onMayHaveChanged();
        // Nobody shows this text: the rejection only tells `useSaving` to unlock the form and not
        // to call `onSaved`.
        throw new Error('The photos were refused');
      }
      // This waits for the update to succeed, because until then the stored return still names
      // these photos. It isn't awaited, so the customer doesn't wait for the deletion.
      void deleteReturnPhotos(media.removed);
    }
    // If the video couldn't be attached, a toast says so: don't replace it.
    const isComplete = !media.video || video;
    // True if there is no video, or if its upload yielded one. With a video that wasn't attached,
    // `save` still resolves and the sheet's `onSaved` runs, just without this message.
    if (isComplete) {
      dispatch(showTimeoutAlert({ type: 'warning', message: 'Return was processed.' }));
    }
  };
  const submit = async () => {
    if (lacksPhotos(photoTypes, media.photos)) dispatch(PHOTOS_MISSING);
    else if (hasDuplicatedPhotos(media.photos)) {
      dispatch(showErrorText('You have duplicated photos. Please, remove duplicates and proceed.'));
    } else {
      CrashlyticsService.log('Submit Return - update');
      await run(save);
    }
  };

  return (
    <ReturnFormBody
      photoTypes={photoTypes}
      media={media}
      isSaving={isSaving}
      submitTitle="PROCEED"
      onSubmit={() => void submit()}
    >
      <MediaFields media={media} config={config} />
    </ReturnFormBody>
  );
}
