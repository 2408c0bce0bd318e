import { compareStructural, computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { Milestone, MilestoneConfig, SharedGoalData } from '../models/sharedGoal';
import type { ClaimMark } from './ClaimMark';

interface MilestoneState {
  readonly isClaimed: boolean;
  /** The club has reached it, and the player has belonged to it then. */
  readonly isEligible: boolean;
  /** The club reached it before the player joined: there is nothing to claim. */
  readonly isMissed: boolean;
}

/** How each milestone stands for the player: worked out once for each change. */
export class Milestones {
  constructor(
    private readonly goal: { readonly sharedGoalData: SharedGoalData | undefined },
    private readonly mark: ClaimMark,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  get config(): MilestoneConfig | undefined {
    return this.goal.sharedGoalData?.milestoneConfig;
  }
  get all(): readonly Milestone[] {
    return this.config?.milestones ?? [];
  }

  @computed({ equals: compareStructural }) private get states(): readonly MilestoneState[] {
    const { currentProgress = 0 } = this.goal.sharedGoalData ?? {};
    const joined = this.guildsStore.currentPlayerJoinDate ?? Infinity;
    return this.all.map(({ threshold }, index) => {
      const time = this.completedAt(index) ?? 0;
      const isClaimed = time > 0 && this.mark.value >= time;
      const isMissed = time > 0 && time < joined;
      const isEligible = threshold <= currentProgress && time > 0 && !isClaimed && !isMissed;
      return { isClaimed, isEligible, isMissed };
    });
  }

  readonly completedAt = (index: number): number | undefined =>
    this.goal.sharedGoalData?.milestonesCompletedAt?.[index];
  readonly isClaimed = (index: number): boolean => this.states[index]?.isClaimed ?? false;
  readonly isEligible = (index: number): boolean => this.states[index]?.isEligible ?? false;

  get hasEligible(): boolean {
    return this.states.some(({ isEligible }) => isEligible);
  }

  /** The first one that is still to come for the player, or else the last. */
  @computed get currentIndex(): number {
    const next = this.states.findIndex(({ isClaimed, isMissed }) => !isClaimed && !isMissed);
    return next < 0 ? Math.max(this.states.length - 1, 0) : next;
  }

  get isCompleted(): boolean {
    const last = this.all.at(-1);
    return last !== undefined && (this.goal.sharedGoalData?.currentProgress ?? 0) >= last.threshold;
  }

  /** Nothing is left for the player. */
  get isCompleteAndClaimed(): boolean {
    const last = this.all.length - 1;
    return this.isCompleted && Boolean(this.completedAt(last)) && !this.isEligible(last);
  }
}
