/*
 * Moves the animated values that the views of a flight are bound to. `start` runs two tracks side
 * by side, the awards one after another and the counter coming in; when both are over, the counter
 * leaves and `onFinished` is called. A skip ends the awards but lets the counter finish, while a
 * stop ends everything and keeps `onFinished` from being called.
 */
import { Animated, Easing } from 'react-native';
import { inject, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { Point } from '@/ui/rewards/flightPath';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { comesAt, counterSteps, fadesAt, fliesAt, lineSteps, type Step } from './trophyTimes';

interface TrophyRunProps {
  /**
   * Running totals, not single gains: awards of 3 and 5 after a start of 100 are 103 and 108.
   */
  readonly totals: readonly number[];
  /**
   * Only their number matters here: each award gets one moving trophy per entry.
   */
  readonly offsets: readonly Point[];
  readonly start: number;
  readonly isBoosted: boolean;
  readonly analyticsValue: string;
  readonly onFinished: () => void;
}

/** Points beyond the right edge. */
const kOutside = 100;
/**
 * Lines begin this many points below their place and rise into it.
 */
const kRise = 10;
// Milliseconds
const [kSlideInAfter, kSlide, kPause] = [800, 500, 200];
const slideEasing = Easing.bezier(0.4, 0, 0.2, 1);

const value = (initial: number) => new Animated.Value(initial);
const line = () => ({ opacity: value(0), scale: value(0), translateY: value(kRise) });
const trophy = () => ({ opacity: value(0), scale: value(0), translateX: value(0), translateY: value(0) });
export type MovingLine = ReturnType<typeof line>;
export type MovingAward = TrophyRun['awards'][number];

/**
 * The native driver is used for all values alike, since a value once moved natively can't be
 * animated from JavaScript afterwards. `isInteraction: false` keeps a flight from holding back
 * work that waits for interactions to end.
 */
const timing = (moved: Animated.Value, toValue: number, duration: number, easing: Step[3]) =>
  Animated.timing(moved, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** One value's movements in turn: two that run at once would stop each other. */
const inTurn = (moved: Animated.Value, steps: readonly Step[]) =>
  Animated.sequence(
    steps.flatMap(([begin, duration, toValue, easing], index) => {
      // Steps give their begin from the start of the award, but a sequence needs the wait since
      // the step before. A step at 0 lasting 300 and one at 1000 need a delay of 1000 - 0 - 300 =
      // 700. Steps must therefore be in order and not overlap.
      const [lastBegin = 0, lastDuration = 0] = steps[index - 1] ?? [];
      return [Animated.delay(begin - lastBegin - lastDuration), timing(moved, toValue, duration, easing)];
    }),
  );

/**
 * Resolves for a stopped animation too, because its callback is then called as well; otherwise a
 * skip would leave `start` waiting for good.
 */
const played = (animation: Animated.CompositeAnimation): Promise<void> =>
  new Promise(resolve => animation.start(() => resolve()));

/** Trophies appear, award by award, and fly into a counter that comes and goes with them. */
export class TrophyRun {
  /**
   * Opacity begins at 0, so the counter stays unseen until `slideIn` shows or fades it.
   */
  readonly counter = { translateX: value(0), opacity: value(0), trophyImageScale: value(1), sparkleProgress: value(0) };
  readonly count: Animated.Value;
  readonly awards;
  private hasSkipped = false;
  private hasStopped = false;
  /**
   * The award now playing. The counter's slides aren't part of it, which is why `stop` halts the
   * counter's values one by one.
   */
  private running: Animated.CompositeAnimation | undefined;

  constructor(
    private readonly props: TrophyRunProps,
    private readonly soundService = inject(ServiceTypes.Sound),
  ) {
    this.count = value(props.start);
    // Unlike the other lines, the boost begins at full size and in its place, hidden by its
    // opacity alone.
    this.awards = props.totals.map(total => ({
      total,
      source: line(),
      description: line(),
      boost: { opacity: value(0), scale: value(1), translateY: value(0) },
      doobers: props.offsets.map(trophy),
    }));
  }

  /** `targets` is how far each trophy flies, from the place where it has appeared. */
  readonly start = async (targets: readonly Point[]): Promise<void> => {
    // Waits for the slower of the two, so after an early skip the counter still comes in fully
    // before it leaves.
    await Promise.all([this.playAwards(targets), this.slideIn()]);
    await TimeUtils.sleep(kPause);
    if (this.hasStopped) return;
    void this.soundService.playSound(Sound.GuildsTrophyToasterOut);
    await played(this.slide(kOutside, 0));
    // Asked again because a stop during the slide also resolves the wait above.
    if (!this.hasStopped) this.props.onFinished();
  };

  readonly stop = (): void => {
    this.hasStopped = true;
    this.running?.stop();
    for (const each of Object.values(this.counter)) each.stopAnimation();
  };

  readonly skipDooberAnimation = (): void => {
    if (this.hasSkipped || this.hasStopped) return;
    // Set before the animation is stopped: that lets `playAwards` go on, and its loop must find
    // the flag before it begins the next award.
    this.hasSkipped = true;
    // Comes before the values are set, since a sequence still running would move them on with its
    // next step.
    this.running?.stop();
    this.count.setValue(this.props.totals.at(-1) ?? this.props.start);
    this.counter.trophyImageScale.setValue(1);
    this.counter.sparkleProgress.setValue(0);
    // Scale 0 hides lines and trophies whatever opacity they have reached.
    for (const { boost, description, doobers, source } of this.awards)
      for (const { scale } of [boost, description, source, ...doobers]) scale.setValue(0);
    GuildsLeaderboardTaxonomy.trackTrophyAnimationSkipped(this.props.analyticsValue);
  };

  private get isOver(): boolean {
    return this.hasSkipped || this.hasStopped;
  }

  private async playAwards(targets: readonly Point[]): Promise<void> {
    const { isBoosted } = this.props;
    for (const award of this.awards) {
      if (this.isOver) return;
      void this.soundService.playSound(isBoosted ? Sound.GuildsTrophyEarnBoosted : Sound.GuildsTrophyEarn);
      this.running = Animated.parallel([
        ...this.linesOf(award),
        ...this.flightsOf(award, targets),
        ...this.countTo(award),
      ]);
      await played(this.running);
    }
  }

  private linesOf(award: MovingAward) {
    const { isBoosted } = this.props;
    return (['source', 'description', ...(isBoosted ? (['boost'] as const) : [])] as const).flatMap(name => {
      const { opacity, scale, translateY } = award[name];
      const steps = lineSteps[name](isBoosted);
      if (!isMotionReduced()) {
        return [inTurn(opacity, steps.opacity), inTurn(scale, steps.scale), inTurn(translateY, steps.translateY)];
      }
      // Only the opacity moves with reduced motion, so size and place are set to their final
      // values first; at the initial scale of 0 the line would never be seen.
      scale.setValue(1);
      translateY.setValue(0);
      return [inTurn(opacity, steps.opacity)];
    });
  }

  private flightsOf({ doobers }: TrophyRun['awards'][number], targets: readonly Point[]) {
    const { isBoosted } = this.props;
    return doobers.flatMap(({ opacity, scale, translateX, translateY }, index) => {
      // A trophy that doesn't fly isn't shrunk to 0 at the end of its way, so it has to fade
      // instead.
      if (isMotionReduced()) {
        scale.setValue(1);
        return [inTurn(opacity, [comesAt(index), fadesAt(isBoosted)])];
      }
      // Without a target the trophy shrinks where it lies.
      const { x, y } = targets[index] ?? { x: 0, y: 0 };
      return [
        inTurn(opacity, [comesAt(index)]),
        inTurn(scale, [comesAt(index), fliesAt(index, isBoosted, 0)]),
        inTurn(translateX, [fliesAt(index, isBoosted, x)]),
        inTurn(translateY, [fliesAt(index, isBoosted, y)]),
      ];
    });
  }

  private countTo({ total }: MovingAward) {
    const steps = counterSteps(this.props.isBoosted, total);
    const count = inTurn(this.count, steps.count);
    // With reduced motion the sparks stay at 0 and the trophy at its normal size; only the number
    // moves.
    if (isMotionReduced()) return [count];
    const { sparkleProgress, trophyImageScale } = this.counter;
    return [count, inTurn(sparkleProgress, steps.sparkleProgress), inTurn(trophyImageScale, steps.trophyImageScale)];
  }

  private async slideIn(): Promise<void> {
    const { opacity, translateX } = this.counter;
    if (!isMotionReduced()) {
      // Put outside before it is made visible, so it doesn't flash up in its final place.
      translateX.setValue(kOutside);
      opacity.setValue(1);
    }
    await TimeUtils.sleep(kSlideInAfter);
    // Only a stop is asked for here: after a skip the counter still comes in, to show the final
    // total.
    if (this.hasStopped) return;
    void this.soundService.playSound(Sound.GuildsTrophyToasterIn);
    await played(this.slide(0, 1));
  }

  /** With reduced motion the counter fades. */
  private slide(toX: number, toOpacity: number): Animated.CompositeAnimation {
    const { opacity, translateX } = this.counter;
    // Only one of the two arguments is used: the fade takes 200 ms and leaves the place alone, the
    // slide takes 500 ms and leaves the opacity alone.
    return isMotionReduced()
      ? timing(opacity, toOpacity, kPause, slideEasing)
      : timing(translateX, toX, kSlide, slideEasing);
  }
}
