import type { UnknownAction } from '@reduxjs/toolkit';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { downloads, type Download } from '@/platform/downloads';
import type { AppThunk } from '@/store/AppThunk';

interface Options {
  /** What tells her that the file is there. */
  saved: UnknownAction;
  /** What tells her that it could not be written. */
  failed: UnknownAction;
  /** A file of that name stays as it is: it holds the same. One that was cut short is replaced. */
  keepsExisting?: boolean;
}

/** Puts a file into the folder of her downloads, and tells her how that went. */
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
