import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own dialog in which she rates the app. */
export interface StoreReview {
  isAvailable(): Promise<boolean>;
  /** Whether the store was asked to show it. It tells neither whether it did nor what she said. */
  request(): Promise<boolean>;
}

export const storeReview: StoreReview = {
  isAvailable: () => isAvailableAsync(),
  async request() {
    await requestReview();
    return true;
  },
};
