import type { UnknownAction } from '@reduxjs/toolkit';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { downloads, type Download } from '@/platform/downloads';
import type { AppThunk } from '@/store/AppThunk';

interface Options {
  /** Dispatched once the file is saved. */
  saved: UnknownAction;
  /** Dispatched if the file can't be saved. */
  failed: UnknownAction;
  /** Keep an existing file of the same name, unless it is smaller: then it is incomplete. */
  keepsExisting?: boolean;
}

/** Saves a file in the phone's downloads folder, then dispatches `saved` or `failed`. */
export const saveFile =
  (file: Download, { saved, failed, keepsExisting = false }: Options): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { name, bytes } = file;
      const isThere = keepsExisting && (await downloads.sizeOf(name)) >= bytes.byteLength;
      if (!isThere) await downloads.save(file);
    } catch (error) {
      if (error instanceof Error) CrashlyticsService.recordError(error, 'saveFile');
      dispatch(failed);
      return;
    }
    dispatch(saved);
  };
