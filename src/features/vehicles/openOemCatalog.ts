import { push } from '@/api/navigationService';
import { VOSTRINA_QUERY_PARAMS } from '@/features/catalog/vostrinaQueryParams';

/** Opens a page of the OEM catalogue inside the app. */
export const openOemCatalog = (url: string) =>
  push('Browser', { url: `${url}?${VOSTRINA_QUERY_PARAMS}` });
