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

/** The units of an ordered part in tabs, one for each state. The units are listed once a tab is pressed. */
export function SalesItems({ orderItem, ...actions }: Props) {
  const [selectedTab, setSelectedTab] = useState<string>();
  const groups = groupSalesItems(orderItem);
  // Hide the tabs while all units are new.
  if (groups.every(({ key }) => key === 'new')) return null;
  const visibleGroups = groups.filter(({ key }) => selectedTab === VIEW_ALL || key === selectedTab);
  return (
    <>
      <OrderSalesTab
        salesItemsGroup={groups}
        selected={selectedTab}
        setSelectedSalesTab={setSelectedTab}
      />
      {visibleGroups.length > 0 && (
        <SalesItemsTable
          salesItems={visibleGroups}
          partId={orderItem.part_id}
          partNumber={orderItem.number}
          isFinalStatus={orderItem.status === 'Completed' || orderItem.status === 'Cancelled'}
          {...actions}
        />
      )}
    </>
  );
}
