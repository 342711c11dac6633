import { withTimeout } from '@/platform/withTimeout';
import type { AppThunk } from '@/store/AppThunk';
import { checkAppStatus } from './checkAppStatus';
import { deferInitialLink } from './deferInitialLink';
import { isUpdateRequired } from './isUpdateRequired';
import { loadCarMakers, loadCustomer } from './loadStartData';

export interface StartupState {
  /** What the customer waits for. */
  step?: 'version' | 'server' | 'data';
  /** What keeps the app from opening. Maintenance may end by itself. */
  problem?: 'updateRequired' | 'unsupported' | 'maintenance' | 'noData';
  /** Nothing more happens until the customer tries again. */
  canRetry?: boolean;
}

const VERSION_CHECK_MS = 5000;
const CAR_MAKERS_WAIT_MS = 500;
/** After this time the app opens without the profile, which goes on loading. */
const PROFILE_MS = 10_000;

/** Checks whether the app may open and loads what it needs. Returns whether it is ready. */
export const runStartupChecks =
  (show: (state: StartupState) => void): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    show({ step: 'version' });
    if (await withTimeout(isUpdateRequired(), VERSION_CHECK_MS, false)) {
      show({ problem: 'updateRequired' });
      return false;
    }

    show({ step: 'server' });
    const initialUrl = dispatch(deferInitialLink()).catch(() => undefined);
    const carMakers = dispatch(loadCarMakers());
    const customer = withTimeout(dispatch(loadCustomer()), PROFILE_MS, undefined);
    const status = await dispatch(checkAppStatus());
    if (status === 'open') show({ step: 'data' });
    // If the car makers load, the app opens anyway: don't let the problem flash up before that.
    else if (!(await withTimeout(carMakers, CAR_MAKERS_WAIT_MS, false))) show({ problem: status });

    const [hasCarMakers] = await Promise.all([carMakers, customer, initialUrl]);
    if (getState().core.appStatusError?.status === 406) {
      show({ problem: 'unsupported' });
      return false;
    }
    if (!hasCarMakers) {
      show({ problem: status === 'maintenance' ? status : 'noData', canRetry: true });
    }
    return hasCarMakers;
  };
