import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeGoalModel } from '@/features/challenges';

/** Rewards come a moment after their goal. */
export const kRewardPatience = 8 * kSecondInMillis;

/**
 * Goals that were just reached when the app went to the background or offline. Another device can claim their rewards
 * meanwhile, and then they never show up here: without this the goals would be offered until the next launch.
 */
export class MissedRewards {
  private awaited: readonly ChallengeGoalModel[] = [];
  private leftAt = 0;

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  readonly handlePresence = (isPresent: boolean): void => {
    if (isPresent) return void this.settle(this.awaited);
    // Whoever signs out leaves as well.
    if (!this.userStore.loggedInUser) return this.forgetPlayer();
    const goals = this.challengesStore.personalChallenges.flatMap(({ progress }) => progress);
    this.awaited = goals.filter(({ isPendingInSession }) => isPendingInSession);
    this.leftAt = Date.now();
  };

  forgetPlayer(): void {
    this.awaited = [];
    this.leftAt = 0;
  }

  /** A reward that still waits brings its goal back by itself. */
  private async settle(awaited: readonly ChallengeGoalModel[]): Promise<void> {
    if (awaited.length === 0) return;
    const isSamePlayer = this.localStorageService.samePlayer();
    await TimeUtils.sleep(Math.max(0, kRewardPatience - (Date.now() - this.leftAt)));
    await this.economyStore.fetchCurrentUserInventory();
    const hasLeftAgain = this.awaited !== awaited;
    if (isSamePlayer() && !hasLeftAgain) for (const goal of awaited) goal.markGoalClaimed();
  }
}
