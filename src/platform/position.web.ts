import type { Position } from './position';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';

/** As on a phone, which rarely finds its position within a second. */
const SEARCH_MS = 1500;

/** The device stands still, wherever a test has put it. */
export const position: Position = {
  isServiceEnabled: async () => standInState.isLocationServiceOn,
  async getCurrent(timeoutMs) {
    const found = timeoutMs > SEARCH_MS ? standInState.position : null;
    await new Promise((resolve) => setTimeout(resolve, found ? SEARCH_MS : timeoutMs));
    if (!found) throw new Error('No position in time');
    return found;
  },
  openSettings: async () => recorder.record('position', 'openSettings'),
};
