import { push } from '@/api/navigationService';
import { VOSTRINA_QUERY_PARAMS } from '@/features/catalog/vostrinaQueryParams';

/** Opens a car's page in its maker's catalogue of original parts. */
export const openOemCatalog = (url: string) =>
  push('Browser', { url: `${url}?${VOSTRINA_QUERY_PARAMS}` });
