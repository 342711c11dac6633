/*
 * Computes the next account state from the previous one and an action: sign-in, token, profile,
 * addresses, garage and a few settings of the device. Requests mostly follow one pattern, in which
 * the attempt raises a loading flag and the success or the error lowers it. Some flags are shared
 * between flows; `updateProfileIsFetching`, for one, covers profile writes, address writes and
 * loads of address lists. The values in `guest` serve both as part of the initial state and as the
 * reset at sign-out, so what is in neither `guest` nor `notWaiting` outlives the customer's
 * session. State is never changed in place: a handled action gets a new object.
 */
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type {
  AddressCheckResult,
  CustomerAddress,
  CustomerProfile,
  GeoPoint,
} from '@/api/records/customer';
import type { RecentSearch } from '@/api/records/lookwell';
import type { GeolocationResult } from '@/api/records/places';
import type { GarageCar } from '@/api/records/vehicles';
import type * as accountActions from './accountActions';
import type { ActionOf } from './ActionOf';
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
  RECEIVE_DELETE_GARAGE_CAR,
  RECEIVE_EDIT_GARAGE_CAR,
  RECEIVE_ERROR_ADD_GARAGE_CAR,
  RECEIVE_ERROR_AUTH,
  RECEIVE_ERROR_CHECK_EMAIL,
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
  SET_MANUAL_SEARCH_LIST,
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
import type { setManualSearchList } from './smartSearchActions';

/** The data of the signed-in customer. A sign-out resets all of it. */
interface CustomerState {
  /** The bearer token; null for a guest, undefined while the secure storage is being read. */
  access_token: string | null | undefined;
  /** An ISO time in UTC. */
  tokenExpires: string | 0;
  /**
   * This and the identity fields below are filled from `SET_USER_DATA`, apart from `profile`,
   * which has its own actions. Writing one doesn't update the other. The e-mail is also set by
   * `SET_USER_INFO`.
   */
  email: string;
  first_name: string | null;
  last_name: string | null;
  phone: string | null;
  addresses: CustomerProfile['addresses'] | null;
  car_name: string | null;
  car_link: string | null;
  vos_link: string | null;
  profile: CustomerProfile | null;
  /** A sign-in, a registration or a load of the profile is under way. */
  isFetching: boolean;
  /**
   * Set by a refused sign-in, which clears `registerError` at the same time. A refused
   * registration does the reverse, so the two messages don't stand together.
   */
  authError: string;
  registerError: string;
  signInSocialError: string | null;
  /**
   * Raised once the recovery message was sent; a sign-in, a registration or an explicit clear
   * lowers it again.
   */
  sentRecoveryMessage: boolean;
  /**
   * Emptied as soon as a new load starts, so an empty list may also mean that the load is still
   * running or has failed.
   */
  shippingAddress: CustomerAddress[];
  billingAddress: CustomerAddress[];
  getShippingAddressIsFetching: boolean;
  getBillingAddressFetching: boolean;
  garageCars: GarageCar[];
}

export interface UserState extends CustomerState {
  /** While this is true, no request renews the token. Nothing sets it to true. */
  refreshTokenIsFetching: boolean;
  /**
   * Kept from the start of a social sign-in through an error, and dropped when the sign-in
   * succeeds.
   */
  socialPayload: Record<string, unknown> | null;
  /**
   * Also lowered when a sign-in starts or is refused, not just when the recovery message was sent.
   */
  recoveryIsFetching: boolean;
  /** The profile or an address is being written, or an address list loaded. */
  updateProfileIsFetching: boolean;
  /**
   * Missing from the initial state: undefined until the first attempt, null once cleared.
   */
  addAddressShippingError?: ApiErrorBody | null;
  addAddressBillingError?: ApiErrorBody | null;
  /**
   * The result of the last check stays while a new one runs. Success replaces it and an error sets
   * it to null.
   */
  pinInfo: AddressCheckResult | null;
  pinInfoLoading: boolean;
  pinInfoError: ApiErrorBody | null;
  garageCarsLoading: boolean;
  garageCarsError: ApiErrorBody | null;
  addGarageCarItemLoading: boolean;
  editGarageCarItemLoading: boolean;
  deleteGarageCarItemLoading: boolean;
  /** The slides of the first launch were completed or skipped. */
  onboarding: boolean;
  /** The offer to sign in by fingerprint was made. */
  promoteBiometricsPopup?: boolean;
  needReloadPhoneProvider: boolean;
  /** Newest first. */
  manualSearchList: RecentSearch[];
  geolocationResult?: GeolocationResult | null;
  geolocationCoordinates: GeoPoint | null;
  geolocationConfirmed: boolean;
}

/**
 * Typed as the full `CustomerState`, so a new required customer field won't compile until it has a
 * reset value here.
 */
const guest: CustomerState = {
  access_token: null,
  tokenExpires: 0,
  email: '',
  first_name: null,
  last_name: null,
  phone: null,
  addresses: null,
  car_name: null,
  car_link: null,
  vos_link: null,
  profile: null,
  isFetching: false,
  authError: '',
  registerError: '',
  signInSocialError: null,
  sentRecoveryMessage: false,
  shippingAddress: [],
  billingAddress: [],
  getShippingAddressIsFetching: false,
  getBillingAddressFetching: false,
  garageCars: [],
};

/**
 * The optional fields are left out on purpose of the type: they start as undefined until an action
 * sets them.
 */
export const initialState: UserState = {
  ...guest,
  refreshTokenIsFetching: false,
  socialPayload: null,
  recoveryIsFetching: false,
  updateProfileIsFetching: false,
  pinInfo: null,
  pinInfoLoading: false,
  pinInfoError: null,
  garageCarsLoading: false,
  garageCarsError: null,
  addGarageCarItemLoading: false,
  editGarageCarItemLoading: false,
  deleteGarageCarItemLoading: false,
  onboarding: false,
  needReloadPhoneProvider: false,
  manualSearchList: [],
  geolocationResult: null,
  geolocationCoordinates: null,
  geolocationConfirmed: false,
};

/**
 * `satisfies` rejects names that aren't in the state but doesn't notice a missing one, so a new
 * loading flag has to be added here by hand.
 */
export const busyFields = [
  'isFetching',
  'refreshTokenIsFetching',
  'recoveryIsFetching',
  'updateProfileIsFetching',
  'getShippingAddressIsFetching',
  'getBillingAddressFetching',
  'pinInfoLoading',
  'garageCarsLoading',
  'addGarageCarItemLoading',
  'editGarageCarItemLoading',
  'deleteGarageCarItemLoading',
] satisfies (keyof UserState)[];

/**
 * The token and its expiry are kept in the phone's secure storage instead. `sentRecoveryMessage`
 * matters only right after the e-mail was sent.
 */
export const unsavedFields = [
  'access_token',
  'tokenExpires',
  'socialPayload',
  'sentRecoveryMessage',
] satisfies (keyof UserState)[];

/**
 * Accepts the actions of the account creators plus the one for the manual search list. The cases
 * build their result from spreads in which the later entry wins, so `...state` has to come first.
 */
export function userReducer(
  state = initialState,
  action: ActionOf<typeof accountActions> | ReturnType<typeof setManualSearchList>,
): UserState {
  switch (action.type) {
    // Starts clean: messages of an earlier refusal go away, and a recovery that was still marked
    // as running no longer counts.
    case REQUEST_AUTH:
      return { ...state, ...noAuthErrors, isFetching: true, recoveryIsFetching: false };
    // Ends both waits, for the sign-in and for the password recovery, since either may have been
    // the one that was pending.
    case RECEIVE_ERROR_AUTH: {
      const authError = action.message;
      const ended = { isFetching: false, recoveryIsFetching: false };
      return { ...state, ...ended, authError, registerError: '' };
    }
    case RECEIVE_ERROR_REGISTER:
      return { ...state, isFetching: false, authError: '', registerError: action.message };
    case SIGNED_UP:
      return { ...state, ...noAuthErrors, isFetching: false, sentRecoveryMessage: false };
    // Clears the social error too, which `noAuthErrors` doesn't cover.
    case CLEAR_AUTH_ERRORS:
      return { ...state, ...noAuthErrors, isFetching: false, signInSocialError: null };
    // Picks three fields from the action; whatever else it carries isn't stored. The profile isn't
    // part of it and arrives through later actions.
    case SET_USER_INFO: {
      const { email, access_token, tokenExpires } = action;
      const ended = { ...noAuthErrors, isFetching: false, sentRecoveryMessage: false };
      return { ...state, ...ended, email, access_token, tokenExpires };
    }
    // The token and its expiry must change together, or the new token would be judged by the old
    // time. The rest of the session, including a running load, is untouched.
    case RECEIVE_REFRESH_TOKEN: {
      const { access_token, tokenExpires } = action;
      return { ...state, access_token, tokenExpires, refreshTokenIsFetching: false };
    }
    // `guest` wipes the customer's data and `notWaiting` stops the loading flags outside it.
    // Fields in neither, such as `onboarding`, `manualSearchList` and the geolocation, keep their
    // values.
    case LOG_OUT:
      return { ...state, ...guest, ...notWaiting };

    case SIGN_IN_SOCIAL_ATTEMPT: {
      const { socialPayload } = action;
      return { ...state, isFetching: true, signInSocialError: null, socialPayload };
    }
    case SIGN_IN_SOCIAL_SUCCESS:
      return { ...state, isFetching: false, socialPayload: null };
    // The payload isn't cleared here, so it is still in the state after a refusal.
    case SIGN_IN_SOCIAL_ERROR:
      return { ...state, isFetching: false, signInSocialError: action.message };
    case SIGN_IN_CUSTOM_TOKEN_ATTEMPT:
    case GET_PROFILE_INFO_ATTEMPT:
      return { ...state, isFetching: true };
    // A failed profile load touches just the flag, so a profile loaded earlier stays available.
    case SIGN_IN_CUSTOM_TOKEN_SUCCESS:
    case GET_PROFILE_INFO_ERROR:
    case RECEIVE_ERROR_CHECK_EMAIL:
      return { ...state, isFetching: false };
    case RECEIVE_CHECK_EMAIL:
      return { ...state, ...noAuthErrors, isFetching: false };

    case REQUEST_PASSWORD_RECOVERY:
      return { ...state, recoveryIsFetching: true };
    // The messages are cleared here and not at the request, so an old one stands until the
    // recovery message is sent.
    case SENT_PASSWORD_RECOVERY:
      return { ...state, ...noAuthErrors, recoveryIsFetching: false, sentRecoveryMessage: true };
    case CLEAR_RESET_PASSWORD_ERROR:
      return { ...state, sentRecoveryMessage: false };

    // Stores the whole profile but doesn't copy its name, phone or e-mail to the top-level fields;
    // `SET_USER_DATA` does that.
    case GET_PROFILE_INFO_SUCCESS:
      return { ...state, profile: action.data.profile, isFetching: false };
    // Merges instead of replacing: a payload without `phone` keeps the old number, while one with
    // `phone: null` erases it.
    case SET_USER_DATA:
      return { ...state, ...getIdentity(action.payload) };
    case UPDATE_PROFILE_SUCCESS:
      return {
        ...state,
        profile: action.profile,
        // A pending profile request won't reset this: its response is outdated now and will be dropped.
        isFetching: false,
        updateProfileIsFetching: false,
      };

    case UPDATE_PROFILE_ATTEMPT:
    case ADD_ADDRESS_ATTEMPT:
      return { ...state, updateProfileIsFetching: true };
    // `UPDATE_PROFILE_SUCCESS` isn't in this group because it also has a profile to store. The
    // address results only end the wait: the lists change when they are loaded again.
    case UPDATE_PROFILE_ERROR:
    case ADD_ADDRESS_SUCCESS:
    case ADD_ADDRESS_ERROR:
    case UPDATE_ADDRESS_SUCCESS:
    case UPDATE_ADDRESS_ERROR:
    case DELETE_ADDRESS_SUCCESS:
    case DELETE_ADDRESS_ERROR:
      return { ...state, updateProfileIsFetching: false };

    // The old list goes at once, so addresses from before the request can't be taken for its
    // result. An error of an earlier attempt to add a shipping address goes with it.
    case GET_ADDRESS_SHIPPING_BY_TYPE_ATTEMPT:
      return {
        ...state,
        shippingAddress: [],
        getShippingAddressIsFetching: true,
        updateProfileIsFetching: true,
        addAddressShippingError: null,
      };
    case GET_ADDRESS_SHIPPING_BY_TYPE_SUCCESS: {
      const loaded = { getShippingAddressIsFetching: false, updateProfileIsFetching: false };
      return { ...state, ...loaded, shippingAddress: action.items };
    }
    // The attempt already emptied the list, so it stays empty after a failure.
    case GET_ADDRESS_SHIPPING_BY_TYPE_ERROR:
      return { ...state, getShippingAddressIsFetching: false, updateProfileIsFetching: false };
    // Both the start and the success drop the error, so it stands only between a failure and the
    // next try or load.
    case ADD_ADDRESS_SHIPPING_ATTEMPT:
    case ADD_ADDRESS_SHIPPING_SUCCESS:
      return { ...state, addAddressShippingError: null };
    case ADD_ADDRESS_SHIPPING_ERROR:
      return { ...state, addAddressShippingError: action.error };

    // Mirrors the shipping cases with fields of its own, so loading one kind leaves the other list
    // alone. `updateProfileIsFetching` is the exception: both kinds use it.
    case GET_ADDRESS_BILLING_BY_TYPE_ATTEMPT:
      return {
        ...state,
        billingAddress: [],
        getBillingAddressFetching: true,
        updateProfileIsFetching: true,
        addAddressBillingError: null,
      };
    case GET_ADDRESS_BILLING_BY_TYPE_SUCCESS: {
      const loaded = { getBillingAddressFetching: false, updateProfileIsFetching: false };
      return { ...state, ...loaded, billingAddress: action.items };
    }
    case GET_ADDRESS_BILLING_BY_TYPE_ERROR:
      return { ...state, getBillingAddressFetching: false, updateProfileIsFetching: false };
    case ADD_ADDRESS_BILLING_ATTEMPT:
    case ADD_ADDRESS_BILLING_SUCCESS:
      return { ...state, addAddressBillingError: null };
    case ADD_ADDRESS_BILLING_ERROR:
      return { ...state, addAddressBillingError: action.error };

    case CHECK_ADDRESS_ATTEMPT:
      return { ...state, pinInfoLoading: true, pinInfoError: null };
    case CHECK_ADDRESS_SUCCESS:
      return { ...state, pinInfo: action.data, pinInfoLoading: false, pinInfoError: null };
    // Unlike a failed garage load, this drops the earlier result, so an old answer can't be read
    // as the answer for the address just checked.
    case CHECK_ADDRESS_ERROR:
      return { ...state, pinInfo: null, pinInfoLoading: false, pinInfoError: action.error };

    case REQUEST_GARAGE_CARS:
      return { ...state, garageCarsLoading: true, garageCarsError: null };
    case RECEIVE_GARAGE_CARS: {
      const { garageCars } = action;
      return { ...state, garageCars, garageCarsLoading: false, garageCarsError: null };
    }
    case RECEIVE_ERROR_GARAGE_CARS:
      // The cars stay: an empty garage would read as if the customer had none.
      return { ...state, garageCarsLoading: false, garageCarsError: action.error };
    // Adding, editing and deleting have a flag each and leave `garageCars` as it is. The list
    // changes through `RECEIVE_GARAGE_CARS` or a sign-out.
    case REQUEST_ADD_GARAGE_CAR:
      return { ...state, addGarageCarItemLoading: true };
    case RECEIVE_ADD_GARAGE_CAR:
    case RECEIVE_ERROR_ADD_GARAGE_CAR:
      return { ...state, addGarageCarItemLoading: false };
    case REQUEST_EDIT_GARAGE_CAR:
      return { ...state, editGarageCarItemLoading: true };
    case RECEIVE_EDIT_GARAGE_CAR:
    case RECEIVE_ERROR_EDIT_GARAGE_CAR:
      return { ...state, editGarageCarItemLoading: false };
    case REQUEST_DELETE_GARAGE_CAR:
      return { ...state, deleteGarageCarItemLoading: true };
    case RECEIVE_DELETE_GARAGE_CAR:
    case RECEIVE_ERROR_DELETE_GARAGE_CAR:
      return { ...state, deleteGarageCarItemLoading: false };

    // One-way: no case sets it back to false, and a sign-out leaves it, so it holds for the device
    // and not for one customer.
    case COMPLETE_ONBOARDING:
      return { ...state, onboarding: true };
    case PROMOTE_BIOMETRICS_POPUP:
      return { ...state, promoteBiometricsPopup: true };
    case NEED_RELOAD_PHONE_PROVIDER:
      return { ...state, needReloadPhoneProvider: action.value };
    case SET_MANUAL_SEARCH_LIST:
      return { ...state, manualSearchList: action.list };
    // Keys missing from the payload keep their values, but a key present with undefined
    // overwrites. So `{ geolocationConfirmed: false }` keeps the coordinates.
    case SET_GEOLOCATION_RESULT:
      return { ...state, ...action.payload };
    default:
      // The same object is returned, so comparing by reference shows that nothing changed.
      return state;
  }
}

/** A sign-out aborts the requests that would reset these fields. */
const notWaiting = {
  updateProfileIsFetching: false,
  pinInfoLoading: false,
  garageCarsLoading: false,
  garageCarsError: null,
  addGarageCarItemLoading: false,
  editGarageCarItemLoading: false,
  deleteGarageCarItemLoading: false,
} satisfies Partial<UserState>;

/**
 * Spread wherever both messages have to go. The reducer above may use it because its body runs
 * only when called, after this module has been evaluated.
 */
const noAuthErrors = { authError: '', registerError: '' };

/**
 * `as const` keeps the literal names, which lets them index the profile. A field added here is
 * copied by `SET_USER_DATA`.
 */
const identityFields = ['email', 'first_name', 'last_name', 'phone', 'addresses'] as const;

/** Only the fields that the profile contains, even if they are null. */
function getIdentity(profile: Partial<CustomerProfile>) {
  // Tests for the key with `in`, not for a value: a check for truthiness would drop a null and
  // leave the old value standing.
  const carried = identityFields.filter((field) => field in profile);
  return Object.fromEntries(carried.map((field) => [field, profile[field]]));
}
