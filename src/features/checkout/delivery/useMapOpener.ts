import { useNavigation } from '@react-navigation/native';
import { push } from '@/api/navigationService';
import type { RouteParams } from '@/navigation/routes';
import { useIsMounted } from './useIsMounted';

/**
 * Gives what leads to the map. The step may have checked or saved something before, so nothing is
 * opened when she has left it meanwhile, or looks at something else.
 */
export function useMapOpener() {
  const navigation = useNavigation();
  const isAtStep = useIsMounted();
  return (params: RouteParams['LocationPicker']) => {
    if (isAtStep() && navigation.isFocused()) push('LocationPicker', params);
  };
}
