import { useEffect } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';

/** Reports the offer of a film each time that it comes on screen. */
export const useFilmOffer = (point: WatchToEarnSurfacingPoint, isOffered: boolean): void =>
  useEffect(() => {
    if (isOffered) DependencyContainer.get(ScreenStoreTypes.WatchToEarn).reportSurfaced(point);
  }, [point, isOffered]);
