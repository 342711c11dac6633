import { deviceStorage } from '@/platform/deviceStorage';
import { isRecord } from '@/platform/isRecord';

const KEY = 'requestedPartIds';
const DAY = 86_400_000;

/** The time of each customer's last request for a part, by customer id and part id. */
type Requests = Record<string, Record<string, number> | undefined>;

function readRequests(): Requests {
  try {
    const saved: unknown = JSON.parse(deviceStorage.getString(KEY) ?? '');
    return isRecord(saved) ? (saved as Requests) : {};
  } catch {
    return {};
  }
}

/** Whether the customer has requested a notification for the part within the last day. */
export function wasRequested(userId: number | undefined, partId: number): boolean {
  const requestedAt = userId && readRequests()[userId]?.[partId];
  return Boolean(requestedAt) && Date.now() - Number(requestedAt) < DAY;
}

export function rememberRequest(userId: number, partId: number): void {
  const requests = readRequests();
  const own = { ...requests[userId], [partId]: Date.now() };
  deviceStorage.set(KEY, JSON.stringify({ ...requests, [userId]: own }));
}
