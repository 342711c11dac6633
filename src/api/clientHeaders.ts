import { md5 } from 'js-md5';
import { deviceInfo } from '@/platform/deviceInfo';
import type { CoreState } from '@/store/coreSlice';
import { BUILD_NUMBER } from './buildNumber';
import { getDebugModeLevel } from './getDebugModeLevel';

/** Identifies the app, the device and the time of a request, with a signature that the backend checks. */
export function clientHeaders(core: CoreState): Record<string, string> {
  const sentAt = new Date();
  const seconds = Math.floor(sentAt.getTime() / 1000);
  const debugLevel = getDebugModeLevel(core);
  return {
    'X-Tar-Sign': md5(`${seconds} ${deviceInfo.uniqueId}`),
    'X-Client-App': 'app_android',
    'X-Client-Build': BUILD_NUMBER,
    'X-Client-Id': deviceInfo.uniqueId,
    'X-Client-Version': deviceInfo.appVersion,
    'X-Date': sentAt.toISOString(),
    ...(debugLevel > 0 && { 'X-Debug': String(debugLevel) }),
  };
}
