import { compareStructural, reaction } from 'mobx';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { CustomEasing } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { stepTiming } from './SeasonPassAnimationHelper';

/** What the rows of the path move by, in levels. React draws nothing anew for it. */
interface PathMotion {
  /** Where the line of the points ends: between two levels, too. */
  readonly lineEnd: Animated.AnimatedAddition;
  /** The last level that is dry. */
  readonly tide: Animated.Value;
}

const PathMotionContext = createContext<PathMotion | undefined>(undefined);
export const usePathMotion = (): PathMotion | undefined => useContext(PathMotionContext);

/** How long the line moves after new points, and the water after a new level, in milliseconds. */
const kLine = 1000;
const kEbb = 600;

const timing = (toValue: number, duration: number) => ({
  toValue,
  duration: isMotionReduced() ? motion.reducedMotion.duration : duration,
  easing: CustomEasing.inOutCubic,
  isInteraction: false,
});

/** How the line ends above the level on which it stands. */
function readPoints() {
  const { currentUnlockLevel, isSeasonComplete } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentDisplayUnlockedLevel, isAnimationInProgress } = store.seasonPassAnimationHelper;
  const { currentPlayerLevelGoal: goal, currentPlayerLevelProgress: points } = store;
  return {
    isClimbing: isAnimationInProgress,
    // Until the climb has begun the points are those of another level.
    isBehind: currentDisplayUnlockedLevel < currentUnlockLevel,
    share: isSeasonComplete || goal <= 0 ? 0 : Math.min(points / goal, 1),
  };
}

function begin() {
  const { seasonPassAnimationHelper: helper } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { isBehind, share } = readPoints();
  const points = new Animated.Value(isBehind ? 0 : share);
  const tide = new Animated.Value(helper.currentDisplayUnlockedLevel);
  const follow = () => {
    const disposers = [
      reaction(
        () => helper.currentDisplayUnlockedLevel,
        level => Animated.timing(tide, { ...timing(level, kEbb), useNativeDriver: true }).start(),
      ),
      reaction(
        readPoints,
        ({ isBehind: isWaiting, isClimbing, share: latest }) => {
          const step = stepTiming();
          // Within the first level of a climb the line does not fall back to its gem.
          if (isClimbing)
            Animated.timing(points, { toValue: 0, ...step, delay: step.duration, useNativeDriver: false }).start();
          else if (!isWaiting) Animated.timing(points, { ...timing(latest, kLine), useNativeDriver: false }).start();
        },
        { equals: compareStructural },
      ),
    ];
    return () => disposers.forEach(dispose => dispose());
  };
  return { motion: { lineEnd: Animated.add(helper.progressAnimValue, points), tide }, follow };
}

/** Moves the rows inside it. */
export function PathMotionProvider({ children }: { children: ReactNode }) {
  const [path] = useState(begin);
  useEffect(() => path.follow(), [path]);
  return <PathMotionContext value={path.motion}>{children}</PathMotionContext>;
}
