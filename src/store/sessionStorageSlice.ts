import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LOG_OUT } from './actionTypes';

/** Facts about paid part numbers that last while the app runs. */
interface SessionStorageState {
  /** A part number has been shown whole. */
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
