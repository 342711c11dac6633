import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigationRef } from '@/api/navigationService';
import { BackArrow } from '@/ui/BackArrow';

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

export const BackButton = () => <BackArrow onPress={goBack} />;
