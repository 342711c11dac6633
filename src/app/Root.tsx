/*
 * Starts error monitoring while the module loads, then builds the tree around the app. The
 * boundary lies outside the store's provider and the gate, so it also catches what those throw
 * while rendering.
 */
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { settings } from '@/config/settings';
import { ErrorBoundary } from '@/navigation/ErrorBoundary';
import { auth } from '@/platform/auth';
import { errorMonitor } from '@/platform/errorMonitor';
import { App } from './App';
import { persistor, store } from './appStore';

// `||` makes an empty variable count as unset, but the text '0' is kept and gives a rate of 0.
errorMonitor.initialize({
  dsn: settings.SENTRY_DSN,
  environment: settings.SENTRY_ENVIRONMENT || settings.ENV,
  errorSampleRate: 0.3,
  tracesSampleRate: Number(settings.SENTRY_TRACES_SAMPLE_RATE || 0.05),
});

/** Renders the app once the saved state is restored and Firebase knows who is signed in. */
function AppWithStore() {
  return (
    <ErrorBoundary>
      <Provider store={store}>
        <PersistGate persistor={persistor} onBeforeLift={() => auth.authStateReady()}>
          <App />
        </PersistGate>
      </Provider>
    </ErrorBoundary>
  );
}

export const Root = errorMonitor.wrap(AppWithStore);
