import { configureStore } from '@reduxjs/toolkit';
import { marketplaceApi } from '@/api/marketplaceApi';

export const store = configureStore({
  reducer: { marketplaceApi: marketplaceApi.reducer },
  middleware: (getDefault) => getDefault().concat(marketplaceApi.middleware),
});
