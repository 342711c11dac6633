/*
 * Shows tab strips and pagination strips of different lengths, with the chosen tab printed as
 * text.
 */
import { useState } from 'react';
import { PaginationView } from '@/ui/PaginationView';
import { TabsView } from '@/ui/TabsView';
import { Text } from '@/ui/Text';
import { Example } from './Example';

const TABS = [
  { id: 'all', name: 'All' },
  { id: 'promotions', name: 'Promotions' },
  { id: 'orders', name: 'Orders' },
];
const LONG_TABS = [
  { id: 'list', name: 'Select category' },
  { id: 'photo', name: 'Detect category by photo' },
];

export function StripsPage() {
  // Starts in the middle of the first strip: 200 items at 10 a page make 20 pages. The other
  // strips have fixed pages, 4 of 8, 2 of 2 and 1000 of 2000, yet they share this setter, so a
  // press on them moves the first strip.
  const [page, setPage] = useState(10);
  const [tab, setTab] = useState('');
  return (
    <>
      <Example title="TabsView">
        <TabsView tabs={TABS} onChange={setTab} />
        <Text>{`Chosen: ${tab}`}</Text>
        <TabsView tabs={LONG_TABS} />
      </Example>
      <Example title="PaginationView: 200 items, then 80, 20 and 20000">
        <PaginationView size={200} limit={10} page={page} onChangePage={setPage} />
        <PaginationView size={80} limit={10} page={4} onChangePage={setPage} />
        <PaginationView size={20} limit={10} page={2} onChangePage={setPage} />
        <PaginationView size={20000} limit={10} page={1000} onChangePage={setPage} />
      </Example>
    </>
  );
}
