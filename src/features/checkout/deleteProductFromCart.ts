import { EVENT_CART_REMOVE } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { removeLines } from './removeLines';

export const deleteProductFromCart = createAppAsyncThunk(
  'cart/deleteProductFromCart',
  async (offerIds: number[], { dispatch }) => {
    await dispatch(removeLines(offerIds, 'Product was removed from cart'));
    void FirebaseService.logEvent(EVENT_CART_REMOVE);
  },
);
