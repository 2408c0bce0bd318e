import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { isGameWaiting } from './placings';

/** While a game waits, those that have ended are one row, until the player opens it. Observable. */
export const areResultsFolded = (): boolean =>
  isGameWaiting() && !DependencyContainer.get(ScreenStoreTypes.GameList).areResultsOpen;
