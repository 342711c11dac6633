import { network } from '@/platform/network';

/** Right after the app comes back to the front the first reading may still be the old one. */
export async function checkInternet(attempts = 10): Promise<boolean> {
  try {
    const { isConnected, isInternetReachable } = await network.refresh();
    if (isConnected && isInternetReachable !== false) return true;
    const readings = await Promise.all(Array.from({ length: attempts }, () => network.refresh()));
    return readings.at(-1)?.isInternetReachable === true;
  } catch {
    return false;
  }
}
