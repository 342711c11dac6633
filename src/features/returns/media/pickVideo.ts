import { Messages } from '@/config/Messages';
import { mediaPicker, type MediaFile } from '@/platform/mediaPicker';
import { videoThumbnail } from '@/platform/videoThumbnail';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';

const MAX_MEGABYTES = 200;

const FAILURE = showErrorText(Messages.requestError);

/** Opens the gallery. Resolves to null if no video was chosen, or if it is too large. */
export const openVideoLibrary = (): AppThunk<Promise<MediaFile | null>> => async (dispatch) => {
  const file = await mediaPicker.pickVideo('Processing file').catch(() => {
    dispatch(FAILURE);
    return null;
  });
  if (!file || (file.size && file.size <= MAX_MEGABYTES * 1024 * 1024)) return file;
  const message = `Video is bigger than ${MAX_MEGABYTES}Mb`;
  dispatch(showTimeoutAlert({ type: 'warning', message }));
  return null;
};

/** Resolves to the URI of the video's thumbnail, or to null if none can be created. */
export const createThumbnail =
  ({ path }: MediaFile): AppThunk<Promise<string | null>> =>
  (dispatch) =>
    videoThumbnail.make(path).catch(() => {
      dispatch(FAILURE);
      return null;
    });
