import { deviceInfo } from '@/platform/deviceInfo';

/** The app's page in the phone's store, where the customer can update it. */
export interface StorePage {
  store: string;
  url: string;
}

export const storePage: StorePage = {
  store: 'Google Play Store',
  url: `market://details?id=${deviceInfo.packageName}`,
};
