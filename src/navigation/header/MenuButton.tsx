/*
 * Draws the menu button, which opens the navigation drawer.
 */
import { DrawerActions } from '@react-navigation/native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsMenuIconClick } from '@/analytics/dataLayer';
import { navigationRef } from '@/api/navigationService';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';

/**
 * The right side reaches 15, the same as the gap that `MainHeader` leaves before the next control.
 */
const TOUCH_AREA = { left: 20, top: 20, bottom: 20, right: 15 };

function openMenu() {
  CrashlyticsService.log('Header: press Menu');
  // The drawer waits for the next frame, so the press handler returns first.
  requestAnimationFrame(() => {
    void metricsMenuIconClick();
    navigationRef.dispatch(DrawerActions.openDrawer());
  });
}

export function MenuButton() {
  return (
    <Pressable role="button" aria-label="Menu" hitSlop={TOUCH_AREA} onPress={openMenu}>
      <Icons name="menu" fill="#fff" />
    </Pressable>
  );
}
