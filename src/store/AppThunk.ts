import type { RootState } from './rootReducer';
import type { AppDispatch } from './store';

/** What can be dispatched besides an action: a function that reads the state and changes it. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;
