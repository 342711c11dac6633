import type { RootState } from './rootReducer';
import type { AppDispatch } from './store';

export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;
