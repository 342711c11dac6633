import { useState } from 'react';
import type { ReturnMediaFile } from '@/api/records/returns';
import { createUuid } from '@/platform/createUuid';
import type { MediaFile } from '@/platform/mediaPicker';
import { hideTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { openImageLibrary, openPhotoCamera, preparePhoto } from './pickPhoto';
import { createThumbnail, openVideoLibrary } from './pickVideo';
import { getStored, type ReturnPhoto } from './ReturnPhoto';
import type { PhotoType } from './returnsConfig';
import { uploadMedia, type StoredMedia } from './uploadMedia';

interface PickedVideo {
  file: MediaFile;
  /** The URI of the video's thumbnail. */
  thumbnail: string;
  shipmentId: number;
}

interface AttachedVideo {
  metadata: ReturnMediaFile;
  shipmentId: number;
}

interface Options {
  /** The photos that are stored already. */
  restored: ReturnPhoto[];
  /** The shipment that delivered the item, and the stored video of its unpacking. */
  shipmentId?: number;
  shipmentVideo?: ReturnMediaFile;
}

/** The photos and the video of a return, while they are edited in the sheet. */
export function useReturnMedia({ restored, shipmentId, shipmentVideo }: Options) {
  const dispatch = useAppDispatch();
  const [photos, setPhotos] = useState(restored);
  const [pickedVideo, setPickedVideo] = useState<PickedVideo>();
  const [attachedVideo, setAttachedVideo] = useState<AttachedVideo>();
  const [isPreparing, setIsPreparing] = useState(false);
  const [percent, setPercent] = useState(0);

  // Ignore the videos of another shipment: another item may have been chosen since.
  const video = pickedVideo?.shipmentId === shipmentId ? pickedVideo : undefined;
  const attached = attachedVideo?.shipmentId === shipmentId ? attachedVideo : undefined;
  const storedVideo = attached?.metadata ?? shipmentVideo;

  const addPhoto = async ({ type }: PhotoType, picked: MediaFile | null) => {
    if (!picked) return;
    const file = await dispatch(preparePhoto(picked, photos, setIsPreparing));
    if (file) setPhotos((others) => [...others, { id: createUuid(), type, src: file.path, file }]);
  };
  const addVideo = async () => {
    const file = await dispatch(openVideoLibrary());
    if (!file || !shipmentId) return;
    setIsPreparing(true);
    const thumbnail = await dispatch(createThumbnail(file));
    setIsPreparing(false);
    if (thumbnail) setPickedVideo({ file, thumbnail, shipmentId });
  };

  return {
    photos,
    /** Whether a video can be added: each one belongs to a shipment. */
    hasShipment: Boolean(shipmentId),
    /** The new video, which isn't uploaded yet. */
    video,
    /** The stored video of the shipment. */
    shipmentVideo: storedVideo,
    hasNewPhotos: photos.some(({ metadata }) => !metadata),
    /** Stored photos that were deleted in the sheet. */
    removed: getStored(restored.filter(({ id }) => photos.every((photo) => photo.id !== id))),
    /** A photo is being converted, or a video's thumbnail created. */
    isPreparing,
    percent,

    async pickPhoto(type: PhotoType) {
      dispatch(hideTimeoutAlert());
      await addPhoto(type, await openImageLibrary());
    },
    async takePhoto(type: PhotoType) {
      await addPhoto(type, await dispatch(openPhotoCamera()));
    },
    removePhoto: ({ id }: ReturnPhoto) =>
      setPhotos((all) => all.filter((photo) => photo.id !== id)),
    addVideo,
    /** `key` is the id of the package or the return that the photos belong to. */
    upload(key: string | number): Promise<StoredMedia> {
      setPercent(0);
      return dispatch(
        uploadMedia({
          key,
          photos,
          video: video && { ...video, replaced: storedVideo },
          onProgress: setPercent,
          onVideoAttached(metadata) {
            if (!video) return;
            setAttachedVideo({ metadata, shipmentId: video.shipmentId });
            setPickedVideo((picked) => (picked === video ? undefined : picked));
          },
        }),
      );
    },
  };
}

export type ReturnMedia = ReturnType<typeof useReturnMedia>;
