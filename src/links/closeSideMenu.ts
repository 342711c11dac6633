import { DrawerActions } from '@react-navigation/native';
import { navigationRef } from '@/api/navigationService';

export function closeSideMenu(): void {
  if (!navigationRef.isReady()) return;
  const main = navigationRef.getRootState()?.routes[0]?.state;
  // From a pop-up screen the action wouldn't find its way, so the menu's navigator is named.
  if (main?.type !== 'drawer') return;
  navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target: main.key });
}
