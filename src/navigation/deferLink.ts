import { AppState } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { AppThunk } from '@/store/AppThunk';

let keptUrl: string | undefined;

// She may come back by the same link.
AppState.addEventListener('change', (state) => {
  if (state === 'background') keptUrl = undefined;
});

/**
 * Puts a link by that comes before the home page is reached, which follows it. A phone may tell twice
 * of the one that opened the app.
 */
export const deferLink =
  (url: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (url === keptUrl) return;
    keptUrl = url;
    await dispatch(navigateByUrl({ url, initial: true }));
  };
