import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The app store's own dialog for rating the app. */
export interface StoreReview {
  isAvailable(): Promise<boolean>;
  /** True once the dialog was requested. The store tells neither whether it was shown nor the rating. */
  request(): Promise<boolean>;
}

export const storeReview: StoreReview = {
  isAvailable: () => isAvailableAsync(),
  async request() {
    await requestReview();
    return true;
  },
};
