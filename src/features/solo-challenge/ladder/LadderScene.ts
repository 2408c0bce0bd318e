import { observable, observableRef, runInAction } from 'mobx';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { boxOfTier } from '../models/boxOfTier';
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
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import type { LadderRun } from './LadderRun';
import { kArrival, kBoxOpening, kNextBot, kWayUp } from './movements';

const { AboutToComplete, Completed, Locked, Unlocked } = SoloLadderCellStatus;

/** Where a row comes to stand in the room that the list leaves it: 0 is its upper edge. */
const kNearTop = 0.25;
/** Leaves the next bot its place above. */
const kNearFoot = 0.9;

/** The list on screen, as far as it is moved for the player. */
interface LadderListHandle {
  /** The ladder whose rows it shows. */
  readonly ladderId: number;
  scrollToGoal(index: number, place: number, isAnimated?: boolean): void;
  scrollToTop(): void;
  /** `share` of the way from the last bot down to the first. */
  runTo(share: number): void;
}

/** How each row, box and star of the ladder shows now. What the player has not seen yet is held back until its movement. */
export class LadderScene {
  /** The event on screen. It stays there when it is over. */
  @observableRef accessor sequence: SoloChallengeSequence;
  @observable accessor selectedTab: number;
  /** The ladder has yet to introduce itself. */
  @observable accessor isIntroDue = false;
  /** There once its rows lie in their places. */
  @observableRef accessor list: LadderListHandle | undefined;

  @observable private accessor areStarsOut = false;
  /** The box of the tier whose top has just been beaten. */
  @observable private accessor boxStatus: SoloLadderCellStatus = Locked;
  /** How far rows have come in this movement, by goal. */
  private readonly reached = observable.map<number, SoloLadderCellStatus>();

  constructor(
    readonly series: SoloChallengeUIStore,
    sequence: SoloChallengeSequence,
  ) {
    this.sequence = sequence;
    this.selectedTab = sequence.latestUnlockedLadderIndex;
  }

  get ladder(): SoloChallenge {
    return this.sequence.soloChallenges[this.selectedTab] ?? this.sequence.latestUnlockedLadder;
  }

  get isLocked(): boolean {
    return this.selectedTab > this.sequence.latestUnlockedLadderIndex;
  }

  get hasNewWin(): boolean {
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

  starsOf(goal: SoloGoal): number {
    const { progress } = this.series;
    const isHeldBack = !this.areStarsOut && progress.goalsWithUnseenStars(this.ladder).includes(goal.index);
    return isHeldBack ? progress.starsShownOf(this.ladder, goal.index) : starsOf(goal);
  }

  /** Counts the stars of all ladders. */
  get starCount(): number {
    const { progress } = this.ladder.challengeModel;
    return progress.reduce((sum, goal) => sum + this.starsOf(goal) - starsOf(goal), this.sequence.masteryProgress);
  }

  /** Until the next replay is free, in milliseconds. */
  get globalCooldownMilliseconds(): number {
    const { hasIncompleteMasteryGoals, isMasteryCompleted, latestReplayGoal } = this.ladder;
    if (!latestReplayGoal || !(isMasteryCompleted || hasIncompleteMasteryGoals)) return 0;
    return hasToWait(latestReplayGoal) ? latestReplayGoal.nextAttemptRemainingTimeInMillis : 0;
  }

  // Movements. They end as the ladder's record says.

  /** An action. */
  rest(): void {
    this.isIntroDue = false;
    this.areStarsOut = false;
    this.boxStatus = Locked;
    this.reached.clear();
  }

  scrollToRelevantGoal(isAnimated: boolean): void {
    this.list?.scrollToGoal(this.series.relevantGoalIndex(this.ladder), kNearTop, isAnimated);
  }

  /** What comes while it moves has a movement of its own. */
  async playNews(run: LadderRun): Promise<void> {
    const { ladder } = this;
    if (this.isIntroDue) await this.animateLadderIntro(run, ladder);
    else if (this.hasNewWin) await this.animateProgressionGameCompletion(run, ladder);
    else await this.animateMasteryGameCompletion(run, ladder);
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
    const hasBox = ladder.sections.some(tier => tier.data[0]?.index === beaten && boxOfTier(tier));
    this.list?.scrollToGoal(beaten, kNearFoot);
    await run.pause(kArrival);
    await this.showStars(run);
    runInAction(() => this.reached.set(beaten, Completed));
    await run.pause(kWayUp);
    if (hasBox) {
      this.countTier();
      runInAction(() => (this.boxStatus = AboutToComplete));
      await run.pause(kBoxOpening);
      runInAction(() => (this.boxStatus = Completed));
    }
    if (beaten === ladder.numberOfGoals - 1) return;
    runInAction(() => this.reached.set(beaten + 1, Unlocked));
    this.list?.scrollToGoal(beaten + 1, kNearTop);
    await run.pause(kNextBot);
  }

  private countTier(): void {
    const { isChallengeCompleted, latestCompletedGoalIndex } = this.sequence;
    const level = this.series.soloChallengeStore.getEventAndLevelString(latestCompletedGoalIndex);
    SoloChallengeTaxonomy.trackTierCompletion(level);
    if (isChallengeCompleted) SoloChallengeTaxonomy.trackChallengeCompleted(level);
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
