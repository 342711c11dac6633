import { useState } from 'react';
import type { OrderItem, SalesItem } from '@/api/records/orders';
import { OrderSalesTab, VIEW_ALL } from './OrderSalesTab';
import { SalesItemsTable } from './SalesItemsTable';
import { groupSalesItems } from './salesStates';

interface Props {
  orderItem: OrderItem;
  onPressNumber: (altNumbers: string[]) => void;
  onOpenShipment: (shipmentId: number) => void;
  onOpenInvoice: (invoiceId: number) => void;
  onReturn: (salesItem: SalesItem) => void;
}

/** What has become of the units of an ordered part: those of a state are listed when she asks. */
export function SalesItems({ orderItem, ...actions }: Props) {
  const [selectedTab, setSelectedTab] = useState<string>();
  const groups = groupSalesItems(orderItem);
  // As long as all are new there is nothing to tell.
  if (groups.every(({ key }) => key === 'new')) return null;
  const shown = groups.filter(({ key }) => selectedTab === VIEW_ALL || key === selectedTab);
  return (
    <>
      <OrderSalesTab
        salesItemsGroup={groups}
        selected={selectedTab}
        setSelectedSalesTab={setSelectedTab}
      />
      {shown.length > 0 && (
        <SalesItemsTable
          salesItems={shown}
          partId={orderItem.part_id}
          partNumber={orderItem.number}
          isFinalStatus={orderItem.status === 'Completed' || orderItem.status === 'Cancelled'}
          {...actions}
        />
      )}
    </>
  );
}
