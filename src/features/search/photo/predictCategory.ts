import { sendPhoto } from '@/api/sendPhoto';
import { settings } from '@/config/settings';
import type { AppThunk } from '@/store/AppThunk';
import { logDetectionErrorWithFeature } from './categoryDetectorLog';

export interface CategoryPrediction {
  /** The name of the category; empty or missing when the photo shows no known part. */
  result?: string;
  /** From 0 to 1. */
  confidence: number;
  /** What else it may be, the likeliest first. */
  scoring?: { alias: string; score: number }[];
}

const URL = `${settings.CATEGORY_DETECTOR_URL}/predict`;

/** Sends a JPEG file to the service that recognises the category of the part in it. */
export const predictCategory =
  (path: string): AppThunk<Promise<CategoryPrediction>> =>
  async (dispatch) => {
    try {
      return await dispatch(sendPhoto<CategoryPrediction>(URL, path, 'predictCategory'));
    } catch (error) {
      // Report the failed request here. The caller also reports the failed detection.
      logDetectionErrorWithFeature(error);
      throw error;
    }
  };
