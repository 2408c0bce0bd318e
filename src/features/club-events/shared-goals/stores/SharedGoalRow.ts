import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { PersonalGoalsGoalCellStatus as Status } from '@/features/personal-goals';
import { DomainStoreTypes, inject } from '@/core/container';
import type { Milestone, MilestoneConfig, MilestoneRewards } from '../models/sharedGoal';

/** What the list shows of the club's goal below its title. Its height follows from the same. */
export const GoalRowKind = {
  /** Players without a club see what they miss. */
  Locked: 'locked',
  Milestone: 'milestone',
  /** The goal is over, and the next one has yet to begin. */
  Resting: 'resting',
  /** The player has claimed everything: the title says so. */
  Done: 'done',
} as const;
export type GoalRowKind = (typeof GoalRowKind)[keyof typeof GoalRowKind];

/** A milestone as the row shows it. */
export interface ShownMilestone {
  readonly index: number;
  readonly milestone: Milestone;
  /** Where it begins to count. */
  readonly start: number;
  readonly config: MilestoneConfig;
}

/** A milestone that the player claims. It stays in the row until its rewards have flown, whatever comes meanwhile. */
interface Claim {
  readonly goalKey: string;
  readonly shown: ShownMilestone;
  readonly progress: number;
}

/** What the row of the club's goal shows. */
export class SharedGoalRow {
  @observableRef private accessor claim: Claim | undefined;
  @observable private accessor isClaimOver = false;
  /** The player can see it, or scroll to it. Observable. */
  @observable accessor isMounted = false;

  constructor(
    private readonly marks: { readonly shouldShowSharedGoalUnlockAnimation: boolean },
    private readonly store = inject(DomainStoreTypes.GuildsSharedGoals),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  readonly mount = (): (() => void) => {
    runInAction(() => (this.isMounted = true));
    return () => runInAction(() => (this.isMounted = false));
  };

  /** Another goal begins with a row of its own. */
  get key(): string {
    return this.claim?.goalKey ?? this.store.goalKey;
  }

  @computed get kind(): GoalRowKind {
    if (this.claim) return GoalRowKind.Milestone;
    if (this.guildsStore.hasNoGuild) return GoalRowKind.Locked;
    if (this.store.isExpired) return GoalRowKind.Resting;
    return this.store.isCompleteAndClaimed ? GoalRowKind.Done : GoalRowKind.Milestone;
  }

  /** A club may have no goal, or the app may not know it yet. */
  get hasContent(): boolean {
    return this.kind !== GoalRowKind.Milestone || this.shown !== undefined;
  }

  @computed get uiStatus(): Status {
    if (this.claim) return this.isClaimOver ? Status.Claimed : Status.Claiming;
    if (this.guildsStore.hasNoGuild) return Status.Locked;
    if (this.marks.shouldShowSharedGoalUnlockAnimation) return Status.Unlocking;
    if (this.store.canClaimMilestone(this.store.currentMilestoneIndex)) return Status.Completed;
    return this.store.hasCurrentUserParticipated ? Status.Started : Status.Unstarted;
  }

  /** None without a club. */
  @computed get shown(): ShownMilestone | undefined {
    return this.claim?.shown ?? this.describe(this.store.currentMilestoneIndex);
  }
  private describe(index: number): ShownMilestone | undefined {
    const { milestoneConfig: config } = this.store;
    const milestone = config?.milestones[index];
    return milestone && { index, milestone, start: config!.milestones[index - 1]?.threshold ?? 0, config: config! };
  }

  /** How many goals all members have reached. It alone changes with each of them. */
  get progress(): number {
    return this.claim?.progress ?? this.store.sharedGoalData?.currentProgress ?? 0;
  }

  get rewards(): MilestoneRewards {
    return this.shown?.milestone.rewards ?? this.store.lockRewardPlaceholder;
  }

  /** The club is there, and the player has yet to do something for it. */
  @computed get isRewardLocked(): boolean {
    const { currentMilestoneIndex: index, hasCurrentUserParticipated, isEligibleMilestone } = this.store;
    return !this.claim && !hasCurrentUserParticipated && isEligibleMilestone(index);
  }

  // A claim

  @action beginClaim(): void {
    const { progress, shown } = this;
    if (!shown) return;
    this.claim = { goalKey: this.store.goalKey, shown, progress };
    this.isClaimOver = false;
  }
  /** The server has decided which one it pays. */
  @action showPaid(time: number): void {
    const index = this.store.sharedGoalData?.milestonesCompletedAt?.indexOf(time) ?? -1;
    const shown = this.describe(index);
    if (this.claim && shown && this.claim.goalKey === this.store.goalKey) this.claim = { ...this.claim, shown };
  }
  @action finishClaim(): void {
    this.isClaimOver = true;
  }
  @action endClaim(): void {
    this.claim = undefined;
    this.isClaimOver = false;
  }
}
