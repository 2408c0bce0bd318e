import {
  type ComponentType,
  createContext,
  Suspense,
  useContext,
  useDeferredValue,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { loadedWithTexts } from '@/core/text/translations';
import { FadingOverlay } from '@/ui/loading/FadingOverlay';
import { isLoadingPageShown, LoadingPage } from '@/ui/loading/LoadingPage';
import { PageBoundary } from '@/ui/errors/PageBoundary';
import type { NavigationRouteName } from './NavigationRouteName';

/** Imports a screen's module, whose default export the screen is. */
export type ScreenLoader = () => Promise<{ readonly default: ComponentType }>;

type LazyScreen = ComponentType & {
  /** Loads the module before the first visit. What fails here is tried again then. */
  readonly preload: () => Promise<void>;
};

/** For a page that takes the place of another one, as a tab does: without a loading page it would be empty for a moment. */
export const LoadsInPlace = createContext(false);

/** Most screens are there before the player could notice. */
function Loading() {
  const isInPlace = useContext(LoadsInPlace);
  const [isAwaited] = useState(() => isInPlace || isLoadingPageShown());
  return (
    <FadingOverlay showOverlay fadeInOverlay={!isAwaited} delay={isAwaited ? 0 : 300}>
      <LoadingPage />
    </FadingOverlay>
  );
}

/**
 * A screen whose module is loaded on the first visit. What fails in it leaves the way back open.
 * React's own `lazy` would hold it back for a third of a second once the loading page had been drawn.
 */
export function createLazyScreen(routeName: NavigationRouteName, loader: ScreenLoader): LazyScreen {
  let loaded: ComponentType | undefined;
  const load = async () => (loaded ??= (await loadedWithTexts(loader())).default);

  function Content() {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<{ readonly error: unknown }>();
    const begin = useEffectEvent(() => {
      if (Screen) return undefined;
      let isThere = true;
      load().then(
        screen => isThere && setScreen(() => screen),
        (error: unknown) => isThere && setFailure({ error }),
      );
      return () => {
        isThere = false;
      };
    });
    useLayoutEffect(() => begin(), []);
    // The press that opens it is answered first; then it is drawn in steps of a few milliseconds, which hold up nothing.
    const isDrawn = useDeferredValue(Screen !== undefined, false);
    if (failure) throw failure.error;
    return Screen && isDrawn ? <Screen /> : <Loading />;
  }

  function Screen() {
    return (
      <PageBoundary name={routeName}>
        <Suspense fallback={<Loading />}>
          <Content />
        </Suspense>
      </PageBoundary>
    );
  }
  const preload = () =>
    load().then(
      () => {},
      () => {},
    );
  return Object.assign(Screen, { preload });
}
