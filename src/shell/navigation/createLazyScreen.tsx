import { lazy, Suspense, type ComponentType } from 'react';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import type { NavigationRouteName } from './NavigationRouteName';

/** Imports a screen's module, whose default export the screen is. */
export type ScreenLoader = () => Promise<{ readonly default: ComponentType }>;

/** A screen whose module is loaded on the first visit. What fails in it leaves the way back open. */
export function createLazyScreen(routeName: NavigationRouteName, loader: ScreenLoader): ComponentType {
  const Screen = lazy(loader);
  return function LazyScreen() {
    return (
      <ErrorBoundary name={routeName}>
        <Suspense fallback={<LoadingPage />}>
          <Screen />
        </Suspense>
      </ErrorBoundary>
    );
  };
}
