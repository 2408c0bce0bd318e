import { computed, observable, runInAction } from 'mobx';
import type { HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { getPreviousGoalTarget } from '../descriptions/getDescriptionForGoal';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';
import { isClubGoal, isClubGoalLocked, isPremiumChallenge, isPremiumChallengeLocked } from '../stores/goalLocks';
import type { GoalCoinsHandle } from './slots';
import type { RadialProgressHandle } from './PersonalGoalsRadialProgress';

/** How far a claim is that the player has made in this row. */
export const ClaimStage = {
  /** The points are on their way to the bar. */
  Flying: 'flying',
  /** The keys have landed: the row folds. */
  Folding: 'folding',
  Done: 'done',
} as const;
export type ClaimStage = (typeof ClaimStage)[keyof typeof ClaimStage];

const goalsScreen = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
const clubs = () => DependencyContainer.find(DomainStoreTypes.Guilds);
const clubScreens = () => DependencyContainer.find(ScreenStoreTypes.Guilds);

/** What a goal's row knows besides its goal. It lives as long as the row is drawn. */
export class GoalRow {
  /** The one to work on next. */
  @observable accessor isHighlighted = false;
  /** The player has just bought the pass, and the lock opens. */
  @observable accessor showUnlockAnimation = false;
  @observable accessor claimStage: ClaimStage | undefined;

  /** The player can see it, or scroll to it. */
  isMounted = false;
  /** The picture that the points fly off from. */
  rewardImage: HostInstance | null = null;
  radialProgress: RadialProgressHandle | null = null;
  coins: GoalCoinsHandle | null = null;

  constructor(
    readonly challenge: PersonalChallengeModel,
    readonly goal: PersonalGoalModel,
  ) {}

  readonly takeRewardImage = (view: HostInstance | null): void => void (this.rewardImage = view);
  readonly takeRadialProgress = (handle: RadialProgressHandle | null): void => void (this.radialProgress = handle);
  readonly takeCoins = (handle: GoalCoinsHandle | null): void => void (this.coins = handle);
  readonly mount = (): (() => void) => {
    this.isMounted = true;
    return () => void (this.isMounted = false);
  };

  get points(): number {
    return this.goal.rewards.personal_points ?? 0;
  }

  /** Where a goal of a chain begins to count. */
  get start(): number {
    return getPreviousGoalTarget(this.challenge, this.goal) ?? 0;
  }

  // Locks

  get isPremiumGoal(): boolean {
    return isPremiumChallenge(this.challenge);
  }
  get isClubGoal(): boolean {
    return isClubGoal(this.goal);
  }
  get isPremiumGoalLocked(): boolean {
    return isPremiumChallengeLocked(this.challenge);
  }
  get isClubGoalLocked(): boolean {
    return isClubGoalLocked(this.goal);
  }
  get isGoalLocked(): boolean {
    return this.isPremiumGoalLocked || this.isClubGoalLocked;
  }
  /** What it asks stays a surprise. */
  get obscureGoalContent(): boolean {
    if (this.isPremiumGoalLocked) return goalsScreen().isPremiumGoalsMysteryEnabled;
    return this.isClubGoalLocked;
  }
  /** The whole challenge is one locked row. */
  get standsForAll(): boolean {
    return this.isPremiumGoalLocked && this.obscureGoalContent;
  }
  /** Clubs are off. */
  get isHidden(): boolean {
    return this.isClubGoal && !clubs()?.isEnabled;
  }

  // Its reward

  @computed get goalClaimables() {
    const store = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
    return store.getGoalClaimables(this.challenge.id, this.goal.index);
  }
  get areAllClaimablesAcknowledged(): boolean {
    return this.goalClaimables.every(({ isAcknowledged }) => isAcknowledged);
  }

  /** A claim that the server has refused does not count: the goal is offered again. */
  get isClaimed(): boolean {
    return this.claimStage !== undefined && this.areAllClaimablesAcknowledged;
  }

  @computed get uiStatus(): Status {
    if (this.isGoalLocked) return Status.Locked;
    if (this.isPremiumGoal && this.showUnlockAnimation) return Status.Unlocking;
    if (this.isClubGoal && clubScreens()?.shouldShowPGLUnlockAnimation) return Status.Unlocking;
    if (this.isHighlighted) return Status.Highlighted;
    if (this.isClaimed) return this.claimStage === ClaimStage.Done ? Status.Claimed : Status.Claiming;
    const { completed, isPendingInSession, progress } = this.goal;
    if (!completed) return progress > 0 ? Status.Started : Status.Unstarted;
    return isPendingInSession || !this.areAllClaimablesAcknowledged ? Status.Completed : Status.Archived;
  }

  /** There is nothing left to do: one line says so. */
  @computed get isFolded(): boolean {
    const { uiStatus } = this;
    if (uiStatus === Status.Claiming) return this.claimStage === ClaimStage.Folding;
    return uiStatus === Status.Claimed || uiStatus === Status.Archived;
  }

  // What happens to it

  setClaimStage(stage: ClaimStage): void {
    runInAction(() => (this.claimStage = stage));
  }
  setHighlighted(isHighlighted: boolean): void {
    runInAction(() => (this.isHighlighted = isHighlighted));
  }

  /** The lock of each premium goal on the screen opens at once. */
  startUnlocking(): void {
    runInAction(() => (this.showUnlockAnimation = true));
  }
  endUnlocking(): void {
    runInAction(() => (this.showUnlockAnimation = false));
    if (this.isClubGoal) clubScreens()?.seenPGLUnlockAnimation();
  }
}
