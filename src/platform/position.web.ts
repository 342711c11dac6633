import type { Position } from './position';
import { recorder } from './recorder.web';
import { outside } from './standIns.web';

/** The device stands still, wherever a test has put it. */
export const position: Position = {
  isServiceEnabled: async () => outside.isLocationServiceOn,
  async getCurrent(timeoutMs) {
    if (outside.position) return outside.position;
    await new Promise((resolve) => setTimeout(resolve, timeoutMs));
    throw new Error('No position in time');
  },
  openSettings: async () => recorder.record('position', 'openSettings'),
};
