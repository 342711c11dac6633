import { CleverTapService } from '@/analytics/CleverTapService';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorParts, receiveErrorPartsOnSearch, receiveParts } from '@/store/partsActions';
import { showRechargeModal, showSignInModal } from '@/store/searchPointsSlice';
import type { BaseQueryError } from '../BaseQueryError';
import { createSameScreenCheck, push } from '../navigationService';
import { onApiError } from '../onApiError';
import { readSearchLimitText } from './readSearchLimitText';

type Status = BaseQueryError['status'];

const UNUSABLE_SEARCH: Status = 400;
const NO_POINTS: Status = 422;
/** The search calls for a sign-in or for points. */
const SEARCH_REFUSALS: Status[] = [403, NO_POINTS, 429];
/** The search sheet closes when its request fails. Only after that can the prompt open. */
export const PROMPT_DELAY_MS = 800;

interface FailedList {
  failure: BaseQueryError;
  isSearch: boolean;
  /** Whether the store still holds the query that failed. */
  isCurrent: () => boolean;
  /** Whether the customer still waits for the result. If not, no prompt may interrupt them. */
  isAwaited: boolean;
}

export const handlePartListError =
  ({ failure, isSearch, isCurrent, isAwaited }: FailedList): AppThunk =>
  (dispatch, getState) => {
    const { status, data } = failure;
    const isRefusal = isSearch && isAwaited && SEARCH_REFUSALS.includes(status);
    const text = isRefusal ? readSearchLimitText(status) : undefined;
    if (text) {
      const isStillHere = createSameScreenCheck();
      setTimeout(() => {
        if (isCurrent()) dispatch(receiveErrorPartsOnSearch(data.status));
        if (!isStillHere()) return;
        dispatch(
          status === NO_POINTS
            ? showRechargeModal({
                description: text,
                onPurchase: () => void CleverTapService.subscribePNSearch(),
              })
            : showSignInModal(text),
        );
      }, PROMPT_DELAY_MS);
    } else if (isCurrent()) {
      dispatch(receiveErrorParts());
    }
    dispatch(onApiError({ error: { ...data, status }, name: 'getPartList' }));

    if (isSearch && isAwaited && status === UNUSABLE_SEARCH && isCurrent()) {
      dispatch(receiveParts([], 0));
      // Open a new catalogue screen: one that is in the history would restore its own query.
      if (getState().smartSearch.visible) push('Catalog');
    }
  };
