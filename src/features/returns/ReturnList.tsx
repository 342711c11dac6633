import { CustomerReturns } from './list/CustomerReturns';
import { OrderReturns } from './list/OrderReturns';

type Props = { customerId: number } | { orderId: number };

/** The returns of a customer, or of one order. */
export const ReturnList = (props: Props) =>
  'customerId' in props ? (
    <CustomerReturns key={props.customerId} customerId={props.customerId} />
  ) : (
    <OrderReturns orderId={props.orderId} />
  );
