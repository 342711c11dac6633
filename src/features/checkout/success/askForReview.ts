import { CleverTapService } from '@/analytics/CleverTapService';
import { cleverTap } from '@/platform/cleverTap';
import { storeReview } from '@/platform/storeReview';

/** The CleverTap profile property that is set once the customer was asked for a review. */
const PROPERTY = 'review_android';

/** Opens the app store's review dialog, once for each customer. */
export async function askForReview(): Promise<void> {
  try {
    if (!(await storeReview.isAvailable())) return;
    const value = await cleverTap.getProfileProperty(PROPERTY);
    if (value && String(value) !== '0') return;
    if (await storeReview.request()) CleverTapService.setUserProperties({ [PROPERTY]: '1' });
  } catch {
    // Ignore the error: the next order tries again.
  }
}
