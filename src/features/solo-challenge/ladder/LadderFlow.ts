import { observable, reaction, runInAction, when } from 'mobx';
import { DependencyContainer, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { showPostLadderAnimationDialogs, showPreLadderAnimationDialogs } from '../progress/ladderDialogs';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { tellThatEventIsOver } from './eventOver';
import { LadderRun } from './LadderRun';
import { LadderScene } from './LadderScene';
import { kArrival } from './movements';

/** Its reason for holding popups. */
const kReason = 'SoloChallengeLadder';

/** How long the list may take to lie in its place, in milliseconds. */
const kPatience = 2 * kSecondInMillis;

/** What happens while the player looks at the ladder, and in which order: dialogs, movements, dialogs. One run at a time. */
export class LadderFlow {
  readonly scene: LadderScene;
  /** Tabs take no presses meanwhile. */
  @observable accessor isLadderEntryFlowInProgress = false;
  /** A tap would finish it. */
  @observable accessor isMoving = false;
  @observable accessor streakPulses = 0;

  private run: LadderRun | undefined;
  /** The ladder that came forward last. */
  private latestScrolledToLadderIndex = -1;
  private hasJustSeenLadderCompletion = false;
  /** The screen has come in. */
  private hasArrived = false;

  constructor(
    private readonly series: SoloChallengeUIStore,
    sequence: SoloChallengeSequence,
    /** What comes at the end of a run, as long as the player is there. */
    private readonly conclude: (run: LadderRun) => Promise<void>,
  ) {
    this.scene = new LadderScene(series, sequence);
  }

  /** The player looks at the ladder. What has happened meanwhile moves now, and what is still to come moves then. */
  readonly enter = (): (() => void) => {
    const { scene } = this;
    const turnAndPlay = () => {
      this.turnToNews();
      void this.pumpLadderAnims();
    };
    const stopUpdates = follow(
      'LadderFlow.sequence',
      () => this.update,
      sequence => sequence && runInAction(() => (scene.sequence = sequence)),
    );
    turnAndPlay();
    const stopNews = reaction(
      () => !this.isLadderEntryFlowInProgress && this.tabWithNews >= 0,
      hasNews => hasNews && turnAndPlay(),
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

  readonly pressTab = (index: number): void => {
    const { scene } = this;
    if (this.isLadderEntryFlowInProgress || index === scene.selectedTab) return;
    runInAction(() => (scene.selectedTab = index));
    const { latestUnlockedLadderIndex: latest } = scene.sequence;
    const level = this.series.soloChallengeStore.getEventAndLevelString(latest);
    SoloChallengeTaxonomy.trackLadderTabClicked(index, index <= latest, level);
    if (scene.isLocked) scene.list?.scrollToTop();
    else void this.pumpLadderAnims();
  };

  readonly finishMovement = (): void => this.run?.finish();

  /** The server's latest word of the event on screen. Another event waits until nothing moves. */
  private get update(): SoloChallengeSequence | null {
    const { currentChallengeSequence: latest } = this.series.soloChallengeStore;
    const isSame = latest?.challengeModel.id === this.scene.sequence.challengeModel.id;
    return !this.isEventOver && (isSame || !this.isLadderEntryFlowInProgress) ? latest : null;
  }

  private get isEventOver(): boolean {
    return this.scene.sequence.challengeModel.isExpired;
  }

  private hasNews(ladder: SoloChallenge): boolean {
    const { progress } = this.series;
    return progress.hasUnseenProgressionCompletion(ladder) || progress.hasUnseenMasteryCompletion(ladder);
  }

  private get tabWithNews(): number {
    return this.scene.sequence.soloChallenges.findIndex(ladder => this.hasNews(ladder));
  }

  private turnToNews(): void {
    const { scene, tabWithNews } = this;
    if (tabWithNews >= 0) runInAction(() => (scene.selectedTab = tabWithNews));
    // A player who has just completed a ladder is led on to the next one. Later it can be looked at.
    this.latestScrolledToLadderIndex = scene.hasNewWin ? scene.selectedTab : scene.sequence.latestUnlockedLadderIndex;
  }

  private async pumpLadderAnims(): Promise<void> {
    this.run?.end();
    const run = new LadderRun();
    this.run = run;
    const { scene } = this;
    const { progress } = this.series;
    runInAction(() => {
      scene.rest();
      this.isMoving = false;
      this.isLadderEntryFlowInProgress = true;
      scene.isIntroDue = scene.selectedTab === 0 && progress.shouldPlayLadderIntro(scene.sequence);
    });
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(true, kReason);
    try {
      await this.play(run);
    } catch (error) {
      if (run.isOver) return;
      // What has failed once is not tried again and again.
      progress.markAllSeen(scene.ladder);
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
      this.isMoving = false;
      this.scene.rest();
    });
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(false, kReason);
  }

  private async play(run: LadderRun): Promise<void> {
    const { scene, series } = this;
    const visit = () => ({ series, ladder: scene.ladder, isOver: () => run.isOver });
    await run.stay(showPreLadderAnimationDialogs(visit()));
    await run.stay(comesTrue(() => scene.list?.ladderId === scene.ladder.challengeModel.id, kPatience));
    if (scene.isIntroDue || this.hasNews(scene.ladder)) await this.move(run);
    else await this.standStill(run);
    this.hasArrived = true;
    runInAction(() => (this.streakPulses += 1));
    await run.stay(showPostLadderAnimationDialogs(visit(), this.hasJustSeenLadderCompletion));
    this.hasJustSeenLadderCompletion = false;
    if (await this.leadOn(run)) return;
    await this.conclude(run);
  }

  private async move(run: LadderRun): Promise<void> {
    runInAction(() => (this.isMoving = true));
    await run.pause(kArrival);
    await this.scene.playNews(run);
    runInAction(() => (this.isMoving = false));
  }

  /** What matters now is in view. */
  private async standStill(run: LadderRun): Promise<void> {
    this.scene.scrollToRelevantGoal(this.hasArrived);
    if (!this.hasArrived) await run.pause(kArrival);
  }

  /** The ladder is climbed to its top: the next one comes forward, and has a run of its own. */
  private async leadOn(run: LadderRun): Promise<boolean> {
    const { scene } = this;
    const next = scene.sequence.latestUnlockedLadderIndex;
    if (!scene.ladder.isChallengeCompleted || this.latestScrolledToLadderIndex === next) return false;
    this.latestScrolledToLadderIndex = next;
    if (scene.selectedTab === next) return false;
    await run.pause(kArrival);
    this.hasJustSeenLadderCompletion = true;
    SoloChallengeTaxonomy.trackUnlockedLadder(next, this.series.soloChallengeStore.getEventAndLevelString());
    runInAction(() => (scene.selectedTab = next));
    void this.pumpLadderAnims();
    return true;
  }
}
