import { sendPhoto } from '@/api/sendPhoto';
import { settings } from '@/config/settings';

export interface PlateRecognitionResult {
  /** Empty or missing when the photo shows no number plate. */
  numberplate?: string;
  /** From 0 to 1. */
  confidence: number;
  is_valid_format: boolean;
  processing_time_ms: number;
  type: string;
}

/** Sends a JPEG file to the service that reads the number plate in it. */
export const recognizeNumberPlate = (path: string) =>
  sendPhoto<PlateRecognitionResult>(
    `${settings.NUMBER_PLATE_DETECTOR_URL}/recognize`,
    path,
    'recognizeNumberPlate',
  );
