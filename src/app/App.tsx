import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { StartPage } from '@/debug/start/StartPage';

export const App = () => (
  <ErrorBoundary name="App">
    <StartPage />
  </ErrorBoundary>
);
