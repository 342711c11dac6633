import { crashLog } from '@/platform/crashLog';

const toError = (reason: unknown) => (reason instanceof Error ? reason : new Error(String(reason)));

/** Sends an analytics event. Errors are logged and never thrown, so that they can't break the app. */
export async function sendReport(send: () => unknown): Promise<void> {
  try {
    await send();
  } catch (reason) {
    // eslint-disable-next-line no-console -- Developers should see the error at once.
    if (__DEV__) console.error(reason);
    await crashLog.recordError(toError(reason), 'report').catch(() => undefined);
  }
}
