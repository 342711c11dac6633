import type { Position } from './position';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';

/** The device stands still, wherever a test has put it. */
export const position: Position = {
  isServiceEnabled: async () => standInState.isLocationServiceOn,
  async getCurrent(timeoutMs) {
    if (standInState.position) return standInState.position;
    await new Promise((resolve) => setTimeout(resolve, timeoutMs));
    throw new Error('No position in time');
  },
  openSettings: async () => recorder.record('position', 'openSettings'),
};
