/*
 * Combines the chosen tab with the days from the route into one filter, which both the grid and
 * the export use. The tab is local state, while the days belong to the route, since the filter
 * screen sends them back as params. Export and single downloads both pass through one permission
 * prompt, which gets the work as a callback.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { PageTitle } from '@/ui/PageTitle';
import { TextLink } from '@/ui/TextLink';
import { documentsExport } from './documents/documentsExport';
import { DocumentsGrid } from './documents/DocumentsGrid';
import type { DocumentFilters } from './documentsApi';
import { OrdersTabBar } from './OrdersTabBar';
import {
  StoragePermissionPrompt,
  type StoragePermissionPromptHandle,
} from './StoragePermissionPrompt';

/**
 * `as const` keeps the keys as literals for `setDocument`, while `satisfies` checks them against
 * the filter's type.
 */
export const DOCUMENT_TYPES = [
  { key: 'all', label: 'All Documents' },
  { key: 'invoice', label: 'Invoices' },
  { key: 'creditNote', label: 'Credit Notes' },
  { key: 'debitNote', label: 'Debit Notes' },
] as const satisfies { key: DocumentFilters['document']; label: string }[];

/** The screen with the invoices, credit notes and debit notes of all orders. */
export function DocumentsPage({ route }: ScreenProps<'DocumentsPage'>) {
  const dispatch = useAppDispatch();
  const { documentsExportLoading } = useAppSelector(selectOrdersState);
  // Must be a key of `DOCUMENT_TYPES`, or no tab would be selected.
  const [document, setDocument] = useState<DocumentFilters['document']>('all');
  // `ask` takes the action to run. A download from the grid also passes the level from which no
  // permission is needed, which EXPORT leaves out.
  const permissionPrompt = useRef<StoragePermissionPromptHandle>(null);
  // Without params both days are empty, the same form that RESET sends.
  const { dateFrom = '', dateTo = '' } = route.params ?? {};
  // Its values joined make the grid's key: invoices from 2024-03-05 to 2024-03-10 give
  // "invoice,2024-03-05,2024-03-10". A filter added here therefore also remounts the grid.
  const filters = { document, dateFrom, dateTo };
  return (
    <View style={styles.page}>
      <View style={styles.heading}>
        <PageTitle startText="Documents" />
        <TextLink
          title="EXPORT"
          loading={documentsExportLoading}
          onPress={() => permissionPrompt.current?.ask(() => dispatch(documentsExport(filters)))}
        />
      </View>
      <OrdersTabBar tabs={DOCUMENT_TYPES} selected={document} onSelect={setDocument} />
      <DocumentsGrid
        // Remount when the filters change: the grid loads its first page only on mount.
        key={Object.values(filters).join()}
        filters={filters}
        onSave={(save, firstFreeLevel) => permissionPrompt.current?.ask(save, firstFreeLevel)}
      />
      <StoragePermissionPrompt ref={permissionPrompt} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 20,
    paddingHorizontal: 15,
  },
});
