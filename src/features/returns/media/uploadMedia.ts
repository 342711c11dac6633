import { isAborted } from '@/api/BaseQueryError';
import type { ReturnMediaFile } from '@/api/records/returns';
import { settings } from '@/config/settings';
import { auth } from '@/platform/auth';
import { cloudStorage } from '@/platform/cloudStorage';
import type { MediaFile } from '@/platform/mediaPicker';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { changePreparedReturns } from '../preparedReturns';
import { CUSTOMER_RETURNS_BUCKET_NAME } from '../returnConstants';
import { returnsApi } from '../returnsApi';
import { deleteFilesInStorage } from './deleteFilesInStorage';
import type { ReturnPhoto } from './ReturnPhoto';

/** A new unpacking video for a shipment. It replaces the stored one, if any. */
export interface NewVideo {
  file: MediaFile;
  shipmentId: number;
  replaced?: ReturnMediaFile;
}

interface Upload {
  /** The id of the package or the return that the photos belong to. */
  key: string | number;
  photos: ReturnPhoto[];
  video?: NewVideo;
  /** Called with the progress of the upload, in percent. */
  onProgress: (percent: number) => void;
  /** Called as soon as the shipment has the video, even if something else fails afterwards. */
  onVideoAttached: (video: ReturnMediaFile) => void;
}

export interface StoredMedia {
  /** All photos, including those that were stored before. */
  photos: ReturnMediaFile[];
  /** Undefined if there was no new video, or if it couldn't be attached to the shipment. */
  video?: ReturnMediaFile;
}

/**
 * Returns a function that creates the progress callback for one file. `onProgress` gets the progress of all
 * files together.
 */
function createProgress(files: MediaFile[], onProgress: (percent: number) => void) {
  const total = files.reduce((sum, { size }) => sum + size, 0);
  const sentBytes = new Map<MediaFile, number>();
  return (file: MediaFile) => (bytes: number) => {
    sentBytes.set(file, bytes);
    const sum = [...sentBytes.values()].reduce((a, b) => a + b, 0);
    onProgress(Math.floor((100 * sum) / total));
  };
}

/** Attaches an uploaded video to its shipment. Resolves to whether that succeeded. */
const attachVideo =
  (video: ReturnMediaFile, { shipmentId, replaced }: NewVideo): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { updateUnpackVideo } = returnsApi.endpoints;
    const { error } = await dispatch(
      updateUnpackVideo.initiate({ id: shipmentId, unpackVideo: video.path }),
    );
    if (error) {
      const message = 'Failed to upload video. You can add it later.';
      if (!isAborted(error)) dispatch(showErrorText(message));
      return false;
    }
    const { profile } = getState().user;
    if (profile) {
      changePreparedReturns(profile.id, (packages) =>
        packages.map((prepared) => ({
          ...prepared,
          items: prepared.items.map((item) =>
            item.forwardShipment === shipmentId ? { ...item, forwardShipmentVideo: video } : item,
          ),
        })),
      );
    }
    // Delete the old video only now: until here, the shipment and the prepared returns referred to it.
    if (replaced) void deleteFilesInStorage(settings.UNPACK_VIDEOS_BUCKET, [replaced.path]);
    return true;
  };

/** The video's file name, with an extension added if there is none. */
function getVideoName({ filename, path, mime }: MediaFile) {
  const name = filename ?? path.split('/').at(-1) ?? '';
  const ending = mime.split('/')[1] ?? '';
  return name.endsWith(ending) ? name : `${name}.${ending}`;
}

/** Uploads the new photos and the new video in parallel. If an upload fails, shows an error and rejects. */
export const uploadMedia =
  (upload: Upload): AppThunk<Promise<StoredMedia>> =>
  async (dispatch) => {
    const { key, photos, video, onProgress, onVideoAttached } = upload;
    const uid = auth.currentUser?.uid ?? '';
    const startedAt = Date.now();
    const newFiles = photos.flatMap(({ file, metadata }) => (file && !metadata ? file : []));
    const trackProgress = createProgress([...newFiles, ...(video ? [video.file] : [])], onProgress);

    const storePhoto = async ({ type, file, metadata }: ReturnPhoto, index: number) => {
      if (metadata || !file) return metadata ?? [];
      // Photos may have the same name. The time plus the index makes each path unique.
      const name = `${startedAt + index}_${file.filename ?? file.path.split('/').at(-1)}`;
      const to = { bucket: CUSTOMER_RETURNS_BUCKET_NAME, path: `${uid}/${key}/customer/${name}` };
      const { createdAt, ...stored } = await cloudStorage.upload(file, to, trackProgress(file));
      return { ...stored, type, time: createdAt };
    };
    const storeVideo = async (newVideo: NewVideo) => {
      const { file, shipmentId } = newVideo;
      const path = `${uid}/${shipmentId}/${startedAt}_${getVideoName(file)}`;
      const to = { bucket: settings.UNPACK_VIDEOS_BUCKET, path };
      const { createdAt, ...stored } = await cloudStorage.upload(file, to, trackProgress(file));
      const attached = { ...stored, type: 'video', time: createdAt };
      if (!(await dispatch(attachVideo(attached, newVideo)))) return undefined;
      onVideoAttached(attached);
      return attached;
    };
    try {
      const [storedPhotos, storedVideo] = await Promise.all([
        Promise.all(photos.map(storePhoto)),
        video && storeVideo(video),
      ]);
      return { photos: storedPhotos.flat(), video: storedVideo };
    } catch (error) {
      dispatch(showErrorText('Failed to upload files. Please try again later'));
      throw error;
    }
  };
