import { getPerformance, trace } from '@react-native-firebase/perf';

export interface Trace {
  stop(): void;
}

/** Firebase Performance: how long a named piece of work takes on customers' devices. */
export interface Performance {
  startTrace(name: string): Trace;
}

export const performance: Performance = {
  startTrace(name) {
    const started = trace(getPerformance(), name);
    started.start();
    return started;
  },
};
