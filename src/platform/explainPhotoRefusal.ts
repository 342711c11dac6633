import { Platform } from 'react-native';
import { PERMISSIONS, request } from 'react-native-permissions';
import { getErrorCode } from './AuthError';
import { offerSettings } from './offerSettings';

/** Whether the system will no longer ask for the access that the customer has just refused. */
async function isBlocked(): Promise<boolean> {
  if (Platform.OS === 'ios') return true;
  // Where Android would ask again, `request` calls this function first, and `false` prevents the question.
  const status = await request(PERMISSIONS.ANDROID.WRITE_EXTERNAL_STORAGE, async () => false);
  return status === 'blocked';
}

/**
 * Takes the result of the image picker's gallery, camera or cropper, and returns it unchanged. If it rejects
 * because only the system's settings can grant access to the photos, an alert offers to open them.
 */
export function explainPhotoRefusal<Result>(result: Promise<Result>): Promise<Result> {
  result
    .catch(async (error: unknown) => {
      if (getErrorCode(error) !== 'E_NO_LIBRARY_PERMISSION' || !(await isBlocked())) return;
      const message = 'Please, grant access to photos and files, then try again.';
      await offerSettings('Photo Permission Blocked', message);
    })
    .catch(() => undefined);
  return result;
}
