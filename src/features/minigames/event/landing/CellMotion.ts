import { Animated } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { easings, elasticOutStrict } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

/** What a stage's cell looks like while nothing moves. */
export interface CellRest {
  readonly isCurrent: boolean;
  readonly shouldShowUnlock: boolean;
  readonly overrideCellScale?: number | undefined;
  readonly hideOverlay?: boolean | undefined;
  /** The stage is the one before the current. */
  readonly isBeforeCurrent: boolean;
}

type Done = (() => void) | undefined;

/** When the lock springs open after the start, and how long it takes, in milliseconds. */
const kClick = 1800;
const kOpening = 900;
const kWaiting = 0.8;
/** Where the finished way to the next stage lies: in sight, out of it, and out of it on the other side. */
export const wayPlaces = { there: -10, ahead: 30, behind: -40 } as const;

const timing = (value: Animated.Value, toValue: number, duration: number, easing = easings.linear) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true });

/** Moves one cell of the track. Each movement calls back once, however it ends. */
export class CellMotion {
  readonly cellScale = new Animated.Value(1);
  /** A white veil over what is not the player's turn. */
  readonly cellOverlayOpacity = new Animated.Value(0);
  readonly overlayLottieScale = new Animated.Value(1);
  readonly overlayLottieOpacity = new Animated.Value(0);
  readonly separatorTranslate = new Animated.Value(0);
  private running: Animated.CompositeAnimation | undefined;
  private click: ReturnType<typeof setTimeout> | undefined;

  /** A movement that is under way goes on. */
  setUpAnimations({ hideOverlay, isBeforeCurrent, isCurrent, overrideCellScale, shouldShowUnlock }: CellRest): void {
    if (this.running) return;
    const isWaiting = isCurrent && shouldShowUnlock;
    this.overlayLottieOpacity.setValue(isWaiting ? 1 : 0);
    this.cellOverlayOpacity.setValue(hideOverlay || (isCurrent && !isWaiting) ? 0 : 0.5);
    this.cellScale.setValue(overrideCellScale ?? (isWaiting ? kWaiting : 1));
    this.separatorTranslate.setValue(shouldShowUnlock && isBeforeCurrent ? wayPlaces.ahead : wayPlaces.there);
  }

  stop(): void {
    clearTimeout(this.click);
    this.running?.stop();
  }

  /** `openLock` has the lock itself spring open. */
  startUnlockAnimation(openLock: () => void, onDone?: Done): void {
    const { cellOverlayOpacity, cellScale, overlayLottieOpacity, overlayLottieScale, separatorTranslate } = this;
    overlayLottieOpacity.setValue(1);
    cellScale.setValue(isMotionReduced() ? 1 : kWaiting);
    separatorTranslate.setValue(0);
    const fade = Animated.parallel([timing(cellOverlayOpacity, 0, 200), timing(overlayLottieOpacity, 0, 200)]);
    if (isMotionReduced()) return this.play(fade, onDone);
    const soundService = DependencyContainer.get(ServiceTypes.Sound);
    const grow = Animated.sequence([
      Animated.delay(800),
      Animated.spring(cellScale, { toValue: 1, friction: 6, tension: 300, useNativeDriver: true }),
      timing(overlayLottieScale, 1.2, 200),
      Animated.delay(600),
    ]);
    this.play(Animated.sequence([Animated.parallel([grow, Animated.delay(kClick + kOpening)]), fade]), onDone);
    this.click = setTimeout(() => {
      openLock();
      void soundService.playSound(Sound.UnlockLockClick);
    }, kClick);
  }

  /** The way from this stage to the next one. */
  startConnectorAnimation(onDone?: Done): void {
    const { separatorTranslate } = this;
    separatorTranslate.setValue(wayPlaces.behind);
    const way = timing(separatorTranslate, 0, isMotionReduced() ? 0 : 400, easings.outCubic);
    this.play(isMotionReduced() ? way : Animated.sequence([Animated.delay(500), way]), onDone);
  }

  startHighlightAnimation(onDone?: Done): void {
    const { cellScale, overlayLottieOpacity } = this;
    const show = timing(overlayLottieOpacity, 1, 200);
    const hide = timing(overlayLottieOpacity, 0, 300);
    if (isMotionReduced()) return this.play(Animated.sequence([show, Animated.delay(1000), hide]), onDone);
    const swing = elasticOutStrict(0.2, 0.6);
    this.play(
      Animated.sequence([
        Animated.delay(500),
        Animated.parallel([
          timing(cellScale, 1.3, 400, easings.inOutCubic),
          Animated.sequence([Animated.delay(200), show]),
        ]),
        Animated.delay(1000),
        Animated.parallel([timing(cellScale, 1, 1000, swing), hide]),
      ]),
      onDone,
    );
  }

  private play(animation: Animated.CompositeAnimation, onDone: Done): void {
    this.stop();
    this.running = animation;
    animation.start(() => {
      if (this.running === animation) this.running = undefined;
      this.overlayLottieScale.setValue(1);
      onDone?.();
    });
  }
}
