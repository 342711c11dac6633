import { CleverTapService } from '@/analytics/CleverTapService';
import { cleverTap } from '@/platform/cleverTap';
import { storeReview } from '@/platform/storeReview';

/** The customer's property that tells whether she was asked. */
const PROPERTY = 'review_android';

/** Lets the store ask a customer once how she likes the app. */
export async function askForReview(): Promise<void> {
  try {
    if (!(await storeReview.isAvailable())) return;
    const answer = await cleverTap.getProfileProperty(PROPERTY);
    if (answer && String(answer) !== '0') return;
    if (await storeReview.request()) CleverTapService.setUserProperties({ [PROPERTY]: '1' });
  } catch {
    // She can be asked after another order.
  }
}
