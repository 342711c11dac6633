import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { SearchParameters } from '@/api/records/catalogue';
import { getModificationInfo } from '@/features/vehicles/getModificationInfo';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { findMakerOfModification, joinMakerName } from './findCarMaker';
import { getIdFromUrlSegment } from './getIdFromUrlSegment';

type Scheme = readonly ('filter[brand]' | 'filter[category]' | 'filter[modification]')[];

/**
 * Reads the filters from the path segments after the first. A car is recognised by its format, in any
 * position. `scheme` names the filters of the other segments by their position.
 */
export const getSearchParam = createAppAsyncThunk(
  'navigator/getSearchParam',
  ({ urlParts, scheme }: { urlParts: string[]; scheme: Scheme }, { dispatch, getState }) => {
    const { carMakers } = getState().vehicles;
    const parameters: SearchParameters = {};
    urlParts.slice(1).forEach((urlPart, index) => {
      const segment = joinMakerName(carMakers, urlPart);
      const id = getIdFromUrlSegment(segment);
      const pieces = segment.split('-');
      const key = scheme[index];
      if (segment.startsWith('m')) {
        if (pieces[2]) {
          parameters['filter[modelLine]'] = id;
          dispatch(catalogApi.endpoints.getModelLineInfo.initiate(id, FORCE_REFETCH));
        } else {
          parameters['filter[carMaker]'] = id;
        }
      } else if (pieces.length === 3 && pieces[1]?.includes('_')) {
        // "12-tata_nexon-xz", and not the brand "39-auto-parts".
        const maker = findMakerOfModification(carMakers, segment);
        if (maker) parameters['filter[carMaker]'] = maker.id;
        parameters['filter[modification]'] = id;
        dispatch(getModificationInfo(id));
      } else if (key === 'filter[brand]') {
        parameters[key] = [id];
      } else if (key) {
        parameters[key] = id;
      }
    });
    return parameters;
  },
);
