import { CustomerReturns } from './list/CustomerReturns';
import { OrderReturns } from './list/OrderReturns';

type Props = { customerId: number } | { orderId: number };

/** What a customer has sent back, or what is sent back of one order. */
export const ReturnList = (props: Props) =>
  'customerId' in props ? (
    <CustomerReturns key={props.customerId} customerId={props.customerId} />
  ) : (
    <OrderReturns orderId={props.orderId} />
  );
