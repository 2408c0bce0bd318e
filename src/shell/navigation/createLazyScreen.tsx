import { lazy, Suspense, type ComponentType } from 'react';
import { FadingOverlay } from '@/ui/loading/FadingOverlay';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import type { NavigationRouteName } from './NavigationRouteName';

/** Imports a screen's module, whose default export the screen is. */
export type ScreenLoader = () => Promise<{ readonly default: ComponentType }>;

/** Most screens are there before anybody would notice that they load. */
const Loading = () => (
  <FadingOverlay showOverlay fadeInOverlay delay={300}>
    <LoadingPage />
  </FadingOverlay>
);

/** A screen whose module is loaded on the first visit. What fails in it leaves the way back open. */
export function createLazyScreen(routeName: NavigationRouteName, loader: ScreenLoader): ComponentType {
  const Screen = lazy(loader);
  return function LazyScreen() {
    return (
      <ErrorBoundary name={routeName}>
        <Suspense fallback={<Loading />}>
          <Screen />
        </Suspense>
      </ErrorBoundary>
    );
  };
}
