import { GameListConstants } from './GameListConstants';
import { isGameWaiting } from './placings';

/** In points. Observable: a game that waits for the player goes first. */
export const carouselHeight = (): number =>
  isGameWaiting() ? GameListConstants.FeatureCarouselLineHeight : GameListConstants.FeatureCarouselHeight;
