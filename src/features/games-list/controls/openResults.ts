/*
 * Opens or folds the results in the store of the game list, with a fade unless motion is reduced.
 */
import { LayoutAnimation } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AnimationUtils } from '@/ui/animation/AnimationUtils';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

const kDuration = 250;

const opening = LayoutAnimation.create(
  kDuration,
  LayoutAnimation.Types.easeInEaseOut,
  LayoutAnimation.Properties.opacity,
);

/** Unfolds the games that have ended, or folds them. */
export function openResults(areOpen = true): void {
  // Has to come before the change in the store: it applies to the next layout, and set afterwards
  // it could miss this one.
  if (!isMotionReduced()) AnimationUtils.configureNextLayoutAnimation(opening);
  DependencyContainer.get(ScreenStoreTypes.GameList).openResults(areOpen);
}
