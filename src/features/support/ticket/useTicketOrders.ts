import { useEffect } from 'react';
import { partApi } from '@/api/partApi';
import type { OrderListEntry } from '@/api/records/orders';
import { useGetAllOrdersMutation } from '@/features/orders/ordersApi';

const RECENT_MONTHS = 4;

function isRecent({ createdat }: OrderListEntry): boolean {
  const end = new Date(createdat * 1000);
  end.setMonth(end.getMonth() + RECENT_MONTHS);
  return end.getTime() > Date.now();
}

/** The orders of the last months or, if there are none, all orders. */
function pickRecent(orders: OrderListEntry[]): OrderListEntry[] {
  const recent = orders.filter(isRecent);
  return recent.length > 0 ? recent : orders;
}

/** The orders that a ticket can be about, loaded as soon as they are needed. */
export function useTicketOrders(isNeeded: boolean) {
  const [getAllOrders, response] = useGetAllOrdersMutation();
  useEffect(() => {
    if (isNeeded) void getAllOrders();
  }, [isNeeded, getAllOrders]);

  const list = pickRecent(response.data?.data ?? []);
  const partIds = [
    ...new Set(list.flatMap(({ items }) => items?.map(({ partId }) => partId) ?? [])),
  ];
  const pictures = partApi.useGetPartSummariesQuery(partIds, { skip: partIds.length === 0 });

  return {
    list,
    pictures: new Map(pictures.data?.map(({ id, mainImagePath }) => [id, mainImagePath])),
    isLoading: isNeeded && (response.isUninitialized || response.isLoading || pictures.isLoading),
    hasFailed: response.isError,
    reload: () => void getAllOrders(),
  };
}
