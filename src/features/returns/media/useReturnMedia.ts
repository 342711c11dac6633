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
  /** The address of a picture of it. */
  still: string;
  shipmentId: number;
}

interface AttachedVideo {
  metadata: ReturnMediaFile;
  shipmentId: number;
}

interface Options {
  /** The photos to begin with, which are stored already. */
  restored: ReturnPhoto[];
  /** The shipment that brought what is returned, and the video of its unpacking, if it has one. */
  shipmentId?: number;
  shipmentVideo?: ReturnMediaFile;
}

/** The photos and the video of a return, as she changes them in the sheet. */
export function useReturnMedia({ restored, shipmentId, shipmentVideo }: Options) {
  const dispatch = useAppDispatch();
  const [photos, setPhotos] = useState(restored);
  const [pickedVideo, setPickedVideo] = useState<PickedVideo>();
  const [attachedVideo, setAttachedVideo] = useState<AttachedVideo>();
  const [isPreparing, setIsPreparing] = useState(false);
  const [percent, setPercent] = useState(0);

  // Either may be of another shipment, if she has chosen another item since.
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
    const still = await dispatch(createThumbnail(file));
    setIsPreparing(false);
    if (still) setPickedVideo({ file, still, shipmentId });
  };

  return {
    photos,
    /** There is a shipment that a video can be of. */
    hasShipment: Boolean(shipmentId),
    /** Not stored yet. */
    video,
    /** The one that the shipment has. */
    shipmentVideo: storedVideo,
    hasNewPhotos: photos.some(({ metadata }) => !metadata),
    /** Stored photos that she has taken out. */
    removed: getStored(restored.filter(({ id }) => photos.every((photo) => photo.id !== id))),
    /** A file is being converted, or a picture of it made. */
    isPreparing,
    /** How much of the running upload has gone. */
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
