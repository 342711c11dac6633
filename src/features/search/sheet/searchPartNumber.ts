import type { RequestError } from '@/api/BaseQueryError';
import { readSearchLimitText } from '@/api/catalog/readSearchLimitText';
import { showError } from '@/api/showErrorBody';
import { setSearchParameters } from '@/features/catalog/setSearchParameters';
import type { AppThunk } from '@/store/AppThunk';
import { resetPartsState } from '@/store/partsActions';
import { receiveModificationInfo } from '@/store/vehiclesSlice';

/** What a part's number may consist of: "EK-45/08" is searched for as "EK4508". */
export const normalizePartNumber = (text: string) =>
  text
    .replace(/[^a-z\d\s]/gi, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Fills the catalogue with the parts that a text finds. Gives the error when that fails. */
export const searchPartNumber =
  (searchQuery: string): AppThunk<Promise<RequestError | undefined>> =>
  async (dispatch) => {
    dispatch(resetPartsState());
    dispatch(receiveModificationInfo(null));
    const { error } = await dispatch(setSearchParameters({ searchQuery }));
    return error;
  };

/** Tells the customer why a text has found no parts, unless she is led on. */
export const showSearchError =
  (error: RequestError): AppThunk =>
  (dispatch) => {
    const status = 'status' in error ? error.status : undefined;
    // A text that can't be searched for leads to an empty catalogue, and a limit to a prompt.
    const isLedOn = status === 400 || readSearchLimitText(status);
    if (!isLedOn) dispatch(showError(error));
  };
