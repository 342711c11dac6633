/*
 * Opens a car's parts, or its service kits, from a path of maker, model line and modification.
 * Best offers and links with nothing to search by lead to the home page instead. Otherwise the ids
 * become filters, the details of model line and modification are requested, and the catalogue is
 * prepared last.
 */
import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { getModificationInfo } from '@/features/vehicles/getModificationInfo';
import type { LinkHandler } from '../LinkRow';
import { openHome } from '../openHome';
import { parseSearchParameters } from './parseSearchParameters';

/** The id in "nexon-2". Unlike in other paths, the id comes after the name. */
const getId = (segment = '') => Number(/-([^-]*)$/.exec(segment)?.[1]);

/** A car by maker, model line and modification, of which the later ones may be missing. */
export const openVehicle: LinkHandler = ({ url, segments, query }, { dispatch }) => {
  const [, maker, modelLine, modification, kit] = segments;
  if (url.pathname.includes('/best-offers')) return openHome();

  const modificationId = getId(modification);
  // A fifth segment asks for kits, which need just the modification: "oem_kit" gives 'oem', other
  // names 'aftermarket'.
  if (kit) {
    const origin = kit.split('_')[0] === 'oem' ? 'oem' : 'aftermarket';
    return { route: 'ServiceKits', params: { modificationId, origin } };
  }

  const parameters = parseSearchParameters(query);
  // "kia" has no dash, so its id is NaN, which is falsy and sets no filter below.
  const makerId = getId(maker);
  const modelLineId = getId(modelLine);
  if (makerId) parameters['filter[carMaker]'] = makerId;
  if (modelLineId) {
    parameters['filter[modelLine]'] = modelLineId;
    dispatch(catalogApi.endpoints.getModelLineInfo.initiate(modelLineId, FORCE_REFETCH));
  }
  if (modificationId) {
    parameters['filter[modification]'] = modificationId;
    dispatch(getModificationInfo(modificationId));
  }
  if (!isSearchable(parameters)) return openHome();
  dispatch(prepareCatalogue(parameters));
  return { route: 'Catalog' };
};
