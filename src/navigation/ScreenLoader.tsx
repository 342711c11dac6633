import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Messages } from '@/app/Messages';
import { ErrorBoundary } from './ErrorBoundary';
import { FailureView } from './FailureView';
import { LoadingView } from './LoadingView';
import { getLoadedScreen, loadScreen, type AnyNavigation, type AnyRoute } from './loadScreen';

/** The screen of any route, whose code is loaded when the route is first opened. */
export function ScreenLoader() {
  const route = useRoute<AnyRoute>();
  const navigation = useNavigation<AnyNavigation>();
  const { name } = route;
  const [Screen, setScreen] = useState(() => getLoadedScreen(name));
  const [hasFailed, setHasFailed] = useState(false);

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
        <Screen route={route} navigation={navigation} />
      </ErrorBoundary>
    );
  }
  if (hasFailed) {
    return <FailureView message={Messages.offline} onRetry={() => setHasFailed(false)} />;
  }
  return <LoadingView />;
}
