import { deviceInfo } from '@/platform/deviceInfo';

/** Where she finds the newest version of the app. */
export interface StorePage {
  store: string;
  url: string;
}

export const storePage: StorePage = {
  store: 'Google Play Store',
  url: `market://details?id=${deviceInfo.packageName}`,
};
