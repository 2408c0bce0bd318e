import { observable, observableRef, reaction, runInAction, when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { hasToWait, type SoloGoal, starsOf } from '../models/goals';
import type { ISoloChallengeSection, SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import {
  kSCLadderIntroLockAnimationInterval,
  kSCLadderIntroScrollDuration,
  kSCLadderIntroScrollDurationGoals,
} from '../models/soloConstants';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { startingStatusOf } from '../models/startingStatus';
import { showPostLadderAnimationDialogs, showPreLadderAnimationDialogs } from '../progress/ladderDialogs';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { tellThatEventIsOver } from './eventOver';
import { LadderRun } from './LadderRun';
import { kBoxOpening, kNextBot, kWayUp } from './movements';

const { AboutToComplete, Completed, Locked, Unlocked } = SoloLadderCellStatus;

/** Its reason for holding popups. */
const kReason = 'SoloChallengeLadder';

/** In milliseconds: until the screen has come in, and how long its list may take to lie in its place. */
const kArrival = 500;
const kPatience = 2 * kSecondInMillis;

/** Where a row comes to stand in the room that the list leaves it: 0 is its upper edge. */
const kNearTop = 0.25;
/** Leaves the next bot its place above. */
const kNearFoot = 0.9;

/** The list on screen, as far as the flow moves it. */
export interface LadderListHandle {
  /** Whose rows it shows. */
  readonly ladderId: number;
  scrollToGoal(index: number, place: number, isAnimated?: boolean): void;
  scrollToTop(): void;
  /** `share` of the way from the last bot down to the first. */
  runTo(share: number): void;
}

/** What moves on the ladder while the player looks at it, and in which order. One run at a time. */
export class LadderFlow {
  /** The event on screen. It stays there when it is over. */
  @observableRef accessor sequence: SoloChallengeSequence;
  @observable accessor selectedTab = 0;
  @observable accessor isLadderEntryFlowInProgress = false;
  /** A tap would finish it. */
  @observable accessor isMoving = false;
  @observable accessor streakPulses = 0;
  /** There once its rows lie in their places. */
  @observableRef accessor list: LadderListHandle | undefined;

  @observable private accessor isIntroDue = false;
  @observable private accessor areStarsOut = false;
  /** Of the tier whose top has just been beaten. */
  @observable private accessor boxStatus: SoloLadderCellStatus = Locked;
  /** How far rows have come in this run, by goal. */
  private readonly reached = observable.map<number, SoloLadderCellStatus>();
  private run: LadderRun | undefined;
  private latestScrolledToLadderIndex = -1;
  private hasJustSeenLadderCompletion = false;
  /** The screen has come in. */
  private hasArrived = false;

  constructor(
    readonly series: SoloChallengeUIStore,
    sequence: SoloChallengeSequence,
    /** What comes at the end of a run, as long as the player is there. */
    private readonly conclude: (run: LadderRun) => Promise<void>,
  ) {
    this.sequence = sequence;
    this.selectedTab = sequence.latestUnlockedLadderIndex;
  }

  // What the player sees

  get ladder(): SoloChallenge {
    return this.sequence.soloChallenges[this.selectedTab] ?? this.sequence.latestUnlockedLadder;
  }

  get isLocked(): boolean {
    return this.selectedTab > this.sequence.latestUnlockedLadderIndex;
  }

  private get hasNewWin(): boolean {
    return this.series.progress.hasUnseenProgressionCompletion(this.ladder);
  }

  statusOf(goal: SoloGoal): SoloLadderCellStatus {
    const { hasNewWin, isIntroDue, isLocked, ladder } = this;
    const newStars = this.areStarsOut ? [] : this.series.progress.goalsWithUnseenStars(ladder);
    return (
      this.reached.get(goal.index) ?? startingStatusOf(goal, ladder, { isLocked, isIntroDue, hasNewWin, newStars })
    );
  }

  statusOfBox({ data }: ISoloChallengeSection): SoloLadderCellStatus {
    const top = data[0]?.index ?? Infinity;
    const latest = this.ladder.latestCompletedGoalIndex;
    if (top === latest && this.hasNewWin) return this.boxStatus;
    return top <= latest ? Completed : Locked;
  }

  /** New stars show once it is their turn. */
  starsOf(goal: SoloGoal): number {
    const { progress } = this.series;
    const isHeldBack = !this.areStarsOut && progress.goalsWithUnseenStars(this.ladder).includes(goal.index);
    return isHeldBack ? progress.starsShownOf(this.ladder, goal.index) : starsOf(goal);
  }

  get starCount(): number {
    const { masteryProgress, soloChallenges } = this.sequence;
    const heldBack = this.ladder.challengeModel.progress.reduce(
      (sum, goal) => sum + starsOf(goal) - this.starsOf(goal),
      0,
    );
    return soloChallenges.includes(this.ladder) ? masteryProgress - heldBack : masteryProgress;
  }

  /** Until the next replay is free, in milliseconds. */
  get globalCooldownMilliseconds(): number {
    const { hasIncompleteMasteryGoals, isMasteryCompleted, latestReplayGoal } = this.ladder;
    if (!latestReplayGoal || !(isMasteryCompleted || hasIncompleteMasteryGoals)) return 0;
    return hasToWait(latestReplayGoal) ? latestReplayGoal.nextAttemptRemainingTimeInMillis : 0;
  }

  // Coming and going

  /** The player looks at the ladder. What has happened meanwhile moves now, and what is still to come moves then. */
  readonly enter = (): (() => void) => {
    const { soloChallengeStore } = this.series;
    const stopUpdates = reaction(
      () => soloChallengeStore.currentChallengeSequence,
      sequence => sequence && !this.isEventOver && runInAction(() => (this.sequence = sequence)),
      { name: 'LadderFlow.sequence', fireImmediately: true },
    );
    this.turnToNews();
    void this.pumpLadderAnims();
    const stopNews = reaction(
      () => !this.isLadderEntryFlowInProgress && this.tabWithNews >= 0,
      hasNews => {
        if (!hasNews) return;
        this.turnToNews();
        void this.pumpLadderAnims();
      },
      { name: 'LadderFlow.news' },
    );
    const stopClock = when(
      () => this.isEventOver && !this.isLadderEntryFlowInProgress,
      () => void tellThatEventIsOver(),
    );
    return () => {
      stopUpdates();
      stopNews();
      stopClock();
      this.run?.end();
      this.run = undefined;
      this.settle();
    };
  };

  get isEventOver(): boolean {
    return this.sequence.challengeModel.isExpired;
  }

  private get tabWithNews(): number {
    const { progress } = this.series;
    return this.sequence.soloChallenges.findIndex(
      ladder => progress.hasUnseenProgressionCompletion(ladder) || progress.hasUnseenMasteryCompletion(ladder),
    );
  }

  private turnToNews(): void {
    const { tabWithNews } = this;
    if (tabWithNews >= 0) runInAction(() => (this.selectedTab = tabWithNews));
    // Whoever has just completed a ladder is led on to the next one. Later it can be looked at.
    this.latestScrolledToLadderIndex = this.hasNewWin ? this.selectedTab : this.sequence.latestUnlockedLadderIndex;
  }

  readonly pressTab = (index: number): void => {
    if (this.isLadderEntryFlowInProgress || index === this.selectedTab) return;
    runInAction(() => (this.selectedTab = index));
    if (this.isLocked) this.list?.scrollToTop();
    else void this.pumpLadderAnims();
  };

  readonly finishMovement = (): void => this.run?.finish();

  // What moves

  private async pumpLadderAnims(): Promise<void> {
    this.run?.end();
    const run = new LadderRun();
    this.run = run;
    const { ladder, series } = this;
    runInAction(() => {
      this.rest();
      this.isLadderEntryFlowInProgress = true;
      this.isIntroDue = this.selectedTab === 0 && series.progress.shouldPlayLadderIntro(this.sequence);
    });
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(true, kReason);
    try {
      await this.play(run, ladder);
    } catch (error) {
      if (run.isOver) return;
      // What has failed once is not tried again and again.
      series.progress.markAllSeen(ladder);
      DependencyContainer.get(ServiceTypes.Logging).error('SoloChallengeLadderScreen', error);
    }
    if (this.run !== run) return;
    this.settle();
    DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.showQueuedCompletionDialogs();
  }

  /** Nothing moves, and nothing is held back any more. */
  private settle(): void {
    runInAction(() => {
      this.isLadderEntryFlowInProgress = false;
      this.rest();
    });
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(false, kReason);
  }

  private rest(): void {
    this.isMoving = false;
    this.isIntroDue = false;
    this.areStarsOut = false;
    this.boxStatus = Locked;
    this.reached.clear();
  }

  private async play(run: LadderRun, ladder: SoloChallenge): Promise<void> {
    const { progress } = this.series;
    const visit = { series: this.series, ladder, isOver: () => run.isOver };
    await run.stay(showPreLadderAnimationDialogs(visit));
    const whenInPlace = when(() => this.list?.ladderId === ladder.challengeModel.id, { timeout: kPatience });
    await run.stay(whenInPlace.catch(() => {}));
    if (this.isIntroDue) await this.move(run, ladder, () => this.animateLadderIntro(run, ladder));
    else if (this.hasNewWin) await this.move(run, ladder, () => this.animateProgressionGameCompletion(run, ladder));
    else if (progress.hasUnseenMasteryCompletion(ladder))
      await this.move(run, ladder, () => this.animateMasteryGameCompletion(run, ladder));
    else await this.standStill(run, ladder);
    runInAction(() => (this.streakPulses += 1));
    await run.stay(showPostLadderAnimationDialogs(visit, this.hasJustSeenLadderCompletion));
    this.hasJustSeenLadderCompletion = false;
    if (await this.leadOn(run, ladder)) return;
    await this.conclude(run);
  }

  /** What matters now is in view. */
  private async standStill(run: LadderRun, ladder: SoloChallenge): Promise<void> {
    this.list?.scrollToGoal(this.series.relevantGoalIndex(ladder), kNearTop, this.hasArrived);
    if (!this.hasArrived) await run.pause(kArrival);
    this.hasArrived = true;
  }

  /** The ladder is climbed to its top: the next one comes forward, and has a run of its own. */
  private async leadOn(run: LadderRun, ladder: SoloChallenge): Promise<boolean> {
    const next = this.sequence.latestUnlockedLadderIndex;
    if (!ladder.isChallengeCompleted || this.latestScrolledToLadderIndex === next) return false;
    this.latestScrolledToLadderIndex = next;
    if (this.selectedTab === next) return false;
    await run.pause(kArrival);
    this.hasJustSeenLadderCompletion = true;
    runInAction(() => (this.selectedTab = next));
    void this.pumpLadderAnims();
    return true;
  }

  private async move(run: LadderRun, ladder: SoloChallenge, movement: () => Promise<void>): Promise<void> {
    runInAction(() => (this.isMoving = true));
    await run.pause(kArrival);
    await movement();
    runInAction(() => {
      this.series.progress.markAllSeen(ladder);
      this.rest();
    });
  }

  /** The list runs from the last bot down to the first, and one padlock after the other closes. */
  private async animateLadderIntro(run: LadderRun, { numberOfGoals }: SoloChallenge): Promise<void> {
    this.series.progress.markLadderIntroSeen(this.sequence);
    const duration = isMotionReduced()
      ? 0
      : (numberOfGoals / kSCLadderIntroScrollDurationGoals) * kSCLadderIntroScrollDuration;
    await run.pause(kArrival);
    const stop = this.runList(run, duration);
    try {
      for (let index = numberOfGoals - 1; index > 0; index--) {
        runInAction(() => this.reached.set(index, Locked));
        if (duration > 0) await run.pause(kSCLadderIntroLockAnimationInterval);
      }
    } finally {
      stop();
    }
    this.list?.runTo(1);
  }

  /** Jumps once a frame, by the time that has passed. */
  private runList(run: LadderRun, duration: number): () => void {
    const begun = Date.now();
    let frame = 0;
    const step = () => {
      const share = duration > 0 ? Math.min((Date.now() - begun) / duration, 1) : 1;
      this.list?.runTo(share);
      if (share < 1 && !run.isOver) frame = requestAnimationFrame(step);
    };
    step();
    return () => cancelAnimationFrame(frame);
  }

  /** Stars, the way up, the box if there is one, the next bot. */
  private async animateProgressionGameCompletion(run: LadderRun, ladder: SoloChallenge): Promise<void> {
    const beaten = ladder.latestCompletedGoalIndex;
    const hasBox = ladder.sections.some(({ claimables, data }) => data[0]?.index === beaten && claimables.length > 0);
    const hasNext = beaten < ladder.numberOfGoals - 1;
    this.list?.scrollToGoal(beaten, kNearFoot);
    await run.pause(kArrival);
    await this.showStars(run);
    runInAction(() => this.reached.set(beaten, Completed));
    await run.pause(kWayUp);
    if (hasBox) {
      runInAction(() => (this.boxStatus = AboutToComplete));
      await run.pause(kBoxOpening);
      runInAction(() => (this.boxStatus = Completed));
    }
    if (!hasNext) return;
    runInAction(() => this.reached.set(beaten + 1, Unlocked));
    this.list?.scrollToGoal(beaten + 1, kNearTop);
    await run.pause(kNextBot);
  }

  private async animateMasteryGameCompletion(run: LadderRun, ladder: SoloChallenge): Promise<void> {
    const [replayed = 0] = this.series.progress.goalsWithUnseenStars(ladder);
    this.list?.scrollToGoal(replayed, kNearTop);
    await run.pause(kArrival);
    await this.showStars(run);
  }

  private async showStars(run: LadderRun): Promise<void> {
    runInAction(() => (this.areStarsOut = true));
    const { duration, stagger } = motion.rewardPop;
    await run.pause(duration + 2 * stagger);
  }
}
