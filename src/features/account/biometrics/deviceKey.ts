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

/** Creates a key pair and registers the public key with the shop. If that fails, the keys are deleted. */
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

/** Turns on the sign-in by fingerprint on this phone, unless the customer declines the prompt. */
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
    // Ignore a failure: without the phone's private key, the shop's public key is useless anyway.
    const { error } = await dispatch(unlinkCredentials.initiate(undefined, { track: false }));
    if (error) return;
    dispatch(showTimeoutAlert({ type: 'warning', message: 'Sign in method disconnected' }));
  } catch {
    dispatch(showErrorText(Messages.biometricsError));
  }
};

/** After a sign-in, offers to use the fingerprint next time. The offer is made only once. */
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
