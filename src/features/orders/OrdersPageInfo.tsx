import { useIsFocused } from '@react-navigation/native';
import type { ScreenProps } from '@/navigation/routes';
import { OrderContent } from './details/OrderContent';

/** The screen of one order, with its items, payments, shipments, returns and documents. */
export function OrdersPageInfo({ route, navigation }: ScreenProps<'OrderInfo'>) {
  const { orderId, boxNumber } = route.params;
  // The store holds only one open order. Unmount the content while another screen is focused: that may show
  // another order.
  if (!useIsFocused()) return null;
  return (
    <OrderContent
      key={orderId}
      // An order number may contain slashes, which would split the URL's path. The shop accepts ":" instead.
      orderKey={String(orderId).replaceAll('/', ':')}
      boxNumber={boxNumber}
      onForgetBox={() => navigation.setParams({ boxNumber: undefined })}
      onFail={() => navigation.popTo('Orders')}
    />
  );
}
