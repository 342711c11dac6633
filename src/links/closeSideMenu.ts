import { DrawerActions } from '@react-navigation/native';
import { navigationRef } from '@/api/navigationService';

export function closeSideMenu(): void {
  if (!navigationRef.isReady()) return;
  const main = navigationRef.getRootState()?.routes[0]?.state;
  if (main?.type !== 'drawer') return;
  // Name the drawer as the target: from a pop-up screen the action wouldn't reach it.
  navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target: main.key });
}
