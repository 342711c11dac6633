import { isAborted } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';
import type { Download } from '@/platform/downloads';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { escapeHtml } from '@/ui/escapeHtml';
import { saveFile } from '../saveFile';

const failed = (alertMessage: string) => showAlert({ alertHeader: 'Error', alertMessage });

/** Saves a file as soon as it has come, and tells the customer how that went. Never fails. */
export const saveDocument =
  (coming: Promise<Download>, keepsExisting = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const file = await coming;
      if (file.bytes.byteLength === 0) throw new Error(`${file.name} is empty`);
      const saved = showAlert({
        alertHeader: 'Download successful',
        alertMessage: `File ${escapeHtml(file.name)} saved to the Download dir`,
      });
      const options = { saved, failed: failed('Unable to save document'), keepsExisting };
      await dispatch(saveFile(file, options));
    } catch (error) {
      // Given up is what she has signed out from.
      if (!isAborted(error)) dispatch(failed(Messages.requestError));
    }
  };
