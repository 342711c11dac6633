/*
 * Draws the logo as a button that logs the press and goes to the home screen.
 */
import { useWindowDimensions } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigate } from '@/api/navigationService';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { NARROW_WINDOW } from './narrowWindow';

function goHome() {
  CrashlyticsService.log('Header: press Home');
  navigate('Home');
}

/** The logo. */
export function HomeButton() {
  // The comparison is strict, so a window of exactly 340 keeps the logo 88 wide; at 339 it is 74.
  const isNarrow = useWindowDimensions().width < NARROW_WINDOW;
  return (
    <Pressable role="button" aria-label="Home" onPress={goHome}>
      <Icons name="logo" width={isNarrow ? 74 : 88} height={32.4} viewBox="0 0 88 32.4" />
    </Pressable>
  );
}
