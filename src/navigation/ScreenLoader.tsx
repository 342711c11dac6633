import {
  NavigationContext,
  useIsFocused,
  useNavigation,
  useRoute,
  type ParamListBase,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useIsTapBlocked } from '@/ui/useIsTapBlocked';
import { ErrorBoundary } from './ErrorBoundary';
import { FailureView } from './FailureView';
import { LoadingView } from './LoadingView';
import { getLoadedScreen, loadScreen, type AnyRoute } from './loadScreen';
import { scopeNavigation } from './scopeNavigation';

/** The screen of any route, whose code is loaded when the route is first opened. */
export function ScreenLoader() {
  const route = useRoute<AnyRoute>();
  const plain = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const { name, key } = route;
  // Memoised, as the screens' effects depend on `navigation`.
  const navigation = useMemo(() => scopeNavigation(plain, key), [plain, key]);
  const [Screen, setScreen] = useState(() => getLoadedScreen(name));
  const [hasFailed, setHasFailed] = useState(false);
  const isFocused = useIsFocused();
  const isTapBlocked = useIsTapBlocked(isFocused);
  const [wasLeft, setWasLeft] = useState(false);
  if (!isFocused && !wasLeft) setWasLeft(true);

  useEffect(() => {
    if (Screen || hasFailed) return;
    loadScreen(name).then(
      (component) => setScreen(() => component),
      () => setHasFailed(true),
    );
  }, [name, Screen, hasFailed]);

  if (Screen) {
    return (
      <ErrorBoundary>
        <NavigationContext value={navigation}>
          <Screen route={route} navigation={navigation} />
          {/* After going back, the second half of a double tap would hit a control of this screen. */}
          {isTapBlocked && wasLeft && <View testID="tap-guard" style={StyleSheet.absoluteFill} />}
        </NavigationContext>
      </ErrorBoundary>
    );
  }
  if (hasFailed) {
    return <FailureView message={Messages.offline} onRetry={() => setHasFailed(false)} />;
  }
  return <LoadingView />;
}
