import { Messages } from '@/config/Messages';
import { mediaPicker, type MediaFile } from '@/platform/mediaPicker';
import { videoThumbnail } from '@/platform/videoThumbnail';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';

const MAX_MEGABYTES = 200;

const FAILURE = showErrorText(Messages.requestError);

/** Lets her choose a video. Null when she doesn't, or when it can't be sent. */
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

/** The address of a picture that stands for the video. */
export const createThumbnail =
  ({ path }: MediaFile): AppThunk<Promise<string | null>> =>
  (dispatch) =>
    videoThumbnail.make(path).catch(() => {
      dispatch(FAILURE);
      return null;
    });
