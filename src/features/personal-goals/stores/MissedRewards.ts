import { compareShallow, when } from 'mobx';
import { DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeGoalModel } from '@/features/challenges';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';

/** Rewards come a moment after their goal. */
export const kRewardPatience = 8 * kSecondInMillis;

/**
 * Goals that were just reached when the line went down. Another device can claim their rewards meanwhile, and then they
 * never show up here: without this the goals would be offered until the next launch.
 */
export class MissedRewards {
  /** Since when the app has known of each goal that waits for its reward. */
  private readonly reachedAt = new Map<ChallengeGoalModel, number>();

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {}

  listen(): void {
    follow('MissedRewards.waiting', () => this.waiting, this.note, { equals: compareShallow });
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixInventoryUpdate,
      afterGap: this.settle,
    });
  }

  private get waiting(): readonly ChallengeGoalModel[] {
    const goals = this.challengesStore.personalChallenges.flatMap(({ progress }) => progress);
    return goals.filter(({ isPendingInSession }) => isPendingInSession);
  }

  private readonly note = (goals: readonly ChallengeGoalModel[]): void => {
    for (const goal of this.reachedAt.keys()) if (!goals.includes(goal)) this.reachedAt.delete(goal);
    for (const goal of goals) if (!this.reachedAt.has(goal)) this.reachedAt.set(goal, Date.now());
  };

  /** A reward that still waits brings its goal back by itself. */
  private readonly settle = async (): Promise<void> => {
    const goals = [...this.reachedAt.keys()];
    if (goals.length === 0) return;
    const isSamePlayer = samePlayer();
    await TimeUtils.sleep(TimeUtils.restOf(Math.max(...this.reachedAt.values()), kRewardPatience));
    if (!isSamePlayer()) return;
    this.economyStore.refreshInventory();
    await when(() => !this.economyStore.isRecordDue || !isSamePlayer());
    if (isSamePlayer()) for (const goal of goals) goal.markGoalClaimed();
  };
}
