import { coreApi } from '@/api/coreApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';

/** After one of these statuses, the request isn't repeated until the app restarts. */
const LASTING_REFUSALS = [406, 499, 500];

const isUnsupported = ({ core }: RootState) => core.appStatusError?.status === 406;

/** Whether the backend is open, and open for this version of the app. */
export const checkAppStatus =
  (): AppThunk<Promise<'open' | 'maintenance' | 'unsupported'>> => async (dispatch, getState) => {
    const { status = 0 } = getState().core.appStatusError ?? {};
    if (!LASTING_REFUSALS.includes(status)) {
      const request = coreApi.endpoints.getAppStatus.initiate(undefined, FORCE_REFETCH);
      const { data } = await dispatch(request);
      if (data) return 'open';
    }
    return isUnsupported(getState()) ? 'unsupported' : 'maintenance';
  };
