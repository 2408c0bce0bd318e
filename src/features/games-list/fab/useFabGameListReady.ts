import { when } from 'mobx';
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** Turns true once, when the games and the carousel above them are there. */
export function useFabGameListReady(): boolean {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const carouselStore = DependencyContainer.get(ScreenStoreTypes.FeatureCarousel);
  const isReady = () => gameStore.initialized && carouselStore.initialized;
  const [wasReady, setReady] = useState(isReady);
  useMountEffect(() => when(isReady, () => setReady(true), { name: 'FabCTAButton' }));
  return wasReady;
}
