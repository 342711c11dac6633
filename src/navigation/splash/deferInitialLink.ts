import { AppState } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { redactUrl } from '@/api/redactUrl';
import { cleverTap } from '@/platform/cleverTap';
import { getMessageUrl } from '@/platform/getMessageUrl';
import { links } from '@/platform/links';
import { messaging } from '@/platform/messaging';
import { withTimeout } from '@/platform/withTimeout';
import type { AppThunk } from '@/store/AppThunk';
import { deferLink } from '../deferLink';

/** CleverTap may never respond. */
const CLEVER_TAP_TIMEOUT_MS = 1000;

const describe = (url: string | null) => (url ? redactUrl(url) : 'null');

let isStored = false;

// Android may close the activity but keep the JavaScript running: the next start may have another link.
AppState.addEventListener('change', (state) => {
  if (state === 'background') isStored = false;
});

/**
 * Stores the link that the app was opened with until the home page is reached. Does so only once, even
 * if the startup checks run again.
 */
export const deferInitialLink = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (isStored) return;
  isStored = true;
  const systemUrl = await links.getInitialUrl();
  CrashlyticsService.log(`Splash/initialURL ${describe(systemUrl)}`);
  const pushUrl = await withTimeout(cleverTap.getInitialUrl(), CLEVER_TAP_TIMEOUT_MS, null);
  CrashlyticsService.log(`Splash/CTInitialUrl ${describe(pushUrl)}`);
  const message = await messaging.getInitialNotification();

  const url = pushUrl || systemUrl || getMessageUrl(message);
  if (!url) return;
  CleverTapService.recordEvent('Initial URL', { url: redactUrl(url) });
  await dispatch(deferLink(url));
};
