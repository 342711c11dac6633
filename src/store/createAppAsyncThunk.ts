/*
 * Binds createAsyncThunk to this store's state and dispatch types for all thunks built with it.
 */
import { createAsyncThunk } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';
import type { AppDispatch } from './store';

export const createAppAsyncThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();
