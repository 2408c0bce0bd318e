import { action, observable } from 'mobx';
import { Animated } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';

/** From one level to the next, in milliseconds. The first of them lets the player see where the climb begins. */
export const kStep = 1500;
const kRestAtTop = 1000;
const kLookAtTop = 2000;

/** The movement of one level, which others go along with. */
export const stepTiming = () => ({
  duration: isMotionReduced() ? motion.reducedMotion.duration : kStep,
  easing: easings.inOutCubic,
  // The list draws its rows while nothing interacts, and the climb takes seconds.
  isInteraction: false,
});

/** Climbs the path level by level after the player has gained some. Levels count from 0. */
export class SeasonPassAnimationHelper {
  /** Where the climb is, between two levels too. */
  readonly progressAnimValue: Animated.Value;
  /** The last level that the climb has reached: what lies above it still shows as out of reach. */
  @observable accessor currentDisplayUnlockedLevel: number;
  @observable accessor isAnimationInProgress = false;

  /** What comes after the last step. No climb leaves one to the next. */
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(startLevel: number) {
    this.progressAnimValue = new Animated.Value(startLevel);
    this.currentDisplayUnlockedLevel = startLevel;
  }

  @action startSeasonPassProgressAnimation(startLevel: number): void {
    const target = seasonLevel();
    if (target === undefined) return;
    this.stopAllAnimations(startLevel);
    this.isAnimationInProgress = true;
    this.animateToNextLevel(isMotionReduced() ? target : startLevel, target);
  }

  /** It also counts as long as the list has yet to go to a reward. */
  get isUnderWay(): boolean {
    return this.isAnimationInProgress || this.timer !== undefined;
  }

  /** An action. The path then stands at `level`: at the player's, unless another climb is about to begin there. */
  @action stopAllAnimations(level = seasonLevel()): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.isAnimationInProgress = false;
    this.currentDisplayUnlockedLevel = level ?? 0;
    // Ends a step that runs.
    this.progressAnimValue.setValue(level ?? 0);
  }

  private animateToNextLevel(level: number, target: number): void {
    scrollTo(level);
    const step = Animated.timing(this.progressAnimValue, { toValue: level, ...stepTiming(), useNativeDriver: false });
    step.start(({ finished }) => {
      if (!this.isAnimationInProgress) scrollToReward();
      else if (finished) this.arrive(level, target);
      // The last row that it moves has gone. A step that began before the value is at rest could not be stopped.
      else this.timer = setTimeout(() => this.arrive(level, target));
    });
  }

  @action private arrive(level: number, target: number): void {
    this.currentDisplayUnlockedLevel = level;
    if (level >= target) {
      this.timer = setTimeout(() => this.end(), kRestAtTop);
      return;
    }
    play(Sound.UnlockVerticalProgressBar);
    this.animateToNextLevel(level + 1, target);
  }

  @action private end(): void {
    this.isAnimationInProgress = false;
    play(Sound.UnlockHorizontalDivider);
    this.timer = setTimeout(() => {
      this.timer = undefined;
      scrollToReward();
    }, kLookAtTop);
  }
}

const seasonLevel = () => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge?.level;

const scrollTo = (level: number) =>
  DependencyContainer.get(ScreenStoreTypes.SeasonPass).updateCurrentDisplayScrollLevel(level);
const scrollToReward = () => scrollTo(DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentHighlightedLevel);

const play = (sound: SoundName) => void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);
