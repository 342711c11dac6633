/*
 * Keeps whether each of two prompts is visible, with its text and, for buying, the callbacks to
 * run. Showing a prompt overwrites all of its fields, hiding puts back their initial values, and a
 * selector hands each prompt to the interface as one object. Neither prompt touches the other's
 * fields, so both can be visible at once. The callbacks are functions inside the state, which the
 * store accepts because its serializable check is off.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LOG_OUT } from './actionTypes';

/** The two prompts of the points feature: to sign in, and to buy points. */
interface SearchPointsState {
  signIn: boolean;
  signInDescription: string;
  recharge: boolean;
  /** May contain HTML. */
  rechargeDescription: string;
  rechargeOnPurchase: () => void;
  rechargeOnSuccess: () => void;
}

export interface RechargeModalOptions {
  description?: string;
  /** Called when the customer starts to buy. */
  onPurchase?: () => void;
  /** Called once the points are paid. */
  onSuccess?: () => void;
}

/**
 * One shared function, so callers need no null check, and a default that replaces a default isn't
 * a change for the memoised selectors.
 */
const doNothing = () => {};

export const initialState: SearchPointsState = {
  signIn: false,
  signInDescription: '',
  recharge: false,
  rechargeDescription: '',
  rechargeOnPurchase: doNothing,
  rechargeOnSuccess: doNothing,
};

/** Functions can't be saved. */
export const unsavedFields = [
  'rechargeOnPurchase',
  'rechargeOnSuccess',
] satisfies (keyof SearchPointsState)[];

const searchPointsSlice = createSlice({
  name: 'searchPoints',
  initialState,
  reducers: {
    // The default covers a call without text, which would otherwise store `undefined`.
    showSignInModal(state, { payload = '' }: PayloadAction<string | undefined>) {
      state.signIn = true;
      state.signInDescription = payload;
    },
    hideSignInModal(state) {
      state.signIn = false;
      state.signInDescription = '';
    },
    // Options left out are written too: after a prompt with `onSuccess`, `showRechargeModal({})`
    // puts `doNothing` back, so the earlier callback can't run for the new prompt.
    showRechargeModal(state, { payload }: PayloadAction<RechargeModalOptions>) {
      state.recharge = true;
      state.rechargeDescription = payload.description ?? '';
      state.rechargeOnPurchase = payload.onPurchase ?? doNothing;
      state.rechargeOnSuccess = payload.onSuccess ?? doNothing;
    },
    hideRechargeModal(state) {
      state.recharge = false;
      state.rechargeDescription = '';
      state.rechargeOnPurchase = doNothing;
      state.rechargeOnSuccess = doNothing;
    },
  },
  // A sign-out closes both prompts and drops their callbacks.
  extraReducers: (builder) => builder.addCase(LOG_OUT, () => initialState),
  selectors: {
    selectSignInModal: createSelector(
      (state: SearchPointsState) => state.signIn,
      (state: SearchPointsState) => state.signInDescription,
      (visible, description) => ({ visible, description }),
    ),
    selectRechargeModal: createSelector(
      (state: SearchPointsState) => state.recharge,
      (state: SearchPointsState) => state.rechargeDescription,
      (state: SearchPointsState) => state.rechargeOnPurchase,
      (state: SearchPointsState) => state.rechargeOnSuccess,
      (visible, description, onPurchase, onSuccess) => ({
        visible,
        description,
        onPurchase,
        onSuccess,
      }),
    ),
  },
});

export const searchPointsReducer = searchPointsSlice.reducer;
export const { showSignInModal, hideSignInModal, showRechargeModal, hideRechargeModal } =
  searchPointsSlice.actions;
/**
 * These take an object that holds the slice under its name, `searchPoints`, so the root reducer
 * must use the same key.
 */
export const { selectSignInModal, selectRechargeModal } = searchPointsSlice.selectors;
