import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { App } from './App';
import { ErrorBoundary } from './ErrorBoundary';

export function Root() {
  return (
    <ErrorBoundary>
      <Provider store={store}>
        <App />
      </Provider>
    </ErrorBoundary>
  );
}
