/*
 * Keeps part ids as one JSON array in the device storage; a change reads the whole list and writes
 * a new one.
 */
import { deviceStorage } from '@/platform/deviceStorage';

export const RECENTLY_VIEWED_PARTS_KEY = 'recently_viewed_parts';
const MOST_KEPT = 30;

/** The ids of the parts whose pages were opened on this device, the newest first. */
export function getRecentlyViewedParts(): number[] {
  // Text that isn't valid JSON makes the parser throw, and counts as an empty list.
  try {
    const saved: unknown = JSON.parse(deviceStorage.getString(RECENTLY_VIEWED_PARTS_KEY) ?? '');
    return Array.isArray(saved) ? saved : [];
  } catch {
    return [];
  }
}

export function setRecentlyViewedPart(partId: number): void {
  // Drop the id before adding it in front: 7 turns [9, 7, 3] into [7, 9, 3].
  const others = getRecentlyViewedParts().filter((id) => id !== partId);
  const newestFirst = [partId, ...others].slice(0, MOST_KEPT);
  deviceStorage.set(RECENTLY_VIEWED_PARTS_KEY, JSON.stringify(newestFirst));
}

export function removeRecentlyViewedParts(partIds: number[]): void {
  if (partIds.length === 0) return;
  const others = getRecentlyViewedParts().filter((id) => !partIds.includes(id));
  deviceStorage.set(RECENTLY_VIEWED_PARTS_KEY, JSON.stringify(others));
}
