import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type {
  AddressCheckResult,
  AddressType,
  CustomerAddress,
  CustomerProfile,
} from '@/api/records/customer';
import type { GarageCar } from '@/api/records/vehicles';
import {
  ADD_ADDRESS_ATTEMPT,
  ADD_ADDRESS_BILLING_ATTEMPT,
  ADD_ADDRESS_BILLING_ERROR,
  ADD_ADDRESS_BILLING_SUCCESS,
  ADD_ADDRESS_ERROR,
  ADD_ADDRESS_SHIPPING_ATTEMPT,
  ADD_ADDRESS_SHIPPING_ERROR,
  ADD_ADDRESS_SHIPPING_SUCCESS,
  ADD_ADDRESS_SUCCESS,
  CHECK_ADDRESS_ATTEMPT,
  CHECK_ADDRESS_ERROR,
  CHECK_ADDRESS_SUCCESS,
  CLEAR_AUTH_ERRORS,
  CLEAR_RESET_PASSWORD_ERROR,
  COMPLETE_ONBOARDING,
  DELETE_ADDRESS_ERROR,
  DELETE_ADDRESS_SUCCESS,
  GET_ADDRESS_BILLING_BY_TYPE_ATTEMPT,
  GET_ADDRESS_BILLING_BY_TYPE_ERROR,
  GET_ADDRESS_BILLING_BY_TYPE_SUCCESS,
  GET_ADDRESS_SHIPPING_BY_TYPE_ATTEMPT,
  GET_ADDRESS_SHIPPING_BY_TYPE_ERROR,
  GET_ADDRESS_SHIPPING_BY_TYPE_SUCCESS,
  GET_PROFILE_INFO_ATTEMPT,
  GET_PROFILE_INFO_ERROR,
  GET_PROFILE_INFO_SUCCESS,
  LOG_OUT,
  NEED_RELOAD_PHONE_PROVIDER,
  PROMOTE_BIOMETRICS_POPUP,
  RECEIVE_ADD_GARAGE_CAR,
  RECEIVE_CHECK_EMAIL,
  RECEIVE_DEACTIVATE_ACCOUNT,
  RECEIVE_DELETE_GARAGE_CAR,
  RECEIVE_EDIT_GARAGE_CAR,
  RECEIVE_ERROR_ADD_GARAGE_CAR,
  RECEIVE_ERROR_AUTH,
  RECEIVE_ERROR_CHECK_EMAIL,
  RECEIVE_ERROR_DEACTIVATE_ACCOUNT,
  RECEIVE_ERROR_DELETE_GARAGE_CAR,
  RECEIVE_ERROR_EDIT_GARAGE_CAR,
  RECEIVE_ERROR_GARAGE_CARS,
  RECEIVE_ERROR_REGISTER,
  RECEIVE_GARAGE_CARS,
  RECEIVE_REFRESH_TOKEN,
  REQUEST_ADD_GARAGE_CAR,
  REQUEST_AUTH,
  REQUEST_DELETE_GARAGE_CAR,
  REQUEST_EDIT_GARAGE_CAR,
  REQUEST_GARAGE_CARS,
  REQUEST_PASSWORD_RECOVERY,
  SENT_PASSWORD_RECOVERY,
  SET_GEOLOCATION_RESULT,
  SET_USER_DATA,
  SET_USER_INFO,
  SIGN_IN_CUSTOM_TOKEN_ATTEMPT,
  SIGN_IN_CUSTOM_TOKEN_SUCCESS,
  SIGN_IN_SOCIAL_ATTEMPT,
  SIGN_IN_SOCIAL_ERROR,
  SIGN_IN_SOCIAL_SUCCESS,
  SIGNED_UP,
  UPDATE_ADDRESS_ERROR,
  UPDATE_ADDRESS_SUCCESS,
  UPDATE_PROFILE_ATTEMPT,
  UPDATE_PROFILE_ERROR,
  UPDATE_PROFILE_SUCCESS,
} from './actionTypes';
import type { UserState } from './userReducer';

// Signing in and out

export const requestAuth = () => ({ type: REQUEST_AUTH });
export const receiveErrorAuth = (message: string) => ({ type: RECEIVE_ERROR_AUTH, message });
export const receiveErrorRegister = (message: string) => ({
  type: RECEIVE_ERROR_REGISTER,
  message,
});
export const signedUp = () => ({ type: SIGNED_UP });
export const clearErrors = () => ({ type: CLEAR_AUTH_ERRORS });

/** Signs the customer in. Mind that `receiveNewToken` takes its values in another order. */
export const setUserInfo = (
  email: string,
  access_token: string,
  refresh_token: string,
  token_type: string,
  tokenExpires: string,
) => ({ type: SET_USER_INFO, email, access_token, refresh_token, token_type, tokenExpires });

export const receiveNewToken = (
  access_token: string,
  token_type: string,
  refresh_token: string,
  tokenExpires: string,
) => ({ type: RECEIVE_REFRESH_TOKEN, access_token, token_type, refresh_token, tokenExpires });

export const clearUserInfo = () => ({ type: LOG_OUT });

export const signInSocialAttempt = () => ({ type: SIGN_IN_SOCIAL_ATTEMPT, socialPayload: null });
export const signInSocialSuccess = () => ({ type: SIGN_IN_SOCIAL_SUCCESS });
export const signInSocialError = (message: string) => ({ type: SIGN_IN_SOCIAL_ERROR, message });

export const signInCustomToken = () => ({ type: SIGN_IN_CUSTOM_TOKEN_ATTEMPT });
export const signInCustomTokenSuccess = () => ({ type: SIGN_IN_CUSTOM_TOKEN_SUCCESS });

export const receiveCheckEmail = (emailExists: boolean) => ({
  type: RECEIVE_CHECK_EMAIL,
  emailExists,
});
export const receiveErrorCheckEmail = () => ({ type: RECEIVE_ERROR_CHECK_EMAIL });

export const requestRecovery = () => ({ type: REQUEST_PASSWORD_RECOVERY });
export const sentEmailPasswordRecovery = () => ({ type: SENT_PASSWORD_RECOVERY });
export const clearResetPasswordError = () => ({ type: CLEAR_RESET_PASSWORD_ERROR });

// Profile

export const getProfileInfoAttempt = () => ({ type: GET_PROFILE_INFO_ATTEMPT });
export const getProfileInfoSuccess = (profile: CustomerProfile) => ({
  type: GET_PROFILE_INFO_SUCCESS,
  data: { profile },
});
export const getProfileInfoError = () => ({ type: GET_PROFILE_INFO_ERROR });

export const updateProfileAttempt = () => ({ type: UPDATE_PROFILE_ATTEMPT });
export const updateProfileSuccess = (profile: CustomerProfile) => ({
  type: UPDATE_PROFILE_SUCCESS,
  profile,
});
export const updateProfileError = () => ({ type: UPDATE_PROFILE_ERROR });

/** Copies e-mail, names, phone and addresses from the profile to the top level of the user state. */
export const setUserData = (payload: Partial<CustomerProfile>) => ({
  type: SET_USER_DATA,
  payload,
});

export const receiveDeactivateAccount = () => ({ type: RECEIVE_DEACTIVATE_ACCOUNT });
export const receiveErrorDeactivateAccount = () => ({ type: RECEIVE_ERROR_DEACTIVATE_ACCOUNT });

// Addresses

export const getAddressByTypeAttempt = (kind: AddressType) => ({
  type:
    kind === 'shipping'
      ? GET_ADDRESS_SHIPPING_BY_TYPE_ATTEMPT
      : GET_ADDRESS_BILLING_BY_TYPE_ATTEMPT,
});
export const getAddressByTypeSuccess = (kind: AddressType, items: CustomerAddress[]) => ({
  type:
    kind === 'shipping'
      ? GET_ADDRESS_SHIPPING_BY_TYPE_SUCCESS
      : GET_ADDRESS_BILLING_BY_TYPE_SUCCESS,
  items,
});
export const getAddressByTypeError = (kind: AddressType, error: ApiErrorBody) => ({
  type:
    kind === 'shipping' ? GET_ADDRESS_SHIPPING_BY_TYPE_ERROR : GET_ADDRESS_BILLING_BY_TYPE_ERROR,
  error,
});

export const addAddressAttempt = () => ({ type: ADD_ADDRESS_ATTEMPT });
export const addAddressSuccess = () => ({ type: ADD_ADDRESS_SUCCESS });
export const addAddressError = (error: ApiErrorBody) => ({ type: ADD_ADDRESS_ERROR, error });

export const addAddressShippingAttempt = () => ({ type: ADD_ADDRESS_SHIPPING_ATTEMPT });
export const addAddressShippingSuccess = () => ({ type: ADD_ADDRESS_SHIPPING_SUCCESS });
export const addAddressShippingError = (error: ApiErrorBody) => ({
  type: ADD_ADDRESS_SHIPPING_ERROR,
  error,
});

export const addAddressBillingAttempt = () => ({ type: ADD_ADDRESS_BILLING_ATTEMPT });
export const addAddressBillingSuccess = () => ({ type: ADD_ADDRESS_BILLING_SUCCESS });
export const addAddressBillingError = (error: ApiErrorBody) => ({
  type: ADD_ADDRESS_BILLING_ERROR,
  error,
});

export const updateAddressSuccess = () => ({ type: UPDATE_ADDRESS_SUCCESS });
export const updateAddressError = (error: ApiErrorBody) => ({ type: UPDATE_ADDRESS_ERROR, error });

export const deleteAddressSuccess = () => ({ type: DELETE_ADDRESS_SUCCESS });
export const deleteAddressError = (error: ApiErrorBody) => ({ type: DELETE_ADDRESS_ERROR, error });

export const checkAddressAttempt = () => ({ type: CHECK_ADDRESS_ATTEMPT });
export const checkAddressSuccess = (data: AddressCheckResult | null) => ({
  type: CHECK_ADDRESS_SUCCESS,
  data,
});
export const checkAddressError = (error: ApiErrorBody) => ({ type: CHECK_ADDRESS_ERROR, error });

// Garage

export const requestGarageCars = () => ({ type: REQUEST_GARAGE_CARS });
export const receiveGarageCars = (garageCars: GarageCar[]) => ({
  type: RECEIVE_GARAGE_CARS,
  garageCars,
});
export const receiveErrorGarageCars = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_GARAGE_CARS,
  error,
});

export const requestAddGarageCar = () => ({ type: REQUEST_ADD_GARAGE_CAR });
export const receiveAddGarageCar = () => ({ type: RECEIVE_ADD_GARAGE_CAR });
export const receiveErrorAddGarageCar = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ADD_GARAGE_CAR,
  error,
});

export const requestEditGarageCar = () => ({ type: REQUEST_EDIT_GARAGE_CAR });
export const receiveEditGarageCar = () => ({ type: RECEIVE_EDIT_GARAGE_CAR });
export const receiveErrorEditGarageCar = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_EDIT_GARAGE_CAR,
  error,
});

export const requestDeleteGarageCar = () => ({ type: REQUEST_DELETE_GARAGE_CAR });
export const receiveDeleteGarageCar = () => ({ type: RECEIVE_DELETE_GARAGE_CAR });
export const receiveErrorDeleteGarageCar = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_DELETE_GARAGE_CAR,
  error,
});

// Choices that stay on the device

export const completeOnboarding = () => ({ type: COMPLETE_ONBOARDING });
export const completePromoteBiometricsPopup = () => ({ type: PROMOTE_BIOMETRICS_POPUP });

/**
 * True after a first phone number was saved. The backend may have made it a way to sign in, which
 * Firebase reports only after `auth.reload()`.
 */
export const setNeedReloadPhoneProvider = (value: boolean) => ({
  type: NEED_RELOAD_PHONE_PROVIDER,
  value,
});

/** Overwrites only the fields that the payload contains, even with null or undefined. */
export const setGeolocationResult = (
  payload: Partial<
    Pick<UserState, 'geolocationResult' | 'geolocationCoordinates' | 'geolocationConfirmed'>
  >,
) => ({ type: SET_GEOLOCATION_RESULT, payload });
