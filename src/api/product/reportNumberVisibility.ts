import { CleverTapService } from '@/analytics/CleverTapService';
import { deviceStorage } from '@/platform/deviceStorage';
import type { PartInfo } from '../records/parts';
import { isMasked } from './isMasked';

const REPORTED_AT = 'pn_show';
const DAY = 86_400_000;

/** Tells the engagement service, once a day, whether the customer sees part numbers whole. */
export function reportNumberVisibility({ number }: PartInfo): void {
  const now = Date.now();
  const reportedAt = Number(deviceStorage.getString(REPORTED_AT) ?? 0);
  if (now - DAY <= reportedAt) return;
  deviceStorage.set(REPORTED_AT, String(now));
  CleverTapService.setUserProperties({ pnvis: isMasked(number) ? 'no' : 'yes' });
}
