/*
 * Runs the moment after a word with points as a chain of timers and animations, from the first
 * shell to the call of `close`. `begin` slides the meter in and starts the flights; each landing
 * adds its points, and `fill` then picks the way on: flips, a tooltip, or straight out. The view
 * reads the observable numbers and the animated values. A tap may cut the chain short, so each
 * step has to leave exactly one way onward, or the board keeps waiting. `end` drops whatever is
 * still pending.
 */
import { action, observable, runInAction } from 'mobx';
import { Animated } from 'react-native';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import type { DoobersHandle } from '@/ui/rewards/Doobers';
import { motion } from '@/ui/theme/tokens';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy } from '../../taxonomy/words';
import { planFlights, type PointTile } from './flights';
import { kUntilTakeOff, PointFlight } from './PointFlight';
import { appearing, takingOff } from './pointSounds';

/** How far the moment is, in this order. Without flips it goes from the first step to the last. */
export const RewardAnimationStage = {
  DooberAppear: 0,
  ResourceExpand: 1,
  ResourceDooberFlying: 2,
  ResourceText: 3,
  ProgressBarExit: 4,
} as const;
type RewardAnimationStage = (typeof RewardAnimationStage)[keyof typeof RewardAnimationStage];

export interface RewardMomentProps {
  readonly challengeId: number;
  /** The played tiles that carried points. */
  readonly drawnTiles: readonly PointTile[];
  /**
   * The count before the word: landings add the tiles' own points to it. `eventPointsEarned`
   * serves just the tracking.
   */
  readonly eventPointsCurrent: number;
  readonly eventPointsEarned: number;
  readonly resourcesCurrent: number;
  /**
   * Above 0 the meter gives flips at the end; left out, it counts as 0.
   */
  readonly resourcesEarned?: number;
  /** What a full meter gives. */
  readonly resourcesRate: number;
}

// Milliseconds
const kBetweenPoints = 100;
/**
 * The meter is in place 650 ms after the start, before the first shell takes off at 800.
 */
const [kSlideInAfter, kSlideIn, kSlideOut] = [150, 500, 250];
const kCount = 160;
/** What has not landed by then counts as landed. */
const kLongestFlights = 10 * kSecondInMillis;

/** How fast the steps go that follow the flights, and how fast after a tap. */
const [kUsualSpeed, kHurriedSpeed] = [0.8, 0.5];

/**
 * What happens over the board after a word with points: they fly into the meter, and a full meter gives flips. Every way
 * through it ends with `close`, and the board waits for that.
 */
export class RewardMoment {
  @observable accessor stage: RewardAnimationStage = RewardAnimationStage.DooberAppear;
  @observable accessor shownPoints: number;
  @observable accessor shownResources: number;

  /** From 0, outside, to 1. */
  readonly slide = new Animated.Value(0);
  readonly resourceScale = new Animated.Value(1);
  readonly balanceOpacity = new Animated.Value(0);
  private readonly balance: Animated.Value;
  /** In the order in which their points leave them. */
  readonly tiles: readonly PointTile[];
  readonly flights: readonly PointFlight[];
  /**
   * Both are called if set; with null the steps go on without them.
   */
  sparkle: LottieHandle | null = null;
  flips: DoobersHandle | null = null;

  /** The player has enough: shells fade beside their word. */
  readonly isCapped: boolean;
  readonly capacity: number;
  private readonly earned: number;
  /**
   * A factor on durations, so the smaller one is faster. Timers and animations that already run
   * keep the value they started with.
   */
  private speed = kUsualSpeed;
  private hasSkipped = false;
  private hasBegun = false;
  private hasTouchedMeter = false;
  /**
   * Set by the first `fill`; shells that land later still add their points.
   */
  private isFull = false;
  private landed = 0;
  private expansion: Animated.CompositeAnimation | undefined;
  /**
   * Holds pending timers alone, so that a tap or the end of the dialog can cancel them together.
   */
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  constructor(
    private readonly props: RewardMomentProps,
    private readonly close: () => void,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly soundService = inject(ServiceTypes.Sound),
  ) {
    const { drawnTiles, eventPointsCurrent, eventPointsEarned, resourcesCurrent, resourcesEarned = 0 } = props;
    const { event } = this;
    this.shownPoints = eventPointsCurrent;
    this.shownResources = resourcesCurrent;
    this.balance = new Animated.Value(resourcesCurrent);
    this.earned = resourcesEarned;
    this.capacity = event ? minigameEventsStore.getEventPointsRequiredConfig(event.eventType) : 0;
    // For a memory match, enough means the flips cover the entry cost of the stage, or a paid game
    // is under way. Without an event this is false.
    this.isCapped = Boolean(
      event?.isMemoryMatch &&
      (resourcesCurrent >= event.memoryMatchStageEntryCost || event.hasPayToPlayMinigameInProgress),
    );
    // Planned on an area of 1 by 1 because just the order is needed here; the view plans the same
    // tiles again with real sizes.
    this.tiles = planFlights(drawnTiles, { width: 1, height: 1 }).map(({ tile }) => tile);
    this.flights = this.tiles.map(({ points }) => new PointFlight(points, this.land));
    if (!event || !this.isCapped) return;
    const { eventIdAndStageForTaxonomy: stage, eventType } = event;
    const word = MinigameEventsFeatureTaxonomy.maxedVisible;
    MinigameEventsTaxonomy.trackDooberMeter(eventType, word, eventPointsEarned, this.gameType, resourcesCurrent, stage);
  }

  get event() {
    return this.minigameEventsStore.getMinigameEvent(this.props.challengeId);
  }
  private get gameType(): string {
    return this.gameboardStore.attachedGameType ?? '';
  }

  /** Once the board's area is known. */
  begin(): void {
    // The dialog calls this for each new layout; a second run would start the flights again.
    if (this.hasBegun) return;
    this.hasBegun = true;
    const isStill = isMotionReduced();
    const slideIn = { duration: isStill ? motion.reducedMotion.duration : kSlideIn, delay: kSlideInAfter };
    this.moveMeter(1, slideIn).start();
    // Shells start at 0, 100, 200 ms and so on, and their take-off sounds follow 800 ms after each
    // start. With more shells than sounds, the sounds begin again from the first.
    for (const [index, flight] of this.flights.entries()) {
      this.after(index * kBetweenPoints, () => {
        flight.start({ isStill, staysHere: this.isCapped });
        this.play(appearing[index % appearing.length]!);
        this.after(kUntilTakeOff, () => this.play(takingOff[index % takingOff.length]!));
      });
    }
    // Catches flights whose animation does not report its end. Those that have landed do not count
    // twice.
    this.after(kLongestFlights, this.endFlights);
  }

  private readonly land = action((points: number): void => {
    this.shownPoints += points;
    this.landed += 1;
    const areAllHere = this.landed === this.flights.length;
    // With flips due, reaching the goal is enough: from 16, landings of 3 and 2 make 21 of 20 and
    // fill the meter while the last shell is still flying. Otherwise all have to be in.
    if (this.earned > 0 ? areAllHere || this.shownPoints >= this.capacity : areAllHere) this.fill();
  });

  private readonly endFlights = (): void => {
    for (const flight of this.flights) flight.finish();
  };

  /** Once. The meter's size may have changed meanwhile: then the last shell fills it. */
  private fill(): void {
    if (this.isFull) return;
    this.isFull = true;
    if (this.earned > 0) return this.after(200 * this.speed, this.expand);
    // Taken off the store and called bare, so neither may rely on `this`.
    const { hasSeenGameboardCapFTUETwo, markSeenGameboardCapFTUETwo } = this.minigameEventsStore;
    if (this.isCapped && !hasSeenGameboardCapFTUETwo()) this.explain(markSeenGameboardCapFTUETwo);
    else this.leave();
  }

  // The meter gives flips

  private readonly expand = (): void => {
    const { balanceOpacity, resourceScale, speed } = this;
    const step = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 200 * speed, easing: easings.outCubic, useNativeDriver: true });
    this.enter(RewardAnimationStage.ResourceExpand);
    if (!isMotionReduced()) this.sparkle?.play();
    const sound = this.event?.isWordFlip ? Sound.MinigameEventsPawnIconScales : Sound.MemoryMatchSingleResource;
    this.after(200 * speed, () => this.play(sound));
    this.expansion = Animated.sequence([
      step(resourceScale, 1.3),
      Animated.delay(200 * speed),
      step(balanceOpacity, 1),
      Animated.delay(300 * speed),
    ]);
    // A stopped expansion reports `finished` as false, so no flips fly after a tap or once the
    // dialog has gone.
    this.expansion.start(({ finished }) => finished && this.sendFlips());
    // The expansion lasts 900 times the speed, 720 ms as a rule. The count follows 300 ms after
    // it, while the flips are on their way.
    this.after(300 + 900 * speed, this.countUp);
  };

  private sendFlips(): void {
    this.enter(RewardAnimationStage.ResourceDooberFlying);
    this.flips?.startAnimation();
  }

  private readonly countUp = (): void => {
    this.enter(RewardAnimationStage.ResourceText);
    this.play(Sound.MinigameEventsPawnCounts);
    this.showRest();
    // The animated value passes through fractions; rounding lets the number climb in whole flips,
    // for example from 3 to 8.
    this.balance.addListener(({ value }) => runInAction(() => (this.shownResources = Math.round(value))));
    Animated.timing(this.balance, {
      toValue: this.finalResourceCount,
      duration: kCount,
      useNativeDriver: true,
    }).start();
    const { hasSeenGameboardCapFTUEOne, markSeenGameboardCapFTUEOne } = this.minigameEventsStore;
    const isDue = this.event?.isMemoryMatch && !this.isCapped && !hasSeenGameboardCapFTUEOne();
    if (isDue) this.explain(markSeenGameboardCapFTUEOne);
    else this.leave();
  };

  private get finalResourceCount(): number {
    return this.props.resourcesCurrent + this.earned;
  }

  /** What is left over counts towards the next fill. */
  @action private showRest(): void {
    // With a goal of 20, 22 points become 2. A capacity of 0, as without an event, would give NaN.
    if (this.capacity > 0) this.shownPoints %= this.capacity;
  }

  /** Settles in any case: also where the tooltip cannot show. */
  private explain(markSeen: () => void): void {
    this.eventEmitterService.emit(AppEvents.ShowMinigameEventsGameboardMeterTooltip, {
      bypassPopupStore: true,
      ignoreExecuteTooltip: true,
      // The way on lies in this callback: until the tooltip is dismissed the meter stays, and the
      // hint is not marked as seen.
      onDismiss: () => {
        markSeen();
        this.leave();
      },
    });
  }

  private leave(delay: number = kSecondInMillis): void {
    this.enter(RewardAnimationStage.ProgressBarExit);
    // Usually 800 ms of rest and 200 of sliding out. The speed is read again when the timer fires,
    // so a tap during the rest still shortens the slide.
    this.after(delay * this.speed, () =>
      this.moveMeter(0, { duration: kSlideOut * this.speed }).start(({ finished }) => finished && this.close()),
    );
  }

  private moveMeter(toValue: number, timing: { readonly duration: number; readonly delay?: number }) {
    return Animated.timing(this.slide, { toValue, ...timing, easing: easings.inOutCubic, useNativeDriver: true });
  }

  // Touches

  /** The first tap hurries what is to come. Others change nothing. */
  readonly skip = (): void => {
    if (this.hasSkipped) return;
    this.hasSkipped = true;
    this.speed = kHurriedSpeed;
    this.countTouch(true);
    // Between `fill` and the next step the stage is still `DooberAppear`. Dropping the timers then
    // would lose the one that leads on, and `fill` does not run twice; so there a tap changes just
    // the speed.
    if (this.stage === RewardAnimationStage.DooberAppear && !this.isFull) {
      this.forgetTimers();
      // Stops the slide-in, even during its delay, and puts the meter in place before the points
      // arrive.
      this.slide.setValue(1);
      this.endFlights();
    } else if (this.stage === RewardAnimationStage.ResourceExpand) {
      // This drops the pending `countUp`, so the lines below set its results themselves: swollen
      // picture, visible balance, final flips and remaining points. The flips do not fly. Hurried,
      // the doubled rest lasts 1000 ms.
      this.forgetTimers();
      this.expansion?.stop();
      this.resourceScale.setValue(1.3);
      this.balanceOpacity.setValue(1);
      runInAction(() => (this.shownResources = this.finalResourceCount));
      this.showRest();
      this.leave(2 * kSecondInMillis);
    }
  };

  readonly touchMeter = (): void => {
    if (this.hasTouchedMeter) return;
    this.hasTouchedMeter = true;
    this.countTouch(false);
  };

  private countTouch(isSkip: boolean): void {
    // Without an event there is nothing to report the tap for.
    if (!this.event) return;
    const { eventIdAndStageForTaxonomy: stage, eventType, resourceAmount } = this.event;
    MinigameEventsTaxonomy.trackTapDooberMeter(eventType, resourceAmount, stage, isSkip, this.gameType);
  }

  // Time and sound

  private play(sound: SoundName): void {
    void this.soundService.playSound(sound);
  }

  @action private enter(stage: RewardAnimationStage): void {
    this.stage = stage;
  }

  /**
   * Delays in this class go through here, since `forgetTimers` cannot cancel a bare `setTimeout`.
   */
  private after(milliseconds: number, run: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      run();
    }, milliseconds);
    this.timers.add(timer);
  }

  private forgetTimers(): void {
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
  }

  /** The dialog has gone: nothing comes any more. */
  readonly end = (): void => {
    // Does not call `close`, because the dialog is already on its way out.
    this.forgetTimers();
    this.expansion?.stop();
    this.balance.removeAllListeners();
  };
}
