import { getMainRoute } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { biometrics } from '@/platform/biometrics';
import { deviceInfo } from '@/platform/deviceInfo';
import { completePromoteBiometricsPopup, updateProfileSuccess } from '@/store/accountActions';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { selectPromoteBiometricsPopup } from '@/store/selectors';
import { biometricsApi } from './biometricsApi';

const { registerPublicKey, unlinkCredentials } = biometricsApi.endpoints;

const SENSOR_NAMES = { FaceID: 'Face ID', TouchID: 'Touch ID', Biometrics: 'Biometrics' };

/** Makes new keys and has the backend know them. A failure leaves none behind. */
const registerDevice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const publicKey = await biometrics.createKeys();
    await dispatch(registerPublicKey.initiate(publicKey, { track: false })).unwrap();
  } catch (error) {
    await biometrics.deleteKeys().catch(() => undefined);
    throw error;
  }
  const { profile } = getState().user;
  if (profile) dispatch(updateProfileSuccess({ ...profile, hasDevicePublicKey: true }));
};

/** From now on the customer can sign in on this phone by her fingerprint, if she gives it. */
export const enableBiometrics = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    if (!(await biometrics.prompt('Enable biometrics sign in'))) return;
    await dispatch(registerDevice());
    dispatch(showTimeoutAlert({ type: 'warning', message: 'Sign in method connected' }));
  } catch (error) {
    const message = (error instanceof Error && error.message) || Messages.biometricsError;
    dispatch(showErrorText(message));
  }
};

export const disableBiometrics = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    if (!(await biometrics.deleteKeys())) return;
    // Without this phone's half the backend's is of no use, whether or not it hears of that.
    const { error } = await dispatch(unlinkCredentials.initiate(undefined, { track: false }));
    if (error) return;
    dispatch(showTimeoutAlert({ type: 'warning', message: 'Sign in method disconnected' }));
  } catch {
    dispatch(showErrorText(Messages.biometricsError));
  }
};

/** Offers a customer who has signed in to do it by fingerprint the next time. It is done once only. */
export const offerBiometrics = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectPromoteBiometricsPopup(getState()) || deviceInfo.isEmulator) return;
  const sensor = await biometrics.getSensor().catch(() => undefined);
  if (!sensor || (await biometrics.hasKeys().catch(() => true))) return;
  if (getMainRoute()?.name === 'Checkout') return;

  dispatch(completePromoteBiometricsPopup());
  try {
    const hasAgreed = await biometrics.prompt(`Use ${SENSOR_NAMES[sensor]} to log in next time?`);
    if (!hasAgreed) throw new Error('Refused');
    await dispatch(registerDevice());
    const message = 'Next time you can use Biometrics to sign in!';
    dispatch(showTimeoutAlert({ type: 'success', message }));
  } catch {
    const message = 'You can connect Biometrics later in My Profile';
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  }
};
