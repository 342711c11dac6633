import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LOG_OUT } from './actionTypes';

/** What is known about paid part numbers until the app is closed. */
interface SessionStorageState {
  /** A part number was shown unmasked. Product pages that still have a masked one then load it again. */
  hasFullPartNumberSubscription: boolean;
  /** The masked number that the customer pressed to see it whole. */
  isPressedPartNumber: { partNumber: string; isPressedPartNumber: true } | null;
}

export const initialState: SessionStorageState = {
  hasFullPartNumberSubscription: false,
  isPressedPartNumber: null,
};

const sessionStorageSlice = createSlice({
  name: 'sessionStorage',
  initialState,
  reducers: {
    setFullPartNumberSubscription(state) {
      state.hasFullPartNumberSubscription = true;
    },
    setIsPressedPartNumber(
      state,
      { payload }: PayloadAction<SessionStorageState['isPressedPartNumber']>,
    ) {
      state.isPressedPartNumber = payload;
    },
  },
  extraReducers: (builder) => builder.addCase(LOG_OUT, () => initialState),
  selectors: { selectSessionStorageState: (state) => state },
});

export const sessionStorageReducer = sessionStorageSlice.reducer;
export const { setFullPartNumberSubscription, setIsPressedPartNumber } =
  sessionStorageSlice.actions;
export const { selectSessionStorageState } = sessionStorageSlice.selectors;
