import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { wasGrantedBefore } from '@/features/economy';
import type { GuildsUIStore } from './GuildsUIStore';

/** What players get for their first club, by its name on the server. */
export const kJoinPackage = 'lrm3_join_guild';

/** Coins for the first club ever: promised to players who have never been in one, and paid in the club. */
export class JoinReward {
  private isGranting = false;

  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  /** Only where no device knows of a club. Observable. */
  readonly hasNeverJoined = (): boolean => {
    const { currentUserGuildFetched, hasCurrentGuild, hasEverJoinedGuild } = this.guildsStore;
    return areDevicesKnown() && currentUserGuildFetched && !hasCurrentGuild && !hasEverJoinedGuild;
  };

  /** Answers whether the coins are there now. The server pays once: where it has done so before, nothing is due any more. */
  readonly grant = async (): Promise<boolean> => {
    if (this.isGranting || !this.store.isJoinRewardPromised || !this.guildsStore.hasCurrentGuild) return false;
    const isSamePlayer = samePlayer();
    this.isGranting = true;
    try {
      const answer = await DependencyContainer.get(DomainStoreTypes.Economy).grantPackage(kJoinPackage);
      if (answer) this.settle();
      return Boolean(answer);
    } catch (error) {
      // It is logged. After any other failure the next visit tries again.
      if (wasGrantedBefore(error) && isSamePlayer()) this.settle();
      return false;
    } finally {
      this.isGranting = false;
    }
  };

  private settle(): void {
    runInAction(() => (this.store.isJoinRewardPromised = false));
  }
}
