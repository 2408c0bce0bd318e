import { when } from 'mobx';
import { useEffect, useState } from 'react';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';

/** Turns true once, when the games and the carousel above them are there. */
export function useFabGameListReady(): boolean {
  const gameStore = useDependency(DomainStoreTypes.Game);
  const carouselStore = useDependency(ScreenStoreTypes.FeatureCarousel);
  const isReady = () => gameStore.initialized && carouselStore.initialized;
  const [wasReady, setReady] = useState(isReady);
  useEffect(() => when(isReady, () => setReady(true), { name: 'FabCTAButton' }), []);
  return wasReady;
}
