/*
 * Gets one photo from the gallery or the camera and makes it ready to attach. Both sources resolve
 * to null instead of rejecting when the picker fails, so a caller needs just one check before it
 * passes the file to preparePhoto. That step checks size and duplicates, converts if needed, and
 * resolves to the file to keep or to null.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { FirebaseService } from '@/analytics/FirebaseService';
import { Messages } from '@/config/Messages';
import { getErrorCode } from '@/platform/AuthError';
import { imageConversion } from '@/platform/imageConversion';
import { links } from '@/platform/links';
import { mediaPicker, type MediaFile } from '@/platform/mediaPicker';
import { permissions } from '@/platform/permissions';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { isAttached, type ReturnPhoto } from './ReturnPhoto';

const MAX_MEGABYTES = 10;

/** Opens the gallery. Resolves to null if no photo was chosen. */
export async function openImageLibrary(): Promise<MediaFile | null> {
  CrashlyticsService.log('launchImageLibrary_start');
  try {
    return await mediaPicker.pickPhoto();
  } catch (error) {
    CrashlyticsService.recordError(new Error(getErrorCode(error)), 'rma_bulk_error');
    return null;
  } finally {
    CrashlyticsService.log('launchImageLibrary_finish');
  }
}

/** Opens the camera, if the customer allows that. Resolves to null if no photo was taken. */
export const openPhotoCamera = (): AppThunk<Promise<MediaFile | null>> => async (dispatch) => {
  const known = await permissions.check('camera');
  // Only "denied" leads to a prompt. "blocked" opens the app settings instead and still ends in
  // null, so the customer has to start again after changing the permission.
  const status = known === 'denied' ? await permissions.request('camera') : known;
  if (status === 'unavailable') dispatch(showErrorText('Camera is not available'));
  if (status === 'blocked') await links.openAppSettings();
  if (status !== 'granted' && status !== 'limited') return null;
  try {
    return await mediaPicker.takePhoto();
  } catch (error) {
    FirebaseService.logEvent('rma_camera_error', {
      errorCode: getErrorCode(error),
      errorMessage: error instanceof Error ? error.message : String(error),
    });
    return null;
  }
};

/**
 * Converts a photo to WebP, in which photos are stored. If the photo can't be attached, shows why and
 * resolves to null.
 */
export const preparePhoto =
  (
    picked: MediaFile,
    photos: ReturnPhoto[],
    setIsConverting: (isConverting: boolean) => void,
  ): AppThunk<Promise<MediaFile | null>> =>
  async (dispatch) => {
    const refuse = (message: string) => {
      dispatch(showErrorText(message));
      return null;
    };
    const refuseAttached = () =>
      refuse("You've already attached this photo, please use another one");

    // The limit is 10 * 1024 * 1024 = 10,485,760 bytes, and a photo of exactly that size passes. A
    // missing or zero size is refused with the same message.
    if (!picked.size || picked.size > MAX_MEGABYTES * 1024 * 1024) {
      return refuse(`Photo is bigger than ${MAX_MEGABYTES}Mb`);
    }
    if (isAttached(picked, photos)) return refuseAttached();
    if (picked.mime.toLowerCase().includes('webp')) return picked;
    setIsConverting(true);
    try {
      const converted = await imageConversion.toWebp(picked.path);
      // Compare again after the conversion: attached photos keep their converted file, which the
      // picked original may not match.
      return isAttached(converted, photos) ? refuseAttached() : converted;
    } catch {
      return refuse(Messages.requestError);
    } finally {
      // Runs after a refusal or an error too, so the busy state can't get stuck.
      setIsConverting(false);
    }
  };
