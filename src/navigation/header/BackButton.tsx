import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigationRef } from '@/api/navigationService';
import { BackArrow } from '@/ui/BackArrow';

function goBack() {
  if (!navigationRef.canGoBack()) return;
  CrashlyticsService.log('Header: press Back');
  navigationRef.goBack();
}

export const BackButton = () => <BackArrow onPress={goBack} />;
