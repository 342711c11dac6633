import { isAborted } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';
import type { Download } from '@/platform/downloads';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { escapeHtml } from '@/ui/escapeHtml';
import { saveFile } from '../saveFile';

const failed = (alertMessage: string) => showAlert({ alertHeader: 'Error', alertMessage });

/** Waits for a download, saves the file, and shows the result in an alert. Never rejects. */
export const saveDocument =
  (download: Promise<Download>, { keepsExisting = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const file = await download;
      if (file.bytes.byteLength === 0) throw new Error(`${file.name} is empty`);
      const saved = showAlert({
        alertHeader: 'Download successful',
        alertMessage: `File ${escapeHtml(file.name)} saved to the Download dir`,
      });
      const options = { saved, failed: failed('Unable to save document'), keepsExisting };
      await dispatch(saveFile(file, options));
    } catch (error) {
      // Aborted by a sign-out: nothing to report.
      if (!isAborted(error)) dispatch(failed(Messages.requestError));
    }
  };
