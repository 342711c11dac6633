import { AppState } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { AppThunk } from '@/store/AppThunk';

let keptUrl: string | undefined;

// The customer may open the same link again later.
AppState.addEventListener('change', (state) => {
  if (state === 'background') keptUrl = undefined;
});

/**
 * Stores a link that arrives before the home page is reached, to be opened there. Ignores the same link
 * the second time, as a phone may report the link that opened the app twice.
 */
export const deferLink =
  (url: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (url === keptUrl) return;
    keptUrl = url;
    await dispatch(navigateByUrl({ url, initial: true }));
  };
