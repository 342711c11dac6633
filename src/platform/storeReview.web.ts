import { recorder } from './recorder.web';
import type { StoreReview } from './storeReview';

export const storeReview: StoreReview = {
  isAvailable: async () => true,
  async request() {
    recorder.record('storeReview', 'request');
    return true;
  },
};
