import { action, computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { MeasuredPosition } from '@/core/utils/measureAsync';
import type { MysteryBoxModel } from '@/features/rewards';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';

/** By then the server has given the box of a bar that is full. */
const kUntilBox = 2 * kSecondInMillis;

/** The bar that the points of goals fill up, and the boxes that it pays. */
export class GoalsRewardTrack {
  /** Runs ahead of the server while it has yet to hear of a claim. */
  @observable accessor currentDooberProgress = 0;
  /** The bar was full and has begun anew, and its box is still to come. */
  @observable private accessor isBoxAwaited = false;
  private shownId: number | undefined;
  private toldProgress = 0;
  private opening: Promise<void> | undefined;

  constructor(
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  private get season() {
    return this.personalGoalsStore.currentSeasonChallenge;
  }

  // The bar

  /** Between two challenges, and while the server does not tell, there are no numbers to show. */
  get isKnown(): boolean {
    return this.season !== null;
  }

  get displayGoal(): number {
    return this.season?.rewardTarget || 1;
  }

  /** The bar stays full while its box waits. */
  @computed get displayProgress(): number {
    const isFull = this.showClaimableRewards || this.isBoxAwaited;
    return isFull ? this.displayGoal : Math.min(this.currentDooberProgress, this.displayGoal);
  }

  /** What the server has told. Observable. */
  get serverProgress() {
    const { currentSeasonChallenge, hasUnconfirmedPoints } = this.personalGoalsStore;
    const { id, progressForTaxonomy: progress = 0 } = currentSeasonChallenge ?? {};
    return { id, progress, isBehind: hasUnconfirmedPoints };
  }

  /** An answer that does not know of the claim yet must not take its points back. */
  readonly takeServerProgress = ({ id, isBehind, progress }: GoalsRewardTrack['serverProgress']): void => {
    const isSame = id === this.shownId;
    if (isSame && progress < this.toldProgress) void this.awaitBox();
    this.shownId = id;
    this.toldProgress = progress;
    this.setProgressValue(isBehind && isSame ? Math.max(progress, this.currentDooberProgress) : progress);
  };

  private async awaitBox(): Promise<void> {
    const isSamePlayer = samePlayer();
    runInAction(() => (this.isBoxAwaited = true));
    await TimeUtils.sleep(kUntilBox);
    if (isSamePlayer()) await this.economyStore.fetchCurrentUserInventory();
    if (isSamePlayer()) runInAction(() => (this.isBoxAwaited = false));
  }

  @action setProgressValue(progress: number): void {
    this.currentDooberProgress = progress;
  }

  /** Adds the points of a claimed goal, unless the server has counted them by now. */
  readonly optimisticallyAddToProgress = (points = 0): void => {
    if (this.personalGoalsStore.hasUnconfirmedPoints) this.setProgressValue(this.currentDooberProgress + points);
  };

  /** Analytics hear where the bar was wrong. */
  readonly refreshSeasonEventProgress = async (): Promise<void> => {
    const { currentDooberProgress: shown, season } = this;
    const isSamePlayer = samePlayer();
    await this.personalGoalsStore.fetchPersonalChallenges(false);
    const { id = 0, progressForTaxonomy: progress = 0 } = season ?? {};
    if (isSamePlayer() && shown !== progress) PersonalGoalsTaxonomy.trackInconsistentProgress(shown, progress, id);
  };

  // The boxes

  /** A full bar has paid a box that still waits. */
  get showClaimableRewards(): boolean {
    return this.personalGoalsStore.personalDooberEventMysteryBoxes.length > 0;
  }

  /** Settles once the player has seen what was in the boxes. */
  readonly claimPersonalDooberEventReward = async (
    isAutoClaimed: boolean,
    boxes: readonly MysteryBoxModel[] = [],
  ): Promise<void> => {
    if (boxes.length === 0) return;
    const opening = (this.opening ??= new Promise<void>(resolve =>
      this.showMilestoneCompletionDialog(isAutoClaimed, boxes, resolve),
    ));
    await opening;
    // The next player may be opening one by now.
    if (this.opening === opening) this.opening = undefined;
  };

  readonly showMilestoneCompletionDialog = (
    isAutoClaimed: boolean,
    boxes: readonly MysteryBoxModel[],
    onDone: () => void,
  ): void => {
    void import('../rewards/showMilestone').then(({ showMilestone }) => showMilestone(isAutoClaimed, boxes, onDone));
  };

  /** Tells below the bar's picture what its next box may hold, where that is known. */
  readonly showMysteryBoxTooltip = async (measurement: MeasuredPosition | null | undefined): Promise<void> => {
    const { mysteryBoxPreviewRewards: rewards } = this.personalGoalsStore;
    if (!measurement || !rewards) return;
    const { showBoxTooltip } = await import('../rewards/showBoxTooltip');
    await showBoxTooltip(measurement, rewards);
  };

  @action forgetPlayer(): void {
    this.isBoxAwaited = false;
    this.opening = undefined;
  }
}
