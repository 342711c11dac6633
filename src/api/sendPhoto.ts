import { createPhotoForm } from '@/platform/createPhotoForm';
import type { AppThunk } from '@/store/AppThunk';
import { axios } from './patchedAxios';
import { requestHeaders } from './requestHeaders';

const TIMEOUT_MS = 30_000;

/**
 * Uploads a photo to one of the image recognition services. Rejects on any failure. `endpoint` names
 * the request in error messages.
 */
export const sendPhoto =
  <Reply>(url: string, path: string, endpoint: string): AppThunk<Promise<Reply>> =>
  async (_dispatch, getState) => {
    if (!path) throw new Error(`${endpoint}: fileUri is missing`);
    const name = path.split('/').at(-1) || 'photo.jpg';
    const form = await createPhotoForm(path, name);
    const headers = requestHeaders(getState(), { url, endpoint }, { bodyFormData: true });
    const { data } = await axios.post<Reply>(url, form, { headers, timeout: TIMEOUT_MS });
    return data;
  };
