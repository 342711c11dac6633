import type { RequestError } from '@/api/BaseQueryError';
import { readSearchLimitText } from '@/api/catalog/readSearchLimitText';
import { showError } from '@/api/showErrorBody';
import { setSearchParameters } from '@/features/catalog/setSearchParameters';
import type { AppThunk } from '@/store/AppThunk';
import { resetPartsState } from '@/store/partsActions';
import { clearModificationInfo } from '@/store/vehiclesSlice';

/** Keeps only letters, digits and single spaces: "EK-45/08" becomes "EK4508". */
export const normalizePartNumber = (text: string) =>
  text
    .replace(/[^a-z\d\s]/gi, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Loads the parts for a search text into the catalogue. Resolves to the error if that fails. */
export const searchPartNumber =
  (searchQuery: string): AppThunk<Promise<RequestError | undefined>> =>
  async (dispatch) => {
    dispatch(resetPartsState());
    dispatch(clearModificationInfo());
    const { error } = await dispatch(setSearchParameters({ searchQuery }));
    return error;
  };

/** Shows why a search for parts has failed, unless the catalogue or a prompt opens instead. */
export const showSearchError =
  (error: RequestError): AppThunk =>
  (dispatch) => {
    const status = 'status' in error ? error.status : undefined;
    // Status 400 opens an empty catalogue. Reaching a search limit opens a prompt to sign in or buy points.
    const isHandledElsewhere = status === 400 || readSearchLimitText(status);
    if (!isHandledElsewhere) dispatch(showError(error));
  };
