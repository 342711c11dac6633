import { Pressable } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigationRef } from '@/api/navigationService';
import { Icons } from '@/ui/Icons';

const TOUCH_AREA = { left: 0, top: 20, bottom: 20, right: 20 };
const PAUSE_MS = 300;

/** The arrow of the next screen appears under the finger: a double tap must not press that too. */
let isGoingBack = false;

function goBack() {
  if (isGoingBack || !navigationRef.canGoBack()) return;
  CrashlyticsService.log('Header: press Back');
  isGoingBack = true;
  setTimeout(() => (isGoingBack = false), PAUSE_MS);
  navigationRef.goBack();
}

export function BackButton() {
  return (
    <Pressable role="button" aria-label="Back" hitSlop={TOUCH_AREA} onPress={goBack}>
      <Icons name="arrow-back" width={21} height={21} fill="#fff" />
    </Pressable>
  );
}
