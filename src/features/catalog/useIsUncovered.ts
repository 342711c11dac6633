import { useIsFocused } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';

/** Whether a screen is in front, and the search sheet doesn't lie over it. */
export function useIsUncovered(): boolean {
  const isFocused = useIsFocused();
  const { visible: isSearching } = useAppSelector(selectSmartSearchState);
  return isFocused && !isSearching;
}
