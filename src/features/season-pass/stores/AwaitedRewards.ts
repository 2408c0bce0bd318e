import { action, compareStructural, observable, reaction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { SeasonRewardType } from '@/features/challenges';

const { Free, VIP } = SeasonRewardType;

interface Standing {
  readonly id: number;
  /** As the server knows it. */
  readonly level: number;
  readonly hasVip: boolean;
  /** The highest levels whose rewards wait, or -1. */
  readonly highestFree: number;
  readonly highestVip: number;
}

/**
 * The server gives a level's rewards some time after the level, and those of the VIP side after its sale. Until they have
 * come, rewards of these levels do not wait, but the player has not had them either.
 */
export class AwaitedRewards {
  /** The lowest level of each track whose rewards are still to come. */
  @observable private accessor freeFrom = Infinity;
  @observable private accessor vipFrom = Infinity;

  constructor(
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  readonly isAwaited = (level: number, isVip: boolean): boolean => level >= (isVip ? this.vipFrom : this.freeFrom);

  follow(): void {
    reaction(
      () => this.standing,
      (now, before) => (now?.id === before?.id ? now && before && this.compare(now, before) : this.forget()),
      { name: 'SeasonPassUIStore.awaitedRewards', equals: compareStructural },
    );
  }

  /** Nothing before it is certain what the player has: that may all have been claimed. */
  private get standing(): Standing | undefined {
    const season = this.store.currentSeasonPassChallenge;
    const isServed = season && !this.seasonPassMockStore.isEnabled;
    if (!isServed || !this.economyStore.hasFetchedInventorySinceColdLaunch) return undefined;
    return {
      id: season.id,
      level: season.personalChallengeModel.serverLevel,
      hasVip: this.store.hasVIPForCurrentSeason,
      highestFree: this.highest(Free),
      highestVip: this.highest(VIP),
    };
  }

  private highest(type: SeasonRewardType): number {
    return this.store.sortedLevelClaimableByRewardType(type).at(-1)?.data.level ?? -1;
  }

  @action private compare(now: Standing, before: Standing): void {
    if (now.level > before.level) {
      this.freeFrom = Math.min(this.freeFrom, before.level + 1);
      if (before.hasVip) this.vipFrom = Math.min(this.vipFrom, before.level + 1);
    }
    if (now.hasVip && !before.hasVip) this.vipFrom = 0;
    if (now.highestFree >= this.freeFrom) this.freeFrom = Infinity;
    if (now.highestVip >= this.vipFrom) this.vipFrom = Infinity;
  }

  @action forget(): void {
    this.freeFrom = Infinity;
    this.vipFrom = Infinity;
  }
}
