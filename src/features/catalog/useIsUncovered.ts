import { useIsFocused } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';

/** Whether the screen is focused and the search sheet doesn't cover it. */
export function useIsUncovered(): boolean {
  const isFocused = useIsFocused();
  const { visible: isSearching } = useAppSelector(selectSmartSearchState);
  return isFocused && !isSearching;
}
