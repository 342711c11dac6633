import type { Performance } from './performance';
import { recorder } from './recorder.web';

export const performance: Performance = {
  startTrace(name) {
    recorder.record('performance', 'startTrace', name);
    return { stop: () => recorder.record('performance', 'stopTrace', name) };
  },
};
