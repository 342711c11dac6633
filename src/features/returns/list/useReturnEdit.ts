/*
 * Fetches the returns of the order again, then opens the one with the same item id. If the order
 * id is missing, the request yields no data or the item isn't found, the listed return is opened
 * instead.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { SalesReturn } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { useAppDispatch } from '@/store/hooks';
import { returnsApi } from '../returnsApi';

/** Refetches a return before it is edited: its photos may have been changed on another phone. */
export function useReturnEdit(open: (returnItem: SalesReturn) => void) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isEditLoading, setIsEditLoading] = useState(false);

  const loadReturns = async (orderId: number) => {
    setIsEditLoading(true);
    const { data = [] } = await dispatch(
      refetchQuery(returnsApi.endpoints.getOrderReturns, orderId),
    );
    setIsEditLoading(false);
    return data;
  };
  return {
    isEditLoading,
    edit: async (listed: SalesReturn, orderId = listed.orderId) => {
      const returns = orderId ? await loadReturns(orderId) : [];
      // The user may have left the screen during the request; nothing must open over another one
      // then.
      if (!navigation.isFocused()) return;
      open(returns.find(({ returnItemId }) => returnItemId === listed.returnItemId) ?? listed);
    },
  };
}
