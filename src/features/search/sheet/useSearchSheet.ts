import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { getMainRoute } from '@/api/navigationService';
import type { LookwellFilter, LookwellOption, RecentSearch } from '@/api/records/lookwell';
import type { GarageCar } from '@/api/records/vehicles';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import type { LookwellSearch } from '@/features/vehicles/lookwellApi';
import { getQuestion } from '@/features/vehicles/lookwellReply';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';
import { getSmartSearchSuccess } from '@/store/smartSearchActions';
import { addManualSearchList, moveToFront } from '../manualSearchList';
import { isLongEnough, showTermError } from '../searchTerm';
import type { CategoryNode } from './categoryTree';
import type { SavedSearch } from './SavedSearch';
import { useCategoryTree } from './useCategoryTree';
import { useSearchResponses } from './useSearchResponses';

interface Options {
  /** The search to resume when the customer is back from the catalogue. */
  resumed?: SavedSearch;
  onAnswer: (search: SavedSearch) => void;
  close: () => void;
}

/** How the customer has chosen the category, if the search offered several. */
type CategoryChoice = Pick<SavedSearch, 'isTermOpen' | 'trail'>;

const NO_CATEGORY_CHOSEN: CategoryChoice = { isTermOpen: false, trail: [] };

export type SearchSheetState = ReturnType<typeof useSearchSheet>;

/** The state of the search sheet, with all its actions. */
export function useSearchSheet({ resumed, onAnswer, close }: Options) {
  const dispatch = useAppDispatch();
  const { query, result, term, fetching, fetched, showRetryUploadButton } =
    useAppSelector(selectSmartSearchState);
  const reply = query && result && Object.keys(result).length > 0 ? { query, result } : undefined;
  const question = reply && getQuestion(reply);

  // With `values`, the field also shows the text of a search that was started elsewhere.
  const form = useForm({ values: { term: term ?? '' } });
  const choice = useRef(NO_CATEGORY_CHOSEN);
  const [hasSearched, setHasSearched] = useState(false);
  const tree = useCategoryTree(reply, hasSearched ? undefined : resumed);

  const isAnswering = useSearchResponses({
    onAnswer: (answer) =>
      onAnswer({
        routeKey: getMainRoute()?.key,
        vehicle: answer.query.vehicle,
        term: answer.query.term ?? term ?? '',
        ...choice.current,
      }),
    onShortTerm: (text) => form.setValue('term', text),
    close,
  });

  const search = (args: LookwellSearch, replacesRunning = false) => {
    setHasSearched(true);
    void dispatch(getSmartSearch(args, { replacesRunning }));
  };

  const chooseOption = ({ action }: LookwellOption) => {
    if (question?.queryName === 'category') choice.current = { isTermOpen: true, trail: [] };
    search({ action: action.select });
  };

  const isBusy = fetching || isAnswering;
  const searchWords = (text: string) => {
    // Don't restart a running search for the same text: the customer would wait longer.
    if (isBusy && text === term) return;
    choice.current = NO_CATEGORY_CHOSEN;
    form.setValue('term', text);
    // Replace a running search: its text may have been corrected.
    search({ term: text }, true);
    dispatch(addManualSearchList(text));
  };
  const searchText = (text: string) => {
    if (isLongEnough(text)) {
      Keyboard.dismiss();
      searchWords(text);
    } else if (!showRetryUploadButton) {
      dispatch(showTermError());
    }
  };

  return {
    form,
    reply,
    question,
    tree,
    isBusy,
    /** No category was recognised in the last photo. */
    isPhotoUnknown: fetched && showRetryUploadButton && !term,
    searchText,
    /** Called by the photo detector. An empty name needs no message: the detector has shown one. */
    searchCategory(name: string) {
      const isNamed = ({ content }: LookwellOption) => content.toLowerCase() === name.toLowerCase();
      const option = question?.queryName === 'category' && question.options.find(isNamed);
      // Prefer the option: searching for the name would replace the typed text, and with it the car in it.
      if (option) chooseOption(option);
      else if (name) searchWords(name);
    },
    searchAgain(entry: RecentSearch) {
      Keyboard.dismiss();
      dispatch(moveToFront(entry));
      form.setValue('term', entry.term);
      choice.current = NO_CATEGORY_CHOSEN;
      if (entry.manualSmartSearch) dispatch(getSmartSearchSuccess(entry.manualSmartSearch));
      else search({ term: entry.term });
    },
    chooseOption,
    chooseCategory(category: CategoryNode) {
      if (category.children.length > 0) {
        tree.open(category);
        return;
      }
      choice.current = { isTermOpen: true, trail: tree.trail.map(({ id }) => id) };
      if (category.select) search({ action: category.select });
      else search({ term: form.getValues('term'), category: category.id });
    },
    removeFilter({ action: { clear } }: LookwellFilter) {
      const text = form.getValues('term');
      // The text may name the car, too. Then `clear` alone wouldn't remove it.
      if (text && query?.vehicle && clear.includes('vehicle=-1')) {
        search({ term: text, brand: -1, engineFuel: 'all', vehicle: -1 });
      } else {
        search({ action: clear });
      }
    },
    chooseGarageCar: ({ modification_id }: GarageCar) =>
      search({ vehicle: modification_id, category: query?.category }),
    choosePlateCar: (vehicle: number) =>
      search({ vehicle, category: query?.category, term: term ?? undefined }),
  };
}
