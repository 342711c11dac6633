import { crashLog } from '@/platform/crashLog';
import { createSafeService } from './createSafeService';

/** The log of what the customer did and of what went wrong; it comes with each crash report. */
export const CrashlyticsService = createSafeService({
  setCrashlyticsCollectionEnabled: crashLog.setCollectionEnabled,
  log: crashLog.log,
  setAttribute: crashLog.setAttribute,
  setAttributes: crashLog.setAttributes,
  setUserId: crashLog.setUserId,
  recordError: crashLog.recordError,
});
