import { useIsFocused } from '@react-navigation/native';
import type { ScreenProps } from '@/navigation/routes';
import { OrderContent } from './details/OrderContent';

/** One order, with all that belongs to it. */
export function OrdersPageInfo({ route, navigation }: ScreenProps<'OrderInfo'>) {
  const { orderId, boxNumber } = route.params;
  // The store holds one open order: that of the page in front. Each visit begins anew.
  if (!useIsFocused()) return null;
  return (
    <OrderContent
      key={orderId}
      // The number may hold slashes, which would divide the address that it becomes part of.
      orderKey={String(orderId).replaceAll('/', ':')}
      boxNumber={boxNumber}
      onForgetBox={() => navigation.setParams({ boxNumber: undefined })}
      onFail={() => navigation.popTo('Orders')}
    />
  );
}
