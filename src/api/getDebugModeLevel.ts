import { remoteConfig } from '@/platform/remoteConfig';
import type { CoreState } from '@/store/coreSlice';

/** The level chosen on the device, else the one that the remote configuration asks for. */
export function getDebugModeLevel({ debugMode }: Pick<CoreState, 'debugMode'>): number {
  return debugMode ?? remoteConfig.getNumber('flag_debug_mode');
}
