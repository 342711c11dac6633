import { useNavigation } from '@react-navigation/native';
import { push } from '@/api/navigationService';
import type { RouteParams } from '@/navigation/routes';
import { useIsMounted } from './useIsMounted';

/**
 * Returns a function that opens the map. It does nothing if the customer has left the step, or opened
 * another screen, while a request was running.
 */
export function useMapOpener() {
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  return (params: RouteParams['LocationPicker']) => {
    if (isMounted() && navigation.isFocused()) push('LocationPicker', params);
  };
}
