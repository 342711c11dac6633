import { toErrorBody, isAborted } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';
import { downloads } from '@/platform/downloads';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { returnsApi } from '../returnsApi';

/** Saves the label that the customer has to put into a self-shipped package. Never rejects. */
export const saveSelfShipLabel =
  (returnId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { downloadSelfShipLabel } = returnsApi.endpoints;
    const name = `self-ship-label-${returnId}.pdf`;
    try {
      const request = downloadSelfShipLabel.initiate({ id: returnId }, { track: false });
      const bytes = await dispatch(request).unwrap();
      if (bytes.byteLength === 0) throw new Error('Empty PDF file');
      await downloads.save({
        name,
        bytes,
        mimeType: 'application/pdf',
        notice: { title: name, description: 'Self ship label' },
      });
    } catch (error) {
      if (isAborted(error)) return;
      const reason = error instanceof Error ? error.message : toErrorBody(error).detail;
      dispatch(showErrorText(reason || Messages.requestError));
      return;
    }
    dispatch(showTimeoutAlert({ type: 'success', message: `File ${name} saved to Downloads` }));
  };
