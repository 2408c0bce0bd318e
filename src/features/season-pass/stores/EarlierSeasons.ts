import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { ClaimableItemModel } from '@/features/economy';
import type { MysteryBoxRewardsData } from '@/features/rewards';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { trackAutoClaimRewards } from '../taxonomy/trackAutoClaimRewards';
import { isSeasonListed } from './seasonStart';

type Claimables = readonly ClaimableItemModel[];

/** Rewards that the player has left behind: what earlier seasons still owe is claimed by itself. */
export class EarlierSeasons {
  /** In this launch the rewards have been asked for. */
  @observable accessor areClaimablesFetchedAtLaunch = false;
  @observableRef accessor whenClaimablesFetchedAtLaunch: Promise<void> = this.awaitLaunch();
  /** Null while there are none, and after a failure. */
  @observableRef accessor autoClaimedPreviousSeasonItemsInProgress: Claimables | null = null;
  @observableRef accessor autoClaimedPreviousSeasonItems: MysteryBoxRewardsData | null = null;
  private claiming: Promise<void> | undefined;

  constructor(
    private readonly seasonPassStore: {
      readonly isEnabled: boolean;
      readonly currentSeasonPassChallenge: { readonly id: number } | null;
      readonly lastSeasonStartedId: number | undefined;
    },
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  @computed get previousSeasonRewardClaimables(): Claimables {
    const { currentSeasonPassChallenge: current, lastSeasonStartedId: last } = this.seasonPassStore;
    // Until then the rewards of the season that runs would count as an earlier one's.
    if (!isSeasonListed()) return [];
    // Between two seasons another device may have rewards of the next one before this device hears of it.
    const isOwed = (id: number) => (current || last === undefined ? id !== current?.id : id === last);
    return this.economyStore.rewards.unclaimedSeasonPassItems.filter(({ data }) => isOwed(Number(data.challenge_id)));
  }

  /** Claims once a launch and player, as soon as it is certain what waits. */
  follow(): void {
    follow(
      'SeasonPassStore.claimPreviousSeasonRewards',
      () => this.canClaim,
      canClaim => {
        if (!canClaim || this.areClaimablesFetchedAtLaunch) return;
        this.areClaimablesFetchedAtLaunch = true;
        void this.claimPreviousSeasonRewards();
      },
    );
  }

  private get canClaim(): boolean {
    const hasPlayer = this.userStore.loggedInUser !== null && !this.appLifeCycleStore.isColdLaunching;
    const isKnown = isSeasonListed() && this.economyStore.hasFetchedInventorySinceColdLaunch;
    return hasPlayer && isKnown && this.seasonPassStore.isEnabled;
  }

  /** Never fails. What could not be claimed waits for the next launch. */
  readonly claimPreviousSeasonRewards = (): Promise<void> => {
    const claiming = (this.claiming ??= this.claim());
    return claiming.finally(() => {
      if (this.claiming === claiming) this.claiming = undefined;
    });
  };

  private async claim(): Promise<void> {
    const items = this.previousSeasonRewardClaimables;
    if (items.length === 0) return;
    const isSamePlayer = samePlayer();
    const ids = items.map(({ id }) => String(id));
    runInAction(() => {
      this.autoClaimedPreviousSeasonItemsInProgress = items;
      // The launch may have brought those of a season before.
      this.autoClaimedPreviousSeasonItems = null;
    });
    this.loggingService.leaveBreadcrumb('SeasonPassStore RP Prev Season Claimable', { claimableIds: ids.join() });
    try {
      const rewards = await this.mysteryBoxStore.claim(ids, true);
      if (!isSamePlayer()) return;
      for (const { data } of items) {
        const { challenge_id = '', level, package_identifier = '' } = data;
        SeasonPassTaxonomy.trackEndOfSeasonRewardClaimed(package_identifier, String(challenge_id), level);
      }
      trackAutoClaimRewards(rewards);
      runInAction(() => (this.autoClaimedPreviousSeasonItems = rewards));
    } catch (error) {
      this.loggingService.error('SeasonPassStore claim previous season failed', error);
      if (isSamePlayer()) this.forgetResults();
    }
  }

  @action private forgetResults(): void {
    this.autoClaimedPreviousSeasonItemsInProgress = null;
    this.autoClaimedPreviousSeasonItems = null;
  }

  @action forgetPlayer(): void {
    this.claiming = undefined;
    this.forgetResults();
    if (!this.areClaimablesFetchedAtLaunch) return;
    this.areClaimablesFetchedAtLaunch = false;
    this.whenClaimablesFetchedAtLaunch = this.awaitLaunch();
  }

  private awaitLaunch(): Promise<void> {
    return when(() => this.areClaimablesFetchedAtLaunch, { name: 'SeasonPassStore.whenClaimablesFetchedAtLaunch' });
  }
}
