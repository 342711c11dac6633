import { crashLog } from '@/platform/crashLog';

const toError = (reason: unknown) => (reason instanceof Error ? reason : new Error(String(reason)));

/**
 * Sends a report, which nobody in the app waits for. What goes wrong with it is logged and stops
 * nothing that the customer does.
 */
export async function sendReport(send: () => unknown): Promise<void> {
  try {
    await send();
  } catch (reason) {
    // eslint-disable-next-line no-console -- Who works on the app is to see the mistake at once.
    if (__DEV__) console.error(reason);
    await crashLog.recordError(toError(reason), 'report').catch(() => undefined);
  }
}
